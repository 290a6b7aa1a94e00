namespace Talmoria;

// The food tournament. Its times are measured by the server's clock.
public static partial class GameSetting
{
    /// <summary>The current tournament; number 0 when there is none.</summary>
    public static EventTournamentInfo EventInfo { get; set; } = null!;

    /// <summary>Its ranking.</summary>
    public static List<DataItemLeaderBoard> ItemsLeaderB { get; set; } = null!;

    /// <summary>The game was just opened, and the map has not yet looked for events.</summary>
    public static bool OpenGame { get; set; }

    /// <summary>The tournament may still open by itself.</summary>
    public static bool isShowEvent { get; set; }

    public static bool checkClaimMysteryGift { get; set; }

    /// <summary>Whether the tournament hasn't ended yet.</summary>
    public static bool CheckTimeEvent() => TryParseExactFormat(EventInfo.time_to, out var end) && end > TimeUtils.GetStableServerTime();

    /// <summary>Whether it has begun.</summary>
    public static bool CheckTimeEventFrom() => TryParseExactFormat(EventInfo.time_from, out var start) && start < TimeUtils.GetStableServerTime();

    /// <summary>Whether its rewards can still be taken.</summary>
    public static bool CheckTimeClaimEvent() => TryParseExactFormat(EventInfo.time_show_to, out var end) && end > TimeUtils.GetStableServerTime();

    /// <summary>Whether it has just ended and isn't settled yet.</summary>
    public static bool CheckTimeUpdateRank() =>
        TryParseExactFormat(EventInfo.time_to, out var end) && TimeUtils.GetStableServerTime() is var now && end < now && now < end + Tournament.CountingTime;

    [OnGameStart(OfPlayer = true)]
    private static void ResetTournament()
    {
        OpenGame = isShowEvent = checkClaimMysteryGift = false;
        (EventInfo, ItemsLeaderB) = (new EventTournamentInfo(), []);
    }
}
