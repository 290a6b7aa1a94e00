namespace Talmoria;

public sealed partial class GameController
{
    private const string RememberedSeasonItem = "CurentItemSpecial";

    /// <summary>Begins a new day when the player was last here on an earlier one. A clock that was set back changes nothing.</summary>
    public void CheckLastTimeLogin()
    {
        var now = Clock.Now;
        var isKnown = GameSetting.TryParseExactFormat(StoredSettings.GetText(PlayerPrefKey.LAST_TIME_LOGIN), out var last);
        if (isKnown && last.Date >= now.Date) return;
        StoredSettings.SetText(PlayerPrefKey.LAST_TIME_LOGIN, GameSetting.ConvertTimeToString(now));
        if (isKnown) GameSetting.ResetVariableNewDay();
    }
}
