namespace Talmoria;

// What begins anew with a day, even when nobody opens it.
public sealed partial class UIMapHandle
{
    private const string PlayDay = PlayerPrefKey.TIME_PLAY;

    /// <summary>Counts the days on which the player came here.</summary>
    public void OnCheckTimePlay()
    {
        var stored = StoredSettings.GetText(PlayDay);
        if (stored.Length > 0 && (!GameSetting.TryParseExactFormat(stored, out var start) || Clock.Now - start < TimeSpan.FromDays(1))) return;
        StoredSettings.SetText(PlayDay, GameSetting.ConvertTimeToString(Clock.Now));
        DataManager.GetInstance().GetDataAchievement().AddScoreAchiment(AchievementId.Days, 1);
    }
}
