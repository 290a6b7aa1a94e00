namespace Talmoria;

// What begins anew with a day, even when nobody opens it.
public sealed partial class UIMapHandle
{
    private const string PlayDay = PlayerPrefKey.TIME_PLAY;

    /// <summary>Counts the days on which the player came here.</summary>
    public void OnCheckTimePlay()
    {
        if (Moments.Left(StoredSettings.GetText(PlayDay), TimeSpan.FromDays(1)) > TimeSpan.Zero) return;
        StoredSettings.SetText(PlayDay, Moments.Now);
        DataManager.GetInstance().GetDataAchievement().AddScoreAchiment(AchievementId.Days, 1);
    }
}
