/*
 * Shows a bought booster with its count, lets it rise by 100 while it fades for half a second, and
 * then destroys it. Build makes the object with picture and label; Fly fills both in, places the
 * object and starts two tweens side by side.
 */
namespace Talmoria;

/// <summary>Boosters just bought, on their way to the player's own.</summary>
public sealed class ItemEffectBuyBooster : Component
{
    private const float Size = 98;
    private const float FlyHeight = 100;
    private const float FlyTime = 0.5f;

    private Image imgIconboost = null!;
    private Label txtQantity = null!;

    /// <summary>Rises from its place and fades away.</summary>
    public void Fly(REWARD_TYPE booster, int quantity, Vector2 place)
    {
        imgIconboost.PictureName = RewardPictures.Of((int)booster);
        txtQantity.Text = $"x{quantity}";
        GameObject.AnchoredPosition = place;
        GameObject.SetActive(true);
        // The target is read after the place is set, so the rise counts from there: a local Y of
        // 20 ends at 120.
        GameObject.TweenLocalY(GameObject.LocalPosition.Y + FlyHeight, FlyTime).Ease(Ease.Linear).RealTime();
        // Rise and fade both last FlyTime, so the object goes when it has reached the top and is
        // clear.
        GameObject.Add<CanvasGroup>().TweenAlpha(0, FlyTime).Ease(Ease.Linear).RealTime().OnDone(GameObject.Destroy);
    }

    [Template("Prefab/ItemEffectBuyBooster")]
    private static GameObject Build()
    {
        var root = new GameObject("ItemEffectBuyBooster") { Size = new Vector2(Size) };
        return root.Add<ItemEffectBuyBooster>(item =>
        {
            item.imgIconboost = root.Icon(RewardPictures.Of(BoosterId.NoBurn), 0, 0, Size, Size);
            item.txtQantity = root.Text("", 58, -34, 60, 34, 28, "Brown");
        }).GameObject;
    }
}
