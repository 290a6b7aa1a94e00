/*
 * Sends analytics events for the steps of a bundle download and for the loading of scenes. Each
 * method builds name and value pairs and passes them straight to MyFirebase.TrackEvent, so nothing
 * is kept between calls and no order of calls is enforced. The bundle events put their own pairs
 * first and then spread Place behind them.
 */
namespace Talmoria;

// Downloads, and the ways between scenes.
public static partial class MyFirebaseTracking
{
    /// <summary>
    /// Worked out anew at each use, so an event carries the level, restaurant and scene of the
    /// moment it is sent. The order matters: TrackFreezeDownload takes only the first two pairs and
    /// so leaves out sceneName.
    /// </summary>
    private static (string, object?)[] Place => [("level", GameSetting.Num_Levels), ("res_id", GameSetting.IDRestaurant), ("sceneName", Scenes.Current.Name)];

    public static void TrackClickDownload(string _location) => MyFirebase.TrackEvent("ClickDownload_Bundle", [("location", _location), .. Place]);

    public static void TrackDownloading(string _location) => MyFirebase.TrackEvent("Downloading_Bundle", [("location", _location), .. Place]);

    /// <summary>Notes that nothing arrives.</summary>
    public static void TrackFreezeDownload(string _location, string _detail) =>
        MyFirebase.TrackEvent("TreoDownload", [("location", _location), ("detail", _detail), .. Place[..2]]);

    public static void TrackDownloadFail(string _location, string _detail) =>
        MyFirebase.TrackEvent("DownloadFail_Bundle", [("location", _location), ("detail", _detail), .. Place]);

    public static void TrackCloseDownload(string _location, string _detail) => MyFirebase.TrackEvent("Close_Download", [("location", _location), ("detail", _detail), .. Place]);

    public static void TrackDownloadDone(string _location) => MyFirebase.TrackEvent("DownloadDone_Bundle", [("location", _location), .. Place]);

    /// <summary>Notes a start at which the terms are still to be accepted.</summary>
    public static void TrackDownloadScene_First() => MyFirebase.TrackEvent("TrackDownloadScene_First");

    public static void TrackDownloadScene() => MyFirebase.TrackEvent("TrackDownloadScene");

    public static void TrackDownloadScene_Done() => MyFirebase.TrackEvent("TrackDownloadScene_Done");

    public static void TrackLoadSceneStart(string sceneBefore, string sceneAfter) =>
        MyFirebase.TrackEvent("TrackLoadSceneStart", ("sceneBefore", sceneBefore), ("sceneAfter", sceneAfter));

    /// <summary>
    /// The loading time goes out just as the caller hands it over; no unit is set or converted
    /// here.
    /// </summary>
    public static void TrackLoadSceneDone(string sceneBefore, string sceneAfter, long timeLoading) =>
        MyFirebase.TrackEvent("TrackLoadSceneDone", ("sceneBefore", sceneBefore), ("sceneAfter", sceneAfter), ("timeLoading", timeLoading));
}
