/*
 * Builds the widgets of the lose screen and fits them to the screen width. Build makes the cook,
 * then stores the panel, and only then calls BuildBoard, because the board's rows, BuildReasons
 * and BuildHelp all hang on that panel. The fields assigned here are filled with values later,
 * when the screen is enabled. Fit works on the finished cook and panel, at each opening and
 * whenever the screen is resized.
 */
namespace Talmoria;

public sealed partial class LevelFailed
{
    private const float BoardX = 175;
    private const float BoardWidth = 600;
    private const float BoardHeight = 356;
    private const float RowWidth = 467;
    private const float CookX = 200;
    private const float RowHeight = 55;
    private const float BoosterSize = 78;

    /// <summary>On the upper edge of the way back into the level.</summary>
    private const float MoreTimeY = 44;
    private const float LossX = 168;
    private const float LossStep = 76;

    private GameObject panel = null!;
    private GameObject cook = null!;
    private Image spotlight = null!;
    private GameObject heart = null!;
    private Label title = null!;
    private GameObject lostHeart = null!;
    private GameObject lostPoints = null!;
    private Label txtLostPoints = null!;
    private Label txtRule = null!;
    private ProgressBar goalBar = null!;

    [Template("Prefab/LevelFailed")]
    private static GameObject Build() => Popup.Window<LevelFailed>("LevelFailed", BoardWidth, BoardHeight, static (window, failed) =>
    {
        // Has to come before BuildCook, whose rig takes its data from a name under "characters".
        Bundles.Load("characters");
        failed.imgBG = window.Back;
        failed.BuildCook(window.Root);
        // Gives the board's parent the last place among the children, after the cook that was
        // added just before.
        window.Panel.Parent!.Index = window.Root.Children.Count;
        failed.panel = window.Panel;
        failed.BuildBoard(window);
    }, "ui/panel/popup");

    private void BuildCook(GameObject root)
    {
        cook = root.Area("Cook", 0, 0, 0, 0);
        cook.Anchor = Vector2.Zero;
        spotlight = cook.Picture("stage/spotlight", 0, 0);
        spotlight.Alpha = 0.38f;
        // With the pivot at the middle of the lower edge, the height that Fit sets extends upward
        // from the cook's feet.
        spotlight.GameObject.Pivot = new Vector2(0.5f, 0);
        AnimMC = cook.Area("Figure", 0, 0, 0, 0).Add<Rig>(static figure => figure.DataName = "characters/cook");
    }

    private void BuildBoard(PopupWindow window)
    {
        title = window.Banner("stage/lose_banner", "Result/Lost", Tone.Blue);
        // The empty action only makes the button; OnEnable assigns the real click. The same goes
        // for the boosters button below.
        btnClose = window.Close(() => { });
        heart = panel.Picture("stage/heart_broken", 0, 343, 200).GameObject;
        txtLevel = panel.Picture("stage/lose_ribbon", 0, 122, 214).GameObject.Text("", 0, 3, 124, 26, 19, "Plum");
        var goal = Row("ui/reward/coin", GoalY);
        imgGoal1 = goal.Icon;
        var frame = goal.Root.Fill("ui/panel/bar_m", -32, 0, 233, 34).GameObject;
        // The fill is 219 by 20 in a frame of 233 by 34, which leaves a margin of 7 on each side.
        // The progress bar changes its horizontal share.
        var fill = frame.Fill("ui/panel/bar_m_fill_gold", 0, 0, 219, 20);
        fill.Fill = FillKind.Horizontal;
        goalBar = frame.Add<ProgressBar>(bar => bar.Bar = fill);
        txtCurrent = goal.Root.Text("", 120, 2, 66, 40, 26, "Plum", HorizontalAlign.Right);
        txtGoal1 = goal.Root.Text("", 189, 1, 70, 40, 22, "Plum", HorizontalAlign.Left);
        BuildReasons();
        // Shares RuleY with the counters and the advice from BuildReasons; ShowReasons moves those
        // one RowStep lower when this row is visible.
        var rule = Row("ui/level/no_burn", RuleY);
        (objGoal3, imgGoal2, txtRule) = (rule.Root, rule.Icon, rule.Text);
        rule.Text.Align = HorizontalAlign.Left;
        rule.Text.GameObject.AnchoredPosition = new Vector2(5, 2);
        rule.Text.GameObject.Size = new Vector2(310, 42);
        objX = rule.Root.Icon("ui/check", 191, 1, 44, 44);
        imgCoin = panel.Icon("ui/reward/coin", -211, 118, 38, 38);
        txtCoin = panel.Text("", -140, 119, 90, 38, 27, "Brown", HorizontalAlign.Left);
        (lostHeart, _, _) = Loss("ui/heart", LossX, "-1");
        (lostPoints, var season, txtLostPoints) = Loss(EventSign.SeasonPass.Picture, LossX - LossStep / 2, "");
        season.MakeButton(LevelScreen.ShowSeasonPassPoint);
        BuildHelp();
        // Holds the buttons, so that ShowReasons can move them down together when the board grows
        // by a row.
        waysOn = panel.Area("WaysOn", 0, 0, 0, 0);
        btnUpgrade = waysOn.WideButton("Result/Upgrade", -157, -168, 220, Tone.Orange, 75);
        btnRetry = waysOn.WideButton("Result/Retry", 100, -168, 267, height: 81);
        // The pill is a child of the retry button and moves with it. The field holds the label
        // inside, so hiding the pill means switching off the label's parent.
        moreTime = btnRetry.GameObject.Fill("ui/pill", 0, MoreTimeY, 184, 34, 0.6f).GameObject.Text("", 0, 1, 160, 28, 20, "Plum");
        var boosters = waysOn.Fill("ui/panel/cell", 264, -132, BoosterSize, BoosterSize, 0.8f);
        btnBoosters = boosters.MakeButton(() => { });
        boosters.GameObject.Icon("ui/boost/boost_1", 0, 1, 54, 58);
        boosters.GameObject.Picture("ui/boost/plus", 32, 28, 34);
        window.PopIn(btnUpgrade, btnRetry, btnBoosters);
    }

    /// <summary>
    /// Icon and text hang on an area without size, so moving or hiding the root affects both.
    /// </summary>
    private (GameObject Root, Image Icon, Label Text) Loss(string icon, float x, string text)
    {
        var loss = panel.Area("Loss", x, 118, 0, 0);
        return (loss, loss.Icon(icon, 0, 0, 37, 37), loss.Text(text, 50, 1, 50, 38, 27, "Pink", HorizontalAlign.Left));
    }

    private IconCounter Row(string icon, float y)
    {
        var row = panel.Counter(icon, 0, y, RowWidth, "", height: RowHeight);
        row.Icon.GameObject.Size = new Vector2(46);
        // Puts the icon's middle 46 from the row's left edge: 46 - 467 / 2 = -187.5, counted from
        // the row's middle.
        row.Icon.GameObject.AnchoredPosition = new Vector2(46 - RowWidth / 2, 1);
        return row;
    }

    // On narrow screens the board moves in and the cook gets smaller.
    private void Fit()
    {
        // Never above 1, so wide screens don't enlarge the cook. At half the normal width the
        // scale is 0.5 and the cook's X is 100 instead of 200.
        var scale = Math.Min(1, Screen.Size.X / Screen.NormalWidth);
        cook.LocalScale = new Vector2(scale);
        cook.AnchoredPosition = new Vector2(CookX * scale, 0);
        // Divided by the scale because the cook's own scale shrinks the light again: on screen it
        // is the full height plus 40 times the scale.
        spotlight.GameObject.Size = spotlight.GameObject.Size with { Y = Screen.Height / scale + 40 };
        // Below a width of 994 the second value is the smaller one: 900 gives (900 - 600) / 2 - 22
        // = 128 instead of 175.
        panel.AnchoredPosition = new Vector2(Math.Min(BoardX, (Screen.Size.X - BoardWidth) / 2 - 22), -87);
    }
}
