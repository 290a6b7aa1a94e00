/*
 * Describes the buttons of the season pass and the bonus pass, which are on while their time runs;
 * the Left that keeps them there also gives the days shown.
 */
namespace Talmoria;

// The passes.
public sealed partial class ButtonMap
{
    /// <summary>
    /// At the left edge a pass that is new to the player counts against MostOffers, just like an
    /// offer.
    /// </summary>
    public static MapButton SeasonPass() => new(MapEdge.Left, 10, "season_pass", static () => UIController.Instance?.InitSSP())
    {
        Title = "SeasonPass/Title",
        Level = GameSetting.LEVEL_UNLOCK_SSP,
        IsOn = static () => SeasonPassControl.Left > TimeSpan.Zero,
        Time = static () => TimeLeft.InDays(SeasonPassControl.Left),
        HasNews = static () => SeasonPassControl.isShownotice,
    };

    public static MapButton BonusPass() => new(MapEdge.Left, 20, "bonus_pass", static () => UIController.Instance?.InitBonusPass())
    {
        Title = "BonusPass/Title",
        Level = GameSetting.LEVEL_UNLOCK_BONUSPASS,
        IsOn = static () => BonusPassController.Left > TimeSpan.Zero,
        Time = static () => TimeLeft.InDays(BonusPassController.Left),
        HasNews = static () => BonusPassController.HasReward,
    };
}
