namespace Talmoria;

public sealed partial class SeasonPassControl
{
    /// <summary>A reward of the season waits to be taken.</summary>
    public static bool isShownotice { get; set; }

    /// <summary>Looks for rewards that the player has reached and not taken.</summary>
    public static void LoadStatusRewardSSP()
    {
        var season = DataManager.GetInstance().GetCurrentSeasonPass();
        var reached = PointSeasonPass.GetCurrentLevel();
        if (Waits("SSP_CLAIM_FREE_") || season.SSP_PURCHASE == "OK" && Waits("SSP_CLAIM_BUY_")) isShownotice = true;

        bool Waits(string mark) => Enumerable.Range(0, reached + 1).Any(tier => season.GetString(mark + tier).Length == 0);
    }

    [OnGameStart(OfPlayer = true)]
    private static void ResetNotice() => isShownotice = false;
}
