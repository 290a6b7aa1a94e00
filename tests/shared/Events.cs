using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Lets events run as if a server had begun them yesterday.</summary>
public static class Events
{
    public static void BeginSeason() => SeasonPassControl.Begin(new SeasonPassConfig { id_ssp = 1, id_bundle = 1, time_from = In(-1), time_to = In(29) });

    /// <summary>With the game's own tiers, if no others are given.</summary>
    public static void BeginBonusPass(string? tiers = null) => BonusPassController.Begin(new DataEventBonusPass
    {
        id = 1,
        id_bonus_pass = 1,
        levelX3 = 15,
        time_from = In(-1),
        time_to = In(11),
        data_pass = tiers ?? ConnectDB.LoadFileJson("BonusPass"),
    });

    /// <summary>A moment so many days from now, as servers write it.</summary>
    public static string In(double days) => GameSetting.ConvertTimeToString(TimeUtils.GetStableServerTime().AddDays(days));
}
