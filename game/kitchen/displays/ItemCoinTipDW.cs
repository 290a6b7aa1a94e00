namespace Talmoria;

/// <summary>Coins that a guest leaves. They fly to the bar as soon as they have fallen, or at once when somebody taps them, and the amount rises where they lay.</summary>
public sealed class ItemCoinTipDW : Component
{
    public const string Path = "Prefab/CoinTip";

    private const float SquashTime = 0.1f;
    private const float RiseTime = 0.3f;
    private const float RiseHeight = 16;

    /// <summary>The amount comes to rest where the coins lay: higher up it would stand before the guest who comes next, or on what praises the cook.</summary>
    private const float WordsY = -RiseHeight;
    private const float ReadingTime = 0.9f;
    private const float FallSpeed = 1.45f;
    private const float SmallFallSpeed = 1.1f;
    private const float FlightTime = 0.45f;
    private const float SizeAtBar = 0.5f;
    private const int Coins = 5;
    private const float Step = 12;

    /// <summary>
    /// Farther away it would lie below the badge of a combo, the own guest's or the neighbour's. Only beside a station as wide as an oven there is no
    /// nearer place.
    /// </summary>
    private const int StepsToLeft = 7;
    private const int StepsToRight = 18;
    private const float TextWidth = 84;
    private const float PlateHeight = 40;
    private const float PlateEdge = 14;
    private const int Rows = 4;
    private const int StepsAside = 12;
    private const float StepAside = 10;

    /// <summary>Words on words can't be read at all, nor what lies below a dial.</summary>
    private const float WeightOfSigns = 10;

    private static readonly Vector2 Size = new(110, 56);

    /// <summary>Right above a station it would lie on the roof of the machine.</summary>
    private const float RoofHeight = 24;

    private Sorting rigSorting = null!;
    private PressArea reach = null!;
    private bool isTaken;
    private Sorting bubbleSorting = null!;
    private CanvasGroup bubbleFade = null!;

    /// <summary>Lets the amount be read whatever lies behind it.</summary>
    private GameObject plate = null!;

    /// <summary>The coins on the counter.</summary>
    public Rig animcoinTips = null!;

    /// <summary>Shows the amount.</summary>
    public GameObject bupbble = null!;
    public Label txtNumCoinTips = null!;

    /// <summary>Says that it is a tip; hidden for other coins.</summary>
    public Label txtTips = null!;
    public Image imgCoin = null!;

    /// <summary>Runs when the coins have reached the bar.</summary>
    public Action Arrived = static () => { };

    /// <summary>The nearest place where a tip lies on no station, so that nobody taps one for the other.</summary>
    public static Vector2 BesideStations(Vector2 wanted)
    {
        // The amount with its word has to stay on the screen.
        var leftmost = TextWidth - Screen.Size.X / 2;
        var toMiddle = new Vector2(0, RoofHeight / 2);
        var places = Enumerable.Range(-StepsToLeft, StepsToLeft + 1 + StepsToRight).Select(step => wanted with { X = Math.Max(leftmost, wanted.X + step * Step) } - toMiddle);
        return PlaceBetweenStations.Nearest(wanted - toMiddle, Size + 2 * toMiddle, places) + toMiddle;
    }

    /// <summary>Lets the coins fall, one for a small tip, and then the amount rise.</summary>
    public void RunAnimCoinTips(bool isMin, bool isPosMachine) => StartRoutine(RunanimcoinTips(isMin, isPosMachine));

    /// <summary>Becomes the coin with which a dish is paid: it lies on the order.</summary>
    public void ShowPrice()
    {
        txtTips.GameObject.SetActive(false);
        txtNumCoinTips.GameObject.SetActive(false);
        (bubbleSorting.Layer, bubbleSorting.Order) = ("TableTop", 50);
    }

    protected override void OnWake()
    {
        animcoinTips.Initialize();
        animcoinTips.GameObject.SetActive(false);
        GameSetting.ChangeUICoin(imgCoin);
        if (GameSetting.IDWorldMap == 1) return;
        for (var coin = 1; coin <= Coins; coin++) animcoinTips.SetPicture($"coin_{coin}", RewardPictures.CoinOf(GameSetting.IDWorldMap));
    }

    [Template(Path)]
    private static GameObject Build()
    {
        var root = new GameObject("CoinTip") { Size = new Vector2(120, 80) };
        return root.Add<ItemCoinTipDW>(tip =>
        {
            var coins = root.Area("Coins", 0, 0, 120, 60);
            tip.rigSorting = coins.Add<Sorting>(sorting => sorting.Layer = "TableBottom");
            tip.animcoinTips = coins.Add<Rig>(rig => (rig.DataName, rig.TakesTaps) = ("rigs/coin_tip", false));
            tip.reach = coins.Add<PressArea>(area =>
            {
                area.Enabled = false;
                area.Down = tip.Take;
            });
            tip.bupbble = root.Area("Bubble", 0, 20, 130, 60);
            tip.bubbleSorting = tip.bupbble.Add<Sorting>(sorting => sorting.Layer = "TableBottom");
            tip.bubbleFade = tip.bupbble.Add<CanvasGroup>();
            tip.plate = tip.bupbble.Fill("ui/pill", 0, 0, TextWidth, PlateHeight, 0.7f).GameObject;
            tip.plate.SetActive(false);
            tip.imgCoin = tip.bupbble.Icon("ui/reward/coin", 0, 0, 46, 46);
            tip.txtTips = tip.bupbble.Term("Gameplay/Tip", 0, 0, TextWidth, 26, 22, "Plum", HorizontalAlign.Right);
            tip.txtNumCoinTips = tip.bupbble.Text("", 72, 1, 52, 36, 30, "Orange", HorizontalAlign.Left);
        }).GameObject;
    }

    private IEnumerator<Wait> RunanimcoinTips(bool isMin, bool isPosMachine)
    {
        bubbleFade.Alpha = 0;
        Sort(isPosMachine);
        var name = isMin ? "coin_2" : "coin_1";
        var speed = isMin ? SmallFallSpeed : FallSpeed;
        animcoinTips.SetAnimation(name, false, speed);
        animcoinTips.GameObject.SetActive(true);
        reach.Enabled = true;
        if (!GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_TIPS))
        {
            yield return Wait.Seconds(1.2f);
            yield return Wait.Until(static () => TutorialManage.Instance is not { isTutorial: true });
        }
        else
        {
            var end = Clock.Time + animcoinTips.Length(name) / speed;
            yield return Wait.Until(() => isTaken || Clock.Time >= end);
        }
        reach.Enabled = false;
        FlyToBar();
        AnimBupble();
    }

    private void Take()
    {
        reach.Enabled = false;
        isTaken = true;
        AudioManage.instance.PlayClickCoin();
    }

    private void Sort(bool isPosMachine)
    {
        var restaurant = GameSetting.IDRestaurant;
        if (restaurant == 8) (rigSorting.Layer, rigSorting.Order) = ("TableTop", 3);
        else if (!isPosMachine || restaurant is 2 or 3) rigSorting.Order = 2;
        else if (restaurant == 1) rigSorting.Order = 0;
        if (!isPosMachine && restaurant != 8) bubbleSorting.Order = 2;
        else if (restaurant is 1 or 2 or 3 or 8) bubbleSorting.Order = 0;
    }

    private void FitPlate()
    {
        var left = TextWidth / 2 - Math.Min(TextWidth, txtTips.PreferredSize.X) - PlateEdge;
        var right = txtNumCoinTips.GameObject.LocalPosition.X - txtNumCoinTips.GameObject.Size.X / 2 + txtNumCoinTips.PreferredSize.X + PlateEdge;
        var middle = (left + right) / 2;
        plate.Size = new Vector2(right - left, PlateHeight);
        plate.LocalPosition = new Vector2(middle, 0);
        plate.SetActive(true);
        bupbble.LocalPosition = new Vector2(-middle, WordsY);
    }

    // Other words on the counter and the dials stay readable: the amount makes way for them aside, between the stations, or else upwards, where it covers a guest.
    private void MakeWayForOtherWords()
    {
        var words = GameLoop.All<ItemCoinTipDW>().Where(tip => tip != this && tip.bubbleFade.Alpha > 0).Cast<Component>()
            .Concat(GameLoop.All<PlayYummy>()).Concat(GameLoop.All<ComboEffect>())
            .SelectMany(static shown => shown.GameObject.GetAll<Label>()).Where(static word => word.GameObject.ActiveInHierarchy)
            .Select(static word => SpeakingPlace.AreaOf(word.GameObject));
        var area = SpeakingPlace.AreaOf(plate);
        var level = GameManage.Instance;
        Rect[] signs = [.. words, .. level == null ? [] : SpeakingPlace.Dials(level)];
        Rect[] stations = level == null ? [] : [.. SpeakingPlace.ThingsToTap(level)];
        var places =
            from row in Enumerable.Range(0, Rows)
            from step in Enumerable.Range(-StepsAside, 2 * StepsAside + 1)
            select new Vector2(step * StepAside, row * PlateHeight);
        bupbble.LocalPosition += places.Where(IsOnScreen).DefaultIfEmpty().MinBy(Hidden);

        Rect At(Vector2 way) => area with { X = area.X + way.X, Y = area.Y + way.Y + RiseHeight };
        bool IsOnScreen(Vector2 way) => way.X == 0 || At(way) is var place && -place.X < Screen.Size.X / 2 && place.Right < Screen.Size.X / 2;
        float Hidden(Vector2 way)
        {
            var place = At(way);
            var ofGuest = way.Y / PlateHeight * place.Area;
            return WeightOfSigns * signs.Sum(sign => sign.Intersect(place).Area) + stations.Sum(station => station.Intersect(place).Area) + ofGuest + Math.Abs(way.X);
        }
    }

    private void FlyToBar()
    {
        var coins = animcoinTips.GameObject;
        for (var coin = 1; coin <= Coins; coin++) animcoinTips.SetPicture($"shadow_{coin}", "");
        (rigSorting.Layer, rigSorting.Order) = ("Popup", 2);
        var (start, end) = (coins.Position, TopBar.instance?.posEffect.Position ?? coins.Position);
        coins.TweenScale(SizeAtBar, FlightTime);
        coins.TweenFloat(0, 1, FlightTime, part => coins.Position = FlyPath.Rise(start, end, part)).OnDone(() =>
        {
            coins.SetActive(false);
            Arrived();
        });
    }

    private void AnimBupble()
    {
        bubbleFade.Alpha = 1;
        FitPlate();
        bupbble.SetActive(true);
        MakeWayForOtherWords();
        bupbble.TweenSequence()
            .Then(bupbble.TweenScale(new Vector2(1.1f, 0.9f), SquashTime).Ease(Ease.Linear))
            .Then(bupbble.TweenScale(new Vector2(0.9f, 1.1f), SquashTime).Ease(Ease.Linear))
            .Then(bupbble.TweenScale(1, SquashTime).Ease(Ease.Linear));
        bupbble.TweenLocalY(bupbble.LocalPosition.Y + RiseHeight, RiseTime).Ease(Ease.OutCubic);
        bubbleFade.TweenAlpha(0, RiseTime).Ease(Ease.Linear).Delay(ReadingTime).OnDone(GameObject.Destroy);
    }
}
