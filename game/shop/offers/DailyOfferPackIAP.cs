namespace Talmoria;

/// <summary>A card with a pack of the day.</summary>
public sealed class DailyOfferPackIAP : Component
{
    private const float DropTime = 0.35f;

    private GameObject contents = null!;
    private GameObject button = null!;
    private GameObject objBlock = null!;
    private DailyOfferItem dailyOfferItem = new();

    public static DailyOfferPackIAP Create(GameObject parent, float x, Tone tone, string name, string picture, Action<DailyOfferItem> take)
    {
        var card = parent.OfferCard(tone, name, picture, x);
        return card.Add<DailyOfferPackIAP>(pack =>
        {
            pack.contents = card.Area("Contents", 0, -52, 1, 1);
            pack.button = card.TakeButton(0, -150, 220, 68, click: () => take(pack.dailyOfferItem)).GameObject;
            pack.objBlock = card.TakenCover();
        });
    }

    public void Show(DailyOfferItem item, bool isTaken)
    {
        dailyOfferItem = item;
        contents.DestroyChildren();
        contents.Rewards(RewardList.Of(item.LstID_Reward, item.NumID_Reward), 0, 0, 68, 4);
        SetTaken(isTaken);
    }

    /// <summary>Lets the cover drop on the pack that was just taken.</summary>
    public void Cover()
    {
        SetTaken(true);
        objBlock.LocalScale = new Vector2(1.15f);
        objBlock.TweenScale(1, DropTime).Ease(Ease.OutBounce).RealTime();
    }

    private void SetTaken(bool isTaken)
    {
        objBlock.SetActive(isTaken);
        contents.SetActive(!isTaken);
        button.SetActive(!isTaken);
    }
}
