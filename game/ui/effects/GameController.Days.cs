namespace Talmoria;

public sealed partial class GameController
{
    private const string RememberedSeasonItem = "CurentItemSpecial";

    /// <summary>Begins a new day when the player was last here on an earlier one. A clock that was set back changes nothing.</summary>
    public void CheckLastTimeLogin()
    {
        var last = StoredSettings.GetText(PlayerPrefKey.LAST_TIME_LOGIN);
        var isKnown = Moments.Read(last) != null;
        if (Moments.IsToday(last)) return;
        StoredSettings.SetText(PlayerPrefKey.LAST_TIME_LOGIN, Moments.Now);
        if (isKnown) GameSetting.ResetVariableNewDay();
    }
}
