namespace Talmoria;

// The boosters that were chosen for the level, and the helping hand.
public sealed partial class GameManage
{
    private const float HandDelay = 0.6f;
    private const double MostHandsPerSecond = 60;

    private static readonly Vector2 EffectPlace = new(0, -300);

    /// <summary>When the helping hand reaches out next.</summary>
    private readonly Queue<double> hands = new();

    private double lastHand;

    /// <summary>Shows that nothing can burn.</summary>
    public void InitEffectBoost1() => AddEffect(GameController.Instance?.objEffectUseBoost1)?.SetActive(true);

    /// <summary>Shows that all coins count twice.</summary>
    public void InitEffectBoost3(float time) => StartRoutine(ShowEffect(GameController.Instance?.objEffectUseBoost3, time));

    /// <summary>Shows that the helping hand serves.</summary>
    public void InitEffectBoost26(float time) => StartRoutine(ShowEffect(GameController.Instance?.objEffectUseBoost26, time));

    protected override void OnFrame()
    {
        if (hands.Count == 0 || hands.Peek() > Clock.Time) return;
        hands.Dequeue();
        if (!IsLesson && !GameSetting.isOnPause) ServeByHand();
    }

    private void ShowChosenBoosters()
    {
        if (GameSetting.isNofire)
        {
            InitEffectBoost1();
            CountUse(BoosterId.NoBurn);
        }
        if (GameSetting.isUsingFaskcook) CountUse(BoosterId.FastCooking);
        if (GameSetting.isDoubleCoin)
        {
            InitEffectBoost3(0);
            CountUse(BoosterId.DoubleCoins);
            GameSetting.AddScoreDailyTask(DailyTaskId.DoubleCoinsUsed, 1);
        }
        if (GameSetting.useBoost26)
        {
            CountUse(BoosterId.HelpingHand);
            InitEffectBoost26(0);
        }
    }

    private static void CountUse(int booster)
    {
        GameSetting.MarkBoostUsed(booster);
        FlashSaleManager.lstBoostUse.Add(booster);
    }

    // A band plays behind the guests.
    private static IEnumerator<Wait> runEffectBoost12()
    {
        yield return Wait.Seconds(2);
        if (Scenes.Find("Canvas") is not { } canvas) yield break;
        foreach (var x in new[] { -300f, 300f }) canvas.Area("LiveMusic", x, 200, 0, 0).Add<Effect>(static music => music.DataName = "music");
    }

    private static GameObject? AddEffect(GameObject? template)
    {
        if (template == null || Scenes.Find("Canvas") is not { } canvas) return null;
        var effect = template.Clone();
        effect.SetActive(false);
        effect.SetParent(canvas);
        effect.LocalPosition = EffectPlace;
        return effect;
    }

    private static IEnumerator<Wait> ShowEffect(GameObject? template, float time)
    {
        var effect = AddEffect(template);
        yield return Wait.Seconds(time);
        effect?.SetActive(true);
    }

    // The event comes in every frame; however fast they follow each other, the hand is never busier than on a usual screen.
    private void CheckServeFoodUsingBoost(EventName key, object? data)
    {
        if (!IsRunning || !lstBar.Exists(static place => Alive(place.ObjCustomerCurrent)) || Clock.Time - lastHand < 0.99 / MostHandsPerSecond) return;
        lastHand = Clock.Time;
        hands.Enqueue(Clock.Time + HandDelay);
    }

    private void ServeByHand()
    {
        ItemClickEffect.IsHeld = true;
        try
        {
            TapByHand();
        }
        finally
        {
            ItemClickEffect.IsHeld = false;
        }
    }

    private void TapByHand()
    {
        ReadOnlySpan<int> stations = GameSetting.IDRestaurant switch
        {
            3 => [0],
            4 => [11, 16],
            5 => [7, 14],
            6 => [7],
            7 => [8, 15],
            8 => [0, 14],
            _ => [],
        };
        foreach (var station in stations)
        {
            if (station < LstItemClick.Count) LstItemClick[station].RestaurantAction();
        }
        foreach (var item in LstItemClick)
        {
            if (item is ItemClickRes8 { TypePos: >= TypeMovePos.PAN1 and <= TypeMovePos.PAN3 } oven) oven.ServerFood();
        }
        EventDispatcher.Instance.Dispatch(EventName.AutoServeStorage, null);
        if (stations.Length > 0) return;
        foreach (var item in LstItemClickHelpingHand) item.RestaurantAction();
    }
}
