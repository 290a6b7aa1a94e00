/*
 * Builds the win screen in code and fits it to the screen. Build makes the root and calls the
 * builders from back to front, since what is added later lies above what came before. The builders
 * fill the fields and lists that the reveal works on, and its constants index those lists, so the
 * order of the Add calls matters. Fit then scales the groups made by Fitted and slides the
 * curtains in, while PlaceCells arranges the cells that this win shows.
 */
namespace Talmoria;

public sealed partial class GameWin
{
    private const int BoardX = 175;
    private const float BoardWidth = 640;
    private const float PanelDrop = -121;
    private const int BannerY = 69;
    private const int BannerBounce = 22;
    private const float BoardHeight = 394;
    private const float RibbonY = 151;
    private const float CellsY = 66;
    private const float RowsY = -26;
    /// <summary>
    /// It is also the width of a row, so neighbours touch without overlapping, and three rows take
    /// 516 of the board's 640.
    /// </summary>
    private const float RowDistance = 172;
    private const float BannerFall = 380;

    /// <summary>The way on keeps the middle; what else the player may do stands smaller beside it, each in a place of its own.</summary>
    private const float WaysOnY = -125;
    private const float WayOnWidth = 232;
    private const float WayOnHeight = 84;
    /// <summary>
    /// Continue reaches 116 to each side and a side button begins at 208 - 86 = 122, which leaves a
    /// gap of 6. Its outer edge at 294 stays inside the board, which ends at 320.
    /// </summary>
    private const float SideWayX = 208;
    private const float SideWayWidth = 172;
    private const float SideWayHeight = 84;
    private const float SideTitleY = 15;
    private const float SideTitleWidth = 128;

    private const float CellScale = 0.9f;
    /// <summary>
    /// A cell is 109 wide, so 19 are left between two of them before scaling.
    /// </summary>
    private const float CellStep = 128;
    private const float PointsWidth = 250;
    private const float PointsStep = 42;

    /// <summary>Three of them stand closer and higher, clear of the tips below.</summary>
    private const float PointsStepOfThree = 38;
    private const float PointsRise = 12;
    private const float WidthOfCells = 590;
    private const float CurtainSlide = 280;
    private const float CookX = -435;
    private const float CookScale = 0.88f;

    /// <summary>
    /// One light for each reward cell, indexed by the cell number in AddCell.
    /// </summary>
    private static readonly string[] CellLights = ["coin_land", "gem_land", "card_outline", "key_outline"];

    /// <summary>The light, the stage and the board get smaller on narrow screens.</summary>
    private readonly List<GameObject> fitted = [];

    /// <summary>
    /// From is where a curtain waits outside the picture; Fit slides it from there to its place at
    /// zero.
    /// </summary>
    private readonly List<(GameObject Object, Vector2 From)> curtains = [];

    /// <summary>All that tells of the win; it leaves in one piece.</summary>
    private GameObject results = null!;

    private GameObject panel = null!;
    private GameObject waysOn = null!;
    private GameObject cells = null!;
    private GameObject banner = null!;
    private GameObject title = null!;
    private GameObject starLights = null!;
    private GameObject cook = null!;
    private Image spotlight = null!;

    [Template("UI/Gameplay/GameWin")]
    private static GameObject Build()
    {
        // Loaded before the builders run, because BuildStage asks for the cook among the
        // characters.
        Bundles.Load("characters");
        var root = new GameObject("GameWin");
        root.Stretch();
        return root.Add<GameWin>(static win =>
        {
            win.GameObject.Backdrop().GameObject.Add<Dimmer>();
            win.BuildLights();
            win.BuildCurtains();
            win.BuildRain();
            win.BuildStage();
            win.BuildBoard();
            win.BuildCannons();
            win.SEtBackDefaul();
        }).GameObject;
    }

    private GameObject Fitted(string name)
    {
        var group = GameObject.Area(name, 0, 0, 0, 0);
        fitted.Add(group);
        return group;
    }

    private void Fit()
    {
        // Never above 1, so wide screens keep the normal size. At 80 percent of the normal width
        // everything fitted shrinks to 0.8.
        var scale = Math.Min(1, Screen.Size.X / Screen.NormalWidth);
        foreach (var group in fitted) group.LocalScale = new Vector2(scale);
        // Scaling pulls the floor towards the middle, and this shift puts it back on the lower
        // edge. With scale 0.8 and height 1000 the floor would lie at -400, and -100 brings it to
        // -500.
        cook.LocalPosition = new Vector2(0, (scale - 1) * Screen.Height / 2);
        // Both ends of the light in the scaled and shifted measure of the stage. At height 1000
        // and scale 1 the light reaches from -460 to 540; at 0.8 the lamp goes up to 790, so that
        // the light still reaches past the upper edge.
        var (lamp, floor) = (Screen.Height / 2 * (2 - scale) / scale + 40, 40 - Screen.Height / 2);
        spotlight.GameObject.Size = spotlight.GameObject.Size with { Y = lamp - floor };
        spotlight.GameObject.LocalPosition = new Vector2(0, (lamp + floor) / 2);
        foreach (var (curtain, from) in curtains)
        {
            curtain.AnchoredPosition = from;
            curtain.TweenAnchoredPosition(Vector2.Zero, 0.4f).Ease(Ease.OutBack).RealTime();
        }
    }

    private void BuildLights()
    {
        var lights = Fitted("Lights");
        effectPhaoHoa = lights.Area("Fireworks", 0, 0, 0, 0);
        foreach (var (x, y) in new[] { (147f, 140f), (-60f, 60f), (420f, 90f) }) Still(effectPhaoHoa.Area("Rocket", x, y, 0, 0), "fireworks");
        effectParent = lights.Area("Rays", BoardX, 150, 0, 0);
        var rays = effectParent.Picture("fx/rays", 0, 0, 1000);
        rays.Alpha = 0.5f;
        // One full turn in 50 seconds, at even speed and without end.
        rays.GameObject.TweenRounds(360, 50).Ease(Ease.Linear).Forever();
        effectParent.Picture("fx/glow", 0, 0, 1000).Alpha = 0.3f;
    }

    private void BuildCurtains()
    {
        Sew(Hang("Left", new Vector2(0, 0.5f), new Vector2(-CurtainSlide, 0)), "stage/curtain_side", 103, 0);
        var right = Hang("Right", new Vector2(1, 0.5f), new Vector2(CurtainSlide, 0));
        // Mirrored, so the right side uses the same picture and the same offset of 103 as the left
        // one.
        right.LocalScale = new Vector2(-1, 1);
        Sew(right, "stage/curtain_side", 103, 0);
        var top = Sew(Hang("Top", new Vector2(0.5f, 1), new Vector2(0, 100)), "stage/curtain_top", 0, -12);
        // Only the width is changed, so the cloth reaches across wide screens at its normal
        // height.
        top.Size = top.Size with { X = 1700 };
    }

    private GameObject Hang(string name, Vector2 anchor, Vector2 from)
    {
        var curtain = GameObject.Area(name, 0, 0, 0, 0);
        curtain.Anchor = anchor;
        curtains.Add((curtain, from));
        return curtain;
    }

    private void BuildStage()
    {
        cook = Fitted("Stage");
        var light = cook.Area("Spotlight", CookX, 0, 0, 0);
        spotlight = light.Picture("stage/spotlight", 0, 0);
        spotlight.Alpha = 0.6f;
        // A place of its own between stage and cook: DressStage scales and moves it for the act,
        // while the rig inside keeps CookScale.
        cookPlace = cook.Area("Place", 0, 0, 0, 0);
        AnimMC = cookPlace.Area("Cook", 0, 0, 0, 0).Add<Rig>(static cook => cook.DataName = "characters/cook");
        AnimMC.GameObject.LocalScale = new Vector2(CookScale);
        BuildGuests();
    }

    private void BuildBoard()
    {
        var board = Fitted("Board");
        results = board.Area("Results", 0, 0, 0, 0);
        panel = results.Area("Panel", BoardX, PanelDrop + 166, BoardWidth, BoardHeight);
        panel.Pivot = new Vector2(0.5f, 1);
        GroupAnimActive.Add(panel);
        panel.Fill("ui/panel", 0, 0, BoardWidth, BoardHeight);
        var ribbon = panel.Picture("stage/win_ribbon", 0, RibbonY, 214).GameObject;
        txtLevel = ribbon.Text("", 0, 3, 122, 26, 20, "Purple");
        cells = panel.Area("Cells", 0, CellsY, 0, 0);
        // The order must match the constants from Coins to Key, since the loop variable becomes
        // the cell number.
        var pictures = new[] { "ui/reward/coin", "ui/reward/gem", "ui/reward/card", "ui/reward/key" };
        for (var cell = 0; cell < pictures.Length; cell++) AddCell(pictures[cell], cell);
        // These become cells 4, 5 and 6, so they have to follow the four rewards.
        foreach (var sign in new[] { EventSign.BonusPass, EventSign.Tournament, EventSign.SeasonPass }) AddPoints(sign);
        imgCoins = Items[Coins].GameObject.Find("Icon")!.Get<Image>()!;
        imgEvent = Items[PassPoints].GameObject.Find("Icon")!.Get<Image>()!;
        boostx2 = Items[Coins].GameObject.Area("Double", 44, 44, 0, 0);
        boostx2.Area("Booster", 0, 0, 0, 0).Add<CanvasGroup>().GameObject.Icon(RewardPictures.Of(RewardPictures.DoubleCoins), 0, 0, 56, 56);
        txtAdded = boostx2.Area("Added", 0, 0, 0, 0).Add<CanvasGroup>().GameObject.Text("", 0, 0, 110, 46, 38, "Gold");
        var rows = panel.Area("Rows", 0, RowsY, 0, 0);
        AddRow(rows, "ui/star", "Gameplay/Combo");
        AddRow(rows, RewardPictures.Of(RewardPictures.DoubleCoins), "Result/Tips");
        AddRow(rows, GoalLine.Dishes, "Result/Dishes");
        // Has to exist before the next two calls, which put their buttons into it. As a child of
        // the panel it unrolls with the board.
        waysOn = panel.Area("WaysOn", 0, 0, 0, 0);
        BuildDoubleCoins();
        BuildNextStar();
        btnTaptpContinue = waysOn.WideButton("Result/Continue", 0, WaysOnY, WayOnWidth, height: WayOnHeight);
        btnTaptpContinue.GameObject.Add<BackButton>();
        HandController.AddTo(btnTaptpContinue.GameObject, new Vector2(92, -34));
        banner = results.Area("Banner", 0, 0, 0, 0);
        animStarCongratulation = banner.Area("Ribbon", 0, 0, 0, 0).Add<Rig>(static ribbon => ribbon.DataName = "rigs/banner");
        title = banner.Area("Title", 0, 0, 0, 0);
        title.Term("Result/Won", 0, 0, 520, 66, 48, "Pink");
        var stars = results.Area("Stars", BoardX, BannerY, 0, 0);
        GroupAnimActive.Add(stars);
        ParStarRange = stars.Add<Rig>(rig => (rig.DataName, rig.Passed) = ("rigs/stars", StarLands));
        // One shine for each possible star, all at the origin; StarLands moves the one it needs to
        // the landing.
        for (var star = 0; star < GameConstan.MostStars; star++) EffectStar.Add(Still(stars.Area("Shine", 0, 0, 0, 0), "star_shine"));
        starLights = results.Area("Landings", 0, 0, 0, 0);
        (imgCoinfly, lstLinecoinFly) = AddFlyer(board, "ui/reward/coin", "trail_gold");
        (imgGemfly, lstLineGemfly) = AddFlyer(board, "ui/reward/gem", "trail_gem");
    }

    /// <summary>
    /// Adds one entry to Items and to txtCountItemTMP but three to EffectItems, and Pop counts on
    /// that: cell 2 owns effects 6 to 8. The glow lies behind the card, the light between card and
    /// icon, the tap on top.
    /// </summary>
    private void AddCell(string picture, int cell)
    {
        var card = cells.Area("Cell", 0, 0, 109, 118);
        Items.Add(card.Add<CanvasGroup>());
        EffectItems.Add(Still(card.Area("Glow", 0, 0, 0, 0), "light_yellow"));
        card.Picture("stage/cell", 0, 0, 109);
        EffectItems.Add(Still(card.Area("Light", 0, 16, 0, 0), CellLights[cell]));
        // Named so that BuildBoard can find the coin picture again and let ChangeUICoin exchange
        // it.
        card.Icon(picture, 0, 16, 60, 60).GameObject.Name = "Icon";
        txtCountItemTMP.Add(card.Text("0", 0, -33, 98, 36, 26, "Brown"));
        EffectItems.Add(Still(card.Area("Tap", 0, 16, 0, 0), "tap"));
    }

    /// <summary>
    /// Adds no effects, so EffectItems ends with the rewards. BuildBoard and ChoosePointPicture
    /// look the children up by the names given here.
    /// </summary>
    private void AddPoints(EventSign sign)
    {
        var row = cells.Area("Points", 0, 0, PointsWidth, PointsStep);
        Items.Add(row.Add<CanvasGroup>());
        row.Fill(sign.Tag, 10, -4, 232, 54, 0.7f).GameObject.Name = "Tag";
        row.Icon(sign.Picture, -100, 0, 46, 46).GameObject.Name = "Icon";
        row.Term(sign.Title, -6, 0, 140, 30, 19, "Plum").GameObject.Name = "Name";
        txtCountItemTMP.Add(row.Text("0", 91, 0, 44, 34, 25, "Plum"));
    }

    // It flies on when the board is gone.
    private static (Image, List<Effect>) AddFlyer(GameObject board, string picture, string trail)
    {
        var icon = board.Area("Flyer", 0, 0, 0, 0).Icon(picture, 0, 0, 60, 60);
        return (icon, [.. Enumerable.Range(0, 2).Select(_ => icon.GameObject.Area("Line", 0, 0, 0, 0).Add<Effect>(effect => effect.DataName = trail))]);
    }

    private void AddRow(GameObject rows, string icon, string term)
    {
        var row = rows.Area("Row", 0, 0, RowDistance, 50);
        txtCombo_Tips.Add(row.Add<CanvasGroup>());
        row.Icon(icon, -48, 0, 48, 48);
        row.Term(term, 30, 15, 104, 24, 18, "Ink", HorizontalAlign.Left);
        txtCombo_tipTMP.Add(row.Text("+0", 30, -12, 104, 32, 25, "Brown", HorizontalAlign.Left));
    }

    private void BuildCannons()
    {
        // Hangs on the root and not in a fitted group, so the cannons stay in the lower corners
        // and keep their size on narrow screens.
        canon = GameObject.Area("Cannons", 0, 0, 0, 0);
        canon.Stretch();
        foreach (var (side, x) in new[] { ("left", 0f), ("right", 1f) })
        {
            var cannon = canon.Area("Cannon", 0, 0, 0, 0);
            cannon.Anchor = new Vector2(x, 0);
            cannon.Add<Effect>(paper => paper.DataName = $"confetti_cannon_{side}");
        }
    }

    // It falls behind the cook and the board, whose faces and numbers stay clear.
    private void BuildRain()
    {
        var rain = GameObject.Area("Rain", 0, 0, 0, 0);
        EffectCanonPaper.Add(Still(rain.Area("Paper", 0, 0, 0, 0), "confetti_rain"));
    }

    /// <summary>An effect that waits to be played.</summary>
    private static Effect Still(GameObject place, string effect) => place.Add<Effect>(still => (still.DataName, still.PlaysOnEnable) = (effect, false));

    // The rewards stand side by side; the points of the events are listed beside them.
    private void PlaceCells()
    {
        var rewards = Enumerable.Range(Coins, PassPoints).Where(IsShown).ToArray();
        // The second argument is a count: 6 - 3 = 3 gives the cells 4, 5 and 6.
        var points = Enumerable.Range(PassPoints, SeasonPoints - Key).Where(IsShown).ToArray();
        // Two rewards and points take 2 * 128 + 250 = 506. It can't be zero, because the coins are
        // always among the rewards.
        var width = rewards.Length * CellStep + (points.Length > 0 ? PointsWidth : 0);
        var (step, rise) = points.Length > 2 ? (PointsStepOfThree, PointsRise) : (PointsStep, 0);
        // 506 would allow more than 1, so CellScale caps it at 0.9. Four rewards with points take
        // 762 and shrink to about 0.77.
        cells.LocalScale = new Vector2(Math.Min(CellScale, WidthOfCells / width));
        // Centres the whole group: at a width of 506 two rewards stand at -189 and -61, and the
        // points beside them at 128.
        for (var i = 0; i < rewards.Length; i++) Items[rewards[i]].GameObject.AnchoredPosition = new Vector2((i + 0.5f) * CellStep - width / 2, 0);
        // Listed from top to bottom around the middle: two rows lie at 21 and -21, three at 50, 12
        // and -26.
        for (var i = 0; i < points.Length; i++) Items[points[i]].GameObject.AnchoredPosition = new Vector2((width - PointsWidth) / 2, ((points.Length - 1) / 2f - i) * step + rise);
    }
}
