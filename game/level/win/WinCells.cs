/*
 * Builds the cells once in AddTo, then handles a win in two phases. Prepare gives each cell its
 * value, switches off those with nothing to show and lets Place arrange the rest. Reveal then pops
 * them in the order of All, each one starting the next when its pop is done. The cells are
 * WinNumber objects, which keep the running count and the final Value themselves; what is decided
 * here is order, targets and sounds. Prepare has to come before Reveal, because shown cells are
 * recognised by being active.
 */
namespace Talmoria;

/// <summary>What the win has brought. The rewards stand side by side and pop up one after the other; the points of the events are listed beside them.</summary>
public sealed class WinCells : Component
{
    private const float Scale = 0.9f;
    private const float Step = 128;
    private const float PointsWidth = 250;
    private const float PointsStep = 42;

    /// <summary>Three of them stand closer and higher, clear of the tips below.</summary>
    private const float PointsStepOfThree = 38;
    private const float PointsRise = 12;
    private const float MostWidth = 590;

    public WinNumber Coins { get; private set; } = null!;

    public WinNumber Gems { get; private set; } = null!;

    public WinNumber Card { get; private set; } = null!;

    public WinNumber Key { get; private set; } = null!;

    public WinNumber PassPoints { get; private set; } = null!;

    public WinNumber TournamentPoints { get; private set; } = null!;

    /// <summary>Season points, when the bonus pass has some too.</summary>
    public WinNumber SeasonPoints { get; private set; } = null!;

    public DoubleBadge Badge { get; private set; } = null!;

    /// <summary>
    /// This is also the order of the reveal. Coins must stay first: Reveal pops them by themselves
    /// and goes on from index 1.
    /// </summary>
    public WinNumber[] All => [.. Rewards, .. Points];

    private WinNumber[] Rewards => [Coins, Gems, Card, Key];

    private WinNumber[] Points => [PassPoints, TournamentPoints, SeasonPoints];

    public static WinCells AddTo(GameObject panel, float y) => panel.Area("Cells", 0, y, 0, 0).Add<WinCells>(static cells =>
    {
        cells.Coins = cells.AddReward("ui/reward/coin", "coin_land");
        cells.Gems = cells.AddReward("ui/reward/gem", "gem_land");
        cells.Card = cells.AddReward("ui/reward/card", "card_outline");
        cells.Key = cells.AddReward("ui/reward/key", "key_outline");
        // The cells without a sound of their own here keep WinNumber's default, PlayClickCoin.
        cells.Gems.Sound = AudioManage.instance.PlayClickGem;
        cells.Key.Sound = AudioManage.instance.PlayCollectKey;
        cells.PassPoints = cells.AddPoints(EventSign.BonusPass);
        cells.TournamentPoints = cells.AddPoints(EventSign.Tournament);
        cells.SeasonPoints = cells.AddPoints(EventSign.SeasonPass);
        cells.Badge = DoubleBadge.AddTo(cells.Coins.GameObject);
    });

    /// <summary>Lays out what a star of the level has brought.</summary>
    public void Prepare(int star)
    {
        var isFirstTime = !GameSetting.IsEncore;
        // Coins are shown even when there are none, so Place has a width of at least 128 to divide
        // by. Value is what Finish shows; Reveal counts to Coin_New_DW instead.
        Coins.Prepare(true, GameSetting.Current_Coins);
        Gems.Prepare(GameWin.Gems > 0, GameWin.Gems);
        // An encore brings neither card nor key. Otherwise each comes only with the one star that
        // the level's data names for it.
        Card.Prepare(isFirstTime && ConnectDB.GetCardLevel(GameSetting.Num_Levels, GameSetting.IDWorldMap) == star, 1);
        Key.Prepare(isFirstTime && ConnectDB.GetKeyLevel(GameSetting.Num_Levels, GameSetting.IDWorldMap) == star, 1);
        PassPoints.Prepare(GameWin.PointSSPWin >= 1, GameWin.PointSSPWin);
        TournamentPoints.Prepare(GameSetting.ScorePlus >= 1, GameSetting.ScorePlus);
        SeasonPoints.Prepare(GameWin.PointsBesideBonus > 0, GameWin.PointsBesideBonus);
        GameSetting.ChangeUICoin(Coins.Icon);
        // The pass row serves two events, so it takes its icon, tag and title anew for each win.
        // Find relies on the names that AddPoints gives to the children.
        var (points, sign) = (PassPoints.GameObject, GameWin.IsBonusPoint ? EventSign.BonusPass : EventSign.SeasonPass);
        PassPoints.Icon.PictureName = sign.Picture;
        points.Find("Tag")!.Get<Image>()!.PictureName = sign.Tag;
        points.Find("Name")!.Get<Localize>()!.Term = sign.Title;
        // Has to come last, since Place counts the cells that are active by now.
        Place();
    }

    /// <summary>Shows one after the other, and says when the coins of the dishes are counted.</summary>
    public void Reveal(float pace, Action counted)
    {
        Coins.Pop(pace, () =>
        {
            // Counting and the next pop start together; the other cells don't wait until the
            // dishes are counted.
            CountDishes(counted);
            ShowNext(1);
        });

        void ShowNext(int from)
        {
            // Hidden cells are skipped, and the chain ends when none is left. With coins, gems and
            // key it runs through the indices 0, 1 and 3.
            if (All.Skip(from).FirstOrDefault(static cell => cell.IsShown) is not { } next) return;
            next.Pop(pace, () =>
            {
                next.CountTo(next.Value);
                next.Sound();
                ShowNext(Array.IndexOf(All, next) + 1);
            });
        }
    }

    /// <summary>Adds the coins of a video.</summary>
    public void AddCoins(int coins)
    {
        Coins.Value = GameSetting.Current_Coins;
        Badge.Tell($"+{coins}");
        AudioManage.instance.PlayRunCoin();
        Coins.CountTo(Coins.Value, Badge.Hide);
    }

    // With the booster half of the coins come first; then it shows what it has added.
    private void CountDishes(Action counted)
    {
        AudioManage.instance.PlayRunCoin();
        // The half is rounded down: 75 coins count to 37, then the badge is shown, then they run
        // on to 75. After Finish CountTo returns at once, and counted isn't called.
        if (!GameSetting.isDoubleCoin) Coins.CountTo(GameSetting.Coin_New_DW, counted);
        else Coins.CountTo(GameSetting.Coin_New_DW / 2, () => Badge.ShowBooster(() => Coins.CountTo(GameSetting.Coin_New_DW, counted)));
    }

    private WinNumber AddReward(string picture, string light)
    {
        var cell = GameObject.Area("Cell", 0, 0, 109, 118);
        var glow = cell.Area("Glow", 0, 0, 0, 0).Still("light_yellow");
        cell.Picture("stage/cell", 0, 0, 109);
        var shine = cell.Area("Light", 0, 16, 0, 0).Still(light);
        var number = WinNumber.AddTo(cell, cell.Icon(picture, 0, 16, 60, 60), cell.Text("0", 0, -33, 98, 36, 26, "Brown"));
        // Pop plays these; the rows of points have none.
        number.Lights = [glow, shine, cell.Area("Tap", 0, 16, 0, 0).Still("tap")];
        return number;
    }

    private WinNumber AddPoints(EventSign sign)
    {
        var row = GameObject.Area("Points", 0, 0, PointsWidth, PointsStep);
        row.Fill(sign.Tag, 10, -4, 232, 54, 0.7f).GameObject.Name = "Tag";
        var icon = row.Icon(sign.Picture, -100, 0, 46, 46);
        row.Term(sign.Title, -6, 0, 140, 30, 19, "Plum").GameObject.Name = "Name";
        return WinNumber.AddTo(row, icon, row.Text("0", 91, 0, 44, 34, 25, "Plum"));
    }

    private void Place()
    {
        WinNumber[] rewards = [.. Rewards.Where(static cell => cell.IsShown)], points = [.. Points.Where(static cell => cell.IsShown)];
        // Each reward takes 128, the list of points 250 once, however many rows it has. Four
        // rewards with points make 762, two with points 506.
        var width = rewards.Length * Step + (points.Length > 0 ? PointsWidth : 0);
        var (step, rise) = points.Length > 2 ? (PointsStepOfThree, PointsRise) : (PointsStep, 0);
        // The usual 0.9 holds up to a width of about 655. A width of 762 gets 590 / 762, about
        // 0.77.
        GameObject.LocalScale = new Vector2(Math.Min(Scale, MostWidth / width));
        // Rewards and points are centred together: at a width of 506 two rewards stand at -189 and
        // -61, and the points at 128.
        for (var i = 0; i < rewards.Length; i++) rewards[i].GameObject.AnchoredPosition = new Vector2((i + 0.5f) * Step - width / 2, 0);
        // The first row is the highest. Three rows lie at 50, 12 and -26, two at 21 and -21.
        for (var i = 0; i < points.Length; i++) points[i].GameObject.AnchoredPosition = new Vector2((width - PointsWidth) / 2, ((points.Length - 1) / 2f - i) * step + rise);
    }
}
