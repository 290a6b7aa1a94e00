namespace Talmoria;

// The lucky wheel.
public static partial class MyFirebaseTracking
{
    /// <summary>Notes what the wheel has drawn.</summary>
    public static void TrackRewardSpinWhell(string Key, int LevelStart, int LevelEnd, int IDMap, bool is_tester) => Services.Analytics.Send($"SpinWheel_{Key}",
        ("SpinWheel_", Key),
        ("LevelStart", LevelStart),
        ("LevelEnd", LevelEnd),
        ("Map", IDMap),
        ("is_tester", is_tester));

    /// <summary>Notes that a video has brought spins.</summary>
    public static void TrackAdsSpinWheel() => Services.Analytics.Send("Watch_ads_spinwheel");
}
