namespace Talmoria;

/// <summary>Boosters just bought, on their way to the player's own.</summary>
public sealed class ItemEffectBuyBooster : Component
{
    public Image imgIconboost = null!;
    public Label txtQantity = null!;

    [Template("Prefab/ItemEffectBuyBooster")]
    private static GameObject Build()
    {
        var root = new GameObject("ItemEffectBuyBooster") { Size = new Vector2(90) };
        return root.Add<ItemEffectBuyBooster>(item =>
        {
            item.imgIconboost = root.Icon(RewardPictures.Of(1), 0, 0, 84, 84);
            item.txtQantity = root.Text("", 24, -26, 70, 40, 32, "Plum");
        }).GameObject;
    }
}
