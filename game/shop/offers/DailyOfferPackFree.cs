namespace Talmoria;

/// <summary>The card with the free gifts of the day.</summary>
public sealed class DailyOfferPackFree : Component
{
    private const float AskEvery = 1;

    private GameObject gifts = null!;
    private Button btnClick = null!;
    private GameObject objBlock = null!;

    public static DailyOfferPackFree Create(GameObject parent, float x, Action click)
    {
        var card = parent.OfferCard(Tone.Blue, "DailyOffer/Free", "mystery_gift", x);
        return card.Add<DailyOfferPackFree>(free =>
        {
            free.gifts = card.Area("Gifts", 0, -42, 1, 1);
            free.btnClick = card.IconButton("ui/icon/video", "", 0, -150, 220, Tone.Blue, 68, click);
            free.objBlock = card.TakenCover();
        });
    }

    /// <summary>Shows what can be drawn, and how many videos were watched for it.</summary>
    public void Show(DailyOfferStage packFree, int watched)
    {
        gifts.DestroyChildren();
        gifts.Rewards(packFree.Gifts, 0, 0, 58, 14, 2);
        btnClick.LabelOf().Text = $"{watched}/{packFree.Quantity}";
        var isOver = watched >= packFree.Quantity;
        objBlock.SetActive(isOver);
        gifts.SetActive(!isOver);
        btnClick.GameObject.SetActive(!isOver);
    }

    protected override void OnEnable() => Repeat(() => btnClick.Interactable = AllAdsController.IsRewardedReady, 0, AskEvery);

    protected override void OnDisable() => CancelAll();
}
