namespace Talmoria;

public static partial class GameSetting
{
    internal const string InfinityMinutes = PlayerPrefKey.TIME_INFINITY_HEART;

    /// <summary>The gems that one heart costs.</summary>
    public static int priceBuyHeart { get; set; }

    /// <summary>How long hearts still cost nothing. Nothing of it is deleted when it is over: perhaps only the clock is wrong.</summary>
    public static TimeSpan ImmortalTime =>
        Moments.LeftOfEarned(DataManager.GetInstance().m_DataCurrency.TimeHeartInfinity, TimeSpan.FromMinutes(StoredSettings.GetInt(InfinityMinutes)));

    /// <summary>Whether hearts cost nothing now.</summary>
    public static bool CheckImmortalHeart() => ImmortalTime > TimeSpan.Zero;

    /// <summary>Whether it costs a heart to leave the running level. While its lesson runs or is still to come it doesn't.</summary>
    public static bool CostsHeart => !CheckImmortalHeart() && TutorialManage.Instance is not { isTutorial: true } && !(LevelState == LevelState.Opening && IsLevelHasTutorials());

    [OnGameStart]
    private static void ResetHearts() => priceBuyHeart = 5;
}
