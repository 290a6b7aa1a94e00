namespace Talmoria;

public static partial class GameSetting
{
    /// <summary>The level from which tournaments are open.</summary>
    public const int LevelOpenEvent = 32;

    /// <summary>The current tournament; number 0 when there is none.</summary>
    public static EventTournamentInfo EventInfo { get; set; } = null!;

    /// <summary>Whether the tournament still runs.</summary>
    public static bool CheckTimeEvent() => TryParseExactFormat(EventInfo.time_to, out var end) && end > Clock.UtcNow;

    [OnGameStart]
    private static void ResetTournament() => EventInfo = new EventTournamentInfo();
}
