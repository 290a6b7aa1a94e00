namespace Talmoria;

// How far players come.
public static partial class MyFirebaseTracking
{
    /// <summary>Notes that the first level of a restaurant begins.</summary>
    public static void TrackStartRes(int idRes) => Services.Analytics.Send($"StartRes{idRes}", ("level", GameSetting.Num_Levels));

    /// <summary>Notes that all keys of a restaurant were found.</summary>
    public static void TrackCompleteRes(int idRes, bool isTester)
    {
        StoredSettings.SetInt($"Finish_Res{idRes}", 1);
        Services.Analytics.Send($"Complete_Res{idRes}", ("is_tester", isTester));
    }

    /// <summary>Notes that all keys of a group of levels were found.</summary>
    public static void TrackGetFullKeyGroup(int idRes, int first, int last, bool isTester) => Services.Analytics.Send($"Complete_Rest{idRes}_Lv{first}_lv{last}", ("is_tester", isTester));
}
