namespace Talmoria;

// What the sale answers: how the last levels went, and which boosters they have seen.
public sealed partial class FlashSaleManager
{
    private const int Grades = 4;

    // In this order the first of those that are rarest counts.
    private static readonly int[] Boosters = [1, 3, 6, 7, 8, 9, 26];

    public static bool isGameWin { get; set; }

    /// <summary>A level was played since the start of the game.</summary>
    public static bool isPlayGame { get; set; }

    /// <summary>Why the last level was lost: 1 time, 2 guests, 3 a hungry guest, 4 food in the bin, 5 burnt food; 0 when it was won.</summary>
    public static int TypeLose { get; set; }

    /// <summary>The boosters that the levels have seen, in the order of their use.</summary>
    public static List<int> lstBoostUse { get; private set; } = null!;

    private static int Stage => DataManager.GetInstance().m_DataCurrency.stageOffer;

    /// <summary>The pack that answers the last levels best. There are four kinds in three grades; far stages get the best grade.</summary>
    public static int CheckIdPackIAPShow()
    {
        if (isGameWin) return CheckBoost(lstBoostUse.Count > 0 ? lstBoostUse[^1] : RarestBooster());
        var kind = TypeLose switch { 1 => 2, 2 or 3 => 1, 4 => 3, 5 => 4, _ => 0 };
        return Stage is >= 1 and <= 7 ? PackOf(kind) : 1;
    }

    /// <summary>The pack that holds a booster.</summary>
    public static int CheckBoost(int booster)
    {
        var kind = booster switch { 1 or 7 => 1, 3 or 8 => 2, 6 or 9 => 3, 26 => 4, _ => 0 };
        var last = kind is 2 or 4 ? 7 : 6;
        return Stage >= 1 && Stage <= last ? PackOf(kind) : 1;
    }

    private static int PackOf(int kind) => kind == 0 ? 1 : kind + Grades * (Math.Min(Stage, 3) - 1);

    // Without any difference among those of a kind, chance decides.
    private static int RarestBooster()
    {
        int[] stock = [.. Boosters.Select(static booster => Stock(booster))];
        var isEven = Stock(7) == Stock(8) && Stock(9) == Stock(1) && Stock(3) == Stock(6) && Stock(26) == Stock(6);
        return Boosters[isEven ? Chance.Range(0, Boosters.Length) : Array.IndexOf(stock, stock.Min())];
    }

    private static int Stock(int booster) => DataManager.GetInstance().m_DataCurrency.GetBooster(DataCurrency.SlotOf(booster));

    private static void ForgetLevels()
    {
        isGameWin = false;
        TypeLose = 0;
        lstBoostUse.Clear();
    }

    [OnGameStart(OfPlayer = true)]
    private static void ResetResults()
    {
        isGameWin = isPlayGame = false;
        TypeLose = 0;
        lstBoostUse = [];
    }
}
