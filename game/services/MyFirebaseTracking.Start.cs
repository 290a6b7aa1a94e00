namespace Talmoria;

// The way from the title to the first scene.
public static partial class MyFirebaseTracking
{
    /// <summary>Notes a start at which the terms are still to be accepted.</summary>
    public static void TrackDownloadScene_First() => Services.Analytics.Send("TrackDownloadScene_First");

    public static void TrackDownloadScene() => Services.Analytics.Send("TrackDownloadScene");

    public static void TrackDownloadScene_Done() => Services.Analytics.Send("TrackDownloadScene_Done");

    public static void TrackLoadSceneStart(string sceneBefore, string sceneAfter) => Services.Analytics.Send("TrackLoadSceneStart", ("sceneBefore", sceneBefore), ("sceneAfter", sceneAfter));
}
