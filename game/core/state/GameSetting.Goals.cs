namespace Talmoria;

// What the chosen level asks for and how it runs, as its tables tell.
public static partial class GameSetting
{
    /// <summary>1: the level lasts some seconds; else it has a number of guests.</summary>
    public static int Mode_Level { get; set; }

    /// <summary>The level ends with its time, not with its last guest.</summary>
    public static bool HasClock => Mode_Level == 1;

    /// <summary>What counts, one of <see cref="LevelGoal"/>.</summary>
    public static int Type_Level { get; set; }

    /// <summary>What must not happen, one of <see cref="LevelRule"/>; 0 when anything may.</summary>
    public static int Condition_Level { get; set; }

    /// <summary>The guests of the level, or the seconds that are left.</summary>
    public static int CUS_NUM { get; set; }

    public static int GOAL { get; set; }

    /// <summary>The guests or seconds as the table gives them.</summary>
    public static int CacheTarget { get; set; }

    /// <summary>The number of orders; after the last one they begin again with the second.</summary>
    public static int Max_Cus { get; set; }

    /// <summary>The orders, counted from 0.</summary>
    public static Dictionary<int, InfoCustomer> _infoCusLevel { get; set; } = null!;

    /// <summary>Seconds that a guest waits.</summary>
    public static float TIME_CUS { get; set; }

    /// <summary>Seconds between two guests.</summary>
    public static int TimeCreateCustomer { get; set; }

    /// <summary>Seconds within which the next dish keeps a combo.</summary>
    public static float Time_Combo { get; set; }

    /// <summary>Seconds that a dish gives back to a guest who waits for more.</summary>
    public static float extraTime { get; set; }

    public static float calExtraTime { get; set; }

    public static int Bonus3Star { get; set; }

    public static int Recommend_Boost { get; set; }

    public static bool isHardLevel { get; set; }

    public static bool isSuperHard { get; set; }

    public static int RewardHardLevel { get; set; }

    public static ModeMove _modeMoveCus { get; set; }

    /// <summary>Seconds until the first guest comes.</summary>
    public static float _timeDelayInitCus { get; set; }

    /// <summary>Seconds until guests come again after a lesson.</summary>
    public static float timeDelayLastTus { get; set; }

    public static bool isPlayLevelExtra { get; set; }

    /// <summary>A level that the tournament offers to whoever has won all others.</summary>
    public static bool IsBonusLevel { get; set; }

    /// <summary>The level has all its stars already, so it holds no key, no card and no lesson any more.</summary>
    public static bool IsEncore => isPlayLevelExtra || IsBonusLevel;

    /// <summary>The season points that the level will bring.</summary>
    public static int PointPlusTag { get; set; }

    /// <summary>The tournament points of this level.</summary>
    public static int ScorePlus { get; set; }

    /// <summary>The dishes that the guests of the level order most, at most so many.</summary>
    public static int[] MostOrderedDishes(int most) =>
        [.. _infoCusLevel.Values.SelectMany(static order => new[] { order.IDFood1, order.IDFood2, order.IDFood3 }).Where(static dish => dish > 0)
            .GroupBy(static dish => dish).OrderByDescending(static same => same.Count()).Select(static same => same.Key).Take(most)];

    [OnGameStart]
    private static void ResetGoals()
    {
        Mode_Level = Type_Level = Condition_Level = CUS_NUM = GOAL = CacheTarget = Max_Cus = 0;
        _infoCusLevel = [];
        TIME_CUS = Time_Combo = extraTime = calExtraTime = 0;
        TimeCreateCustomer = Bonus3Star = Recommend_Boost = RewardHardLevel = PointPlusTag = ScorePlus = 0;
        isHardLevel = isSuperHard = false;
        _modeMoveCus = ModeMove.MOVE_HORIZONTAL;
        _timeDelayInitCus = 1.5f;
        timeDelayLastTus = 0.75f;
    }

    [OnGameStart(OfPlayer = true)]
    private static void ResetEncore() => isPlayLevelExtra = IsBonusLevel = false;
}
