namespace Talmoria;

// The passes.
public sealed partial class ButtonMap
{
    public static MapButton SeasonPass() => new(MapEdge.Left, 10, "season_pass", static () => Open(static popups => popups.InitSSP()))
    {
        Level = GameSetting.LEVEL_UNLOCK_SSP,
        IsOn = static () => SeasonPassControl.Left > TimeSpan.Zero,
        Note = static () => TimeLeft.InDays(SeasonPassControl.Left),
        HasNews = static () => SeasonPassControl.isShownotice,
    };

    public static MapButton BonusPass() => new(MapEdge.Left, 20, "bonus_pass", static () => Open(static popups => popups.InitBonusPass()))
    {
        Level = GameSetting.LEVEL_UNLOCK_BONUSPASS,
        IsOn = static () => BonusPassController.Left > TimeSpan.Zero,
        Note = static () => TimeLeft.InDays(BonusPassController.Left),
        HasNews = static () => BonusPassController.HasReward,
    };

    private static void Open(Action<UIController> open)
    {
        if (UIController.Instance is not { } popups) return;
        UIMapHandle.isClickPopUp = true;
        open(popups);
    }
}
