namespace Talmoria;

/// <summary>Something that is free for a video: so many times a day, with a pause between two.</summary>
/// <param name="row">Its row among the things that are free for a video.</param>
/// <param name="watchedToday">The setting that counts the videos of today.</param>
/// <param name="lastWatched">The setting that holds when the last one was watched; none when there is no pause.</param>
public sealed class VideoOffer(int row, string watchedToday, string? lastWatched = null)
{
    private static readonly TableFreeBoostAds Nothing = new();

    /// <summary>What it brings and how often.</summary>
    public TableFreeBoostAds Terms => ConnectDB.FreeForVideo(row) ?? Nothing;

    /// <summary>The time between two videos.</summary>
    public Func<TableFreeBoostAds, TimeSpan> Pause { private get; init; } = static terms => TimeSpan.FromSeconds(terms.Time);

    /// <summary>How many videos are left today.</summary>
    public int Left => Math.Max(0, Terms.Quantity - StoredSettings.GetInt(watchedToday));

    /// <summary>Whether the player may watch one now.</summary>
    public bool IsOpen => Left > 0 && !IsResting && AllAdsController.IsRewardedReady;

    private bool IsResting => lastWatched != null && Moments.Left(StoredSettings.GetText(lastWatched), Pause(Terms)) > TimeSpan.Zero;

    /// <summary>Shows a video. Either it was earned, or it was missed: closed too early, refused, or without a network, which is said.</summary>
    public static void Watch(string place, string location, Action earned, Action? missed = null)
    {
        if (!UIController.RequireInternet())
        {
            missed?.Invoke();
            return;
        }
        var isShown = AllAdsController.ShowRewardedVideo(isEarned =>
        {
            if (!isEarned)
            {
                missed?.Invoke();
                return;
            }
            earned();
            ByteBrewTracking.TrackAdsRewardComplete(null, location);
        }, place, location);
        if (!isShown) missed?.Invoke();
    }

    /// <summary>Lets a watched video count for the tasks of the day.</summary>
    public static void CountForTasks()
    {
        GameSetting.AddScoreDailyTask(DailyTaskId.Videos, 1);
        GameSetting.AddScoreDailyTask(DailyTaskId.MoreVideos, 1);
        MyFirebaseTracking.CoundAds();
    }

    /// <summary>Uses up one of today's.</summary>
    public void Use()
    {
        StoredSettings.SetInt(watchedToday, StoredSettings.GetInt(watchedToday) + 1);
        if (lastWatched != null) StoredSettings.SetText(lastWatched, Moments.Now);
    }
}
