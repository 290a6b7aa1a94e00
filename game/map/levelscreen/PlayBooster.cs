namespace Talmoria;

/// <summary>A booster that can be chosen before a level.</summary>
/// <param name="Id">Its number.</param>
/// <param name="IsChosen">Whether the next level uses it.</param>
/// <param name="Choose">Chooses it or puts it back.</param>
/// <param name="FreeUntil">The end of the time in which it costs nothing; empty when there is none.</param>
internal sealed record PlayBooster(int Id, Func<bool> IsChosen, Action<bool> Choose, Func<string> FreeUntil)
{
    /// <summary>All of them in the order that lessons and offers know.</summary>
    public static readonly PlayBooster[] All =
    [
        new(1, static () => GameSetting.isNofire, static on => GameSetting.isNofire = on, static () => Wallet.InfinityBoostNoFire),
        new(6, static () => GameSetting.isUsingFaskcook, static on => GameSetting.isUsingFaskcook = on, static () => Wallet.InfinityBoostFastDozadud),
        new(3, static () => GameSetting.isDoubleCoin, static on => GameSetting.isDoubleCoin = on, static () => Wallet.InfinityBoost3),
        new(11, static () => GameSetting.useBoost11, static on => GameSetting.useBoost11 = on, static () => ""),
        new(26, static () => GameSetting.useBoost26, static on => GameSetting.useBoost26 = on, static () => ""),
    ];

    private static readonly List<int> FreeInLevel = [];

    /// <summary>Whether the running level uses it without taking one from the player.</summary>
    public bool IsFreeInLevel => FreeInLevel.Contains(Id);

    /// <summary>Its place from left to right: what opens first stands first.</summary>
    public int Turn => Array.IndexOf([.. All.OrderBy(static booster => booster.UnlockLevel)], this);

    public int UnlockLevel => GameSetting.LevelUnlockBoost[Id];

    public bool IsOpen => GameSetting.HasTutorial($"TUTORIAL_BOOST_{Id}") || GameData.CheckUnlockLevel(UnlockLevel);

    public int Count => Wallet.GetBooster(Slot);

    /// <summary>How long it still costs nothing; zero when it does cost something.</summary>
    public TimeSpan FreeTime => Moments.Until(FreeUntil());

    public BOOST_TYPE Slot => DataCurrency.SlotOf(Id);

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    /// <summary>Adds what costs nothing now to what the player has chosen. It stays free for the whole level, also when its time ends on the way there.</summary>
    public static void ChooseFree()
    {
        FreeInLevel.Clear();
        foreach (var booster in All)
        {
            if (booster.FreeTime <= TimeSpan.Zero) continue;
            booster.Choose(true);
            FreeInLevel.Add(booster.Id);
        }
    }

    /// <summary>The next level uses none of them.</summary>
    public static void ChooseNone()
    {
        foreach (var booster in All) booster.Choose(false);
    }

    [OnGameStart]
    private static void Reset() => FreeInLevel.Clear();
}
