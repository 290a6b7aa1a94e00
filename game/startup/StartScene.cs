namespace Talmoria;

/// <summary>The scene that the game starts with.</summary>
public static class StartScene
{
    [Scene(0, "DownloadData")]
    private static void Build(Scene scene)
    {
        VersionFile.AdoptTables();
        Bundles.Load("start");
        ConnectDB.LoadCoutryLanguage();
        LanguageChoice.ChooseAtStart();
        SkeletonIRVExample.Ensure();
        APIServerManager.Ensure();
        var title = scene.Add("LoadingDownloadData");
        title.Stretch();
        var loading = ProcessLoading.Create(title);
        var version = title.Text(Services.Device.AppVersion, -90, 24, 160, 30, 18, "Plum", HorizontalAlign.Right);
        version.GameObject.Anchor = new Vector2(1, 0);
        scene.Add("DataController").Add<DataController>(data => data._loading = loading);
        scene.Add("ManagerHeart").Add<ManagerHeart>();
        scene.Add("Start").Add<EasyDownloaderExample>();
    }
}
