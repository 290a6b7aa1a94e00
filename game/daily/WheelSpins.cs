namespace Talmoria;

/// <summary>The spins that a player has today: some are free, then videos bring more with a pause between them, and gems buy any number.</summary>
internal static class WheelSpins
{
    /// <summary>How the next spin is paid for.</summary>
    public static SpinPrice Next
    {
        get
        {
            if (FreeLeft > 0) return SpinPrice.Free;
            if (!GameConstan.HasInternet()) return SpinPrice.Gems;
            if (OfVideo > 0) return SpinPrice.OfVideo;
            return HasVideo && Pause <= TimeSpan.Zero ? SpinPrice.Video : SpinPrice.Gems;
        }
    }

    /// <summary>Whether free spins wait, also before the wheel's terms are known.</summary>
    public static bool IsFresh => !StoredSettings.Has(PlayerPrefKey.FREE_SPIN_DAILY);

    public static int FreeLeft => IsFresh ? Math.Max(0, Common.maxFreeSpin - StoredSettings.GetInt(PlayerPrefKey.FREE_SPIN)) : 0;

    /// <summary>What is left of the spins that the last video has brought; another day they are gone.</summary>
    public static int OfVideo => Videos > VideosUsedUp ? StoredSettings.GetInt(PlayerPrefKey.ADS_SPIN_QUANTITY) : 0;

    /// <summary>How many videos can still bring spins today.</summary>
    public static int VideosLeft => Math.Max(0, Common.adsSpin - Videos);

    /// <summary>After the present pause a video brings the next spin, and not the next day.</summary>
    public static bool IsVideoNext => HasVideo && Pause < UntilMidnight;

    /// <summary>The time until there is a spin without gems again.</summary>
    public static TimeSpan UntilNext => IsVideoNext ? Pause : UntilMidnight;

    private static TimeSpan UntilMidnight => Clock.Now.Date.AddDays(1) - Clock.Now;

    private static int Videos => StoredSettings.GetInt(PlayerPrefKey.ADS_SPIN);

    // The number of today's videos when their spins were used up.
    private static int VideosUsedUp => StoredSettings.GetInt(PlayerPrefKey.FREE_SPIN_ADS);

    private static bool HasVideo => Videos <= VideosUsedUp && VideosUsedUp < Common.adsSpin;

    private static TimeSpan Pause => Moments.Left(StoredSettings.GetText(PlayerPrefKey.TIME_SPIN_WATCH_ADS), TimeSpan.FromMinutes(Common.SpinWheelTime));

    public static void UseFree()
    {
        var used = StoredSettings.GetInt(PlayerPrefKey.FREE_SPIN) + 1;
        StoredSettings.SetInt(PlayerPrefKey.FREE_SPIN, used);
        if (used >= Common.maxFreeSpin) StoredSettings.SetText(PlayerPrefKey.FREE_SPIN_DAILY, "Ok");
    }

    public static void AddVideo()
    {
        StoredSettings.SetInt(PlayerPrefKey.ADS_SPIN_QUANTITY, Common.QuantitySpinAfterWatchAds);
        StoredSettings.SetInt(PlayerPrefKey.ADS_SPIN, Videos + 1);
    }

    /// <summary>Uses a spin of the last video; after the last one there is a pause.</summary>
    public static void UseOfVideo()
    {
        var left = OfVideo - 1;
        StoredSettings.SetInt(PlayerPrefKey.ADS_SPIN_QUANTITY, left);
        if (left > 0) return;
        StoredSettings.SetInt(PlayerPrefKey.FREE_SPIN_ADS, Videos);
        StoredSettings.SetText(PlayerPrefKey.TIME_SPIN_WATCH_ADS, Moments.Now);
    }
}
