namespace Talmoria;

public abstract partial class LevelOffer
{
    protected const float Side = 140;
    protected const float MiddleRow = 68;
    private const float PanelHeight = 350;
    private const float ButtonAbove = 62;
    private const float RingAbove = 142;

    /// <summary>An offer that shows the goal is so much taller, for a tip below it.</summary>
    private const float TipRoom = 70;

    private const float TipY = -70;
    private const float TipWidth = 450;
    private const float BesideAd = 116;
    private const float TextY = -34;
    private const float BelowGoal = -23;

    /// <summary>Left of the button that takes a booster stands how many the player has.</summary>
    private const float StockX = -225;
    private const float BesideStock = 66;

    /// <summary>What brings more the next time; only in offers that show the goal.</summary>
    private Label? txtTip;

    /// <summary>What the ad brings.</summary>
    public Label txtFree = null!;

    /// <summary>Builds an offer of more guests or more time; the title is given by its term.</summary>
    protected static GameObject BuildMore<T>(string name, string title, string sign, string picture) where T : LevelOffer, new() => Build<T>(name, title, sign, (panel, offer) =>
    {
        ShowMore(panel.Area("More", 0, TipRoom / 2, 0, 0), picture);
        offer.txtTip = CookTip.Create(panel, TipY, TipWidth);
    }, TipRoom, BelowGoal);

    /// <summary>Builds such an offer; the title is given by its term, a sign stands in the ring above it, and the middle of the panel shows what changes.</summary>
    protected static GameObject Build<T>(
        string name, string title, string sign, Action<GameObject, T> fill, float room = 0, float textY = TextY) where T : LevelOffer, new() =>
        Popup.Window<T>(name, 600, PanelHeight + room, (window, offer) =>
    {
        var panel = window.Panel;
        var edge = panel.Size.Y / 2;
        var buttonRow = ButtonAbove - edge;
        panel.AnchoredPosition = new Vector2(0, -96 - room / 2);
        panel.Picture("stage/chance_ring", 0, edge + RingAbove, 150).GameObject.Icon(sign, 0, 0, 92, 92);
        window.Banner("stage/chance_banner", title, Tone.Blue);
        fill(panel, offer);
        offer.txtContent = panel.Text("", 0, textY, 510, 62, 25);
        offer.btnOK = panel.IconButton($"ui/boost/boost_{offer.Booster}", "", BesideStock, buttonRow, 310, height: 84, click: offer.OnClickUseBoostItem);
        offer.btnOK.LabelOf().Bind("Pause/Continue");
        offer.btnOK.GameObject.Icon("ui/boost/count", -146, 32, 56, 50).GameObject.Text("-1", 0, 1, 48, 40, 24, "Pink");
        offer.txtQuanity = offer.btnOK.GameObject.Fill("ui/pill", StockX, 0, 124, 44, 0.7f).GameObject.Text("", 0, 1, 98, 38, 19, "Plum");
        offer.btnWatch = panel.IconButton("ui/icon/video", "", -146, buttonRow, 230, Tone.Blue, 78, offer.WatchAds);
        offer.txtFree = offer.btnWatch.LabelOf();
        var bubble = offer.btnWatch.GameObject.Area("Bubble", 0, 0, 0, 0);
        bubble.Fill("ui/bubble", 0, 0, 78, 58, 0.4f).GameObject.LocalScale = new Vector2(-1, 1);
        bubble.Term("Free", 0, 5, 68, 34, 22, "Ink");
        bubble.Add<WatchVideoBubble>();
        offer.btnBuy1 = panel.IconButton("ui/gem", "", BesideAd, buttonRow, 270, height: 84, click: offer.onClickBuy1Button);
        offer.txtPrice1 = offer.btnBuy1.LabelOf();
        window.Close(offer.Quit);
        window.BounceIn(MoveType.MoveDownToUp, offer.btnOK, offer.btnWatch, offer.btnBuy1);
    }, "ui/panel");

    /// <summary>What was, and an arrow to what it turns into.</summary>
    protected static Image ShowChange(GameObject panel, string before)
    {
        panel.Picture("kitchen/dial/arrow", 0, MiddleRow, 54).GameObject.LocalRotation = 90;
        return panel.Icon(before, -Side, MiddleRow, 160, 128);
    }

    /// <summary>A shop that has closed stays open for something more. How near the goal is tells whether that can suffice.</summary>
    private static void ShowMore(GameObject panel, string picture)
    {
        ShowChange(panel, "ui/level/closing_sign").GameObject.Term("Close", 0, -14, 104, 40, 27, "Plum");
        panel.Icon(picture, Side, MiddleRow, 116, 116);
        var goal = panel.Progress(16, -18, 250);
        var sign = panel.Icon("", -122, -16, 48, 48);
        goal.Bar.GameObject.Add<GoalSoFar>(view => (view.Goal, view.Sign) = (goal, sign));
    }
}
