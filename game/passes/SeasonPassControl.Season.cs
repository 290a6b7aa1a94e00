using System.Text.Json.Nodes;

namespace Talmoria;

// How a season begins.
public sealed partial class SeasonPassControl
{
    private static bool hasGreeted;

    /// <summary>The time that is left of the season; nothing without one.</summary>
    public static TimeSpan Left => DataManager.GetInstance().GetCurrentSeasonPass().End - TimeUtils.GetStableServerTime() ?? TimeSpan.Zero;

    /// <summary>Shows the season to somebody who has just opened the game, once.</summary>
    [MapPopup(MapMoment.DrawnEvent, 1)]
    public static bool Greet() => !hasGreeted && (hasGreeted = ShowItself());

    /// <summary>Shows a tier that the last levels have reached.</summary>
    [MapPopup(MapMoment.Event, 10)]
    public static bool ShowReached() => isUnlockNextLevel && ShowItself();

    private static bool ShowItself()
    {
        if (GameData.OnGetLevel(1) < GameSetting.LEVEL_UNLOCK_SSP || !GameManage.CanEarnForSeason) return false;
        UIController.Instance?.InitSSP();
        return true;
    }

    [OnGameStart(OfPlayer = true)]
    private static void ResetGreeting() => hasGreeted = false;

    /// <summary>Learns which season runs, when none does as far as this device knows.</summary>
    public static void LoadSSP()
    {
        if (GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_SSP - 1 && !DataManager.GetInstance().GetCurrentSeasonPass().IsRunning) LoadDataSeverSSP();
    }

    /// <summary>Asks the server for the season.</summary>
    public static void LoadDataSeverSSP() => APIServerManager.Instance?.SendPostAPI("event_getall_config_ssp_v3", static reply =>
    {
        if (reply.IsSucessRequest() && reply.data is JsonObject && reply.Read<SeasonPassConfig>() is { } config) Begin(config);
    });

    /// <summary>Begins a season. What was left untaken in the one before it is given first.</summary>
    public static void Begin(SeasonPassConfig config)
    {
        if (config.id_ssp <= 0 || !GameSetting.TryParseExactFormat(config.time_to, out var end) || end <= TimeUtils.GetStableServerTime() || !SeasonTables.Of(config.id_bundle).IsComplete) return;
        ConnectDB.AutoAddDataRewardSSPOutDate();
        var data = DataManager.GetInstance();
        data.m_DataCurrency.IDSSP = config.id_ssp;
        var season = data.GetCurrentSeasonPass();
        if (data.Unfold(season) is { } known) season.Settled = known;
        (season.SSP_TIME_START, season.SSP_TIME_TO, season.ID_BUNDLE) = (config.time_from, config.time_to, config.id_bundle);
        // A season that was thought to be over, and isn't, is settled once more at its end.
        if (season.SSP_CLAIMED_OUTTIME.Length > 0) season.SSP_CLAIMED_OUTTIME = "";
        ConnectDB.LoadSeasonPass(config.id_bundle);
        Instance?.GameObject.Destroy();
    }
}
