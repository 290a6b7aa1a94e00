namespace Talmoria;

// The boosters that were chosen for the level, and what the running level has used of them.
public static partial class GameSetting
{
    private static readonly List<int> usedBoosts = [];

    /// <summary>Food never burns.</summary>
    public static bool isNofire { get; set; }

    public static bool isDoubleCoin { get; set; }

    public static bool isUsingFaskcook { get; set; }

    /// <summary>Easy combo: dishes may follow each other later.</summary>
    public static bool useBoost11 { get; set; }

    /// <summary>A band plays.</summary>
    public static bool useBoost12 { get; set; }

    /// <summary>The helping hand serves what is ready.</summary>
    public static bool useBoost26 { get; set; }

    /// <summary>How many different boosters the level has seen.</summary>
    public static int numUseBoost { get; set; }

    /// <summary>Uses of each booster in this level: more guests, more time, second chance, patience, fast serve.</summary>
    public static int Count_NMC { get; set; }

    public static int Count_NMT { get; set; }

    public static int Count_2nd { get; set; }

    public static int Count_Pacitence { get; set; }

    public static int Count_FastService { get; set; }

    /// <summary>Food has burnt in this level; for the daily tasks.</summary>
    public static bool BurnDaily { get; set; }

    /// <summary>Lets everything in the kitchen cook fast.</summary>
    public static void UsingBoostCook()
    {
        isUsingFaskcook = true;
        switch (IDRestaurant)
        {
            case 1:
                Common.TimeCookDonut = Common.TimeCookDonut_Juice = valueBoost_6;
                break;
            case 2:
                Common.Res2_TimeCookJuice = Common.Res2_TimeCookEgg = Common.Res2_TimeCookFlour = Common.Res2_TimeCookBread = valueBoost_6;
                break;
            case 3:
                Common.Res3_TimeCookJuice = Common.Res3_TimeCookCream = Common.Res3_TimeCookLobster = Common.Res3_TimeCookCrab = valueBoost_6;
                break;
            case 4:
                Common.Res4_TimeCookBurger = Common.Res4_TimeCookCoffee = Common.Res4_TimeCookHotdog = Common.Res4_TimeCookPotato = valueBoost_6;
                break;
            case 5:
                Common.Res5_TimeCookDuck = Common.Res5_TimeCookFish = Common.Res5_TimeCookJuice = Common.Res5_TimeCookMacaron = valueBoost_6;
                break;
        }
        for (var i = 0; i < ClockBase.Active.Count; i++) ClockBase.Active[i].OnUsingBoostCookfast();
    }

    /// <summary>Takes one of each chosen booster from the player, except of those that cost nothing now.</summary>
    public static void OnUseBoostLevelscreen()
    {
        foreach (var booster in PlayBooster.All)
        {
            if (!booster.IsChosen()) continue;
            if (!booster.IsFreeInLevel) DataManager.GetInstance().m_DataCurrency.AddBooster(booster.Slot, -1, "SellectLevel", "SPENT");
            MyFirebaseTracking.UseBoost(booster.Id);
        }
    }

    /// <summary>Counts a booster as used in this level, each one once.</summary>
    public static void MarkBoostUsed(int booster)
    {
        if (usedBoosts.Contains(booster)) return;
        usedBoosts.Add(booster);
        numUseBoost++;
        CheckNumUseBoost();
    }

    /// <summary>Scores the daily task that asks for different boosters in one level.</summary>
    public static void CheckNumUseBoost()
    {
        if (ConnectDB._tableDailyTask.GetValueOrDefault(1) is [var task, ..] && numUseBoost == task.Goal) AddScoreDailyTask(DailyTaskId.DifferentBoosters, task.Goal);
    }

    public static void ResetCountUsingBoost() => Count_NMC = Count_NMT = Count_2nd = Count_FastService = Count_Pacitence = 0;

    public static void ResetAddScoreBoost()
    {
        usedBoosts.Clear();
        numUseBoost = 0;
        BurnDaily = false;
    }

    [OnGameStart(OfPlayer = true)]
    private static void ResetBoosters()
    {
        isNofire = isDoubleCoin = isUsingFaskcook = useBoost11 = useBoost12 = useBoost26 = false;
        ResetAddScoreBoost();
        ResetCountUsingBoost();
    }
}
