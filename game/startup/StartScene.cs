namespace Talmoria;

/// <summary>The scene that the game starts with.</summary>
public static class StartScene
{
    [Scene(0, "DownloadData")]
    private static void Build(Scene scene)
    {
        Bundles.Load("start");
        ConnectDB.LoadCoutryLanguage();
        LanguageChoice.ChooseAtStart();
        var title = scene.Add("Title");
        title.Add<Image>(image => image.PictureName = "feature/title/loading").SetNativeSize();
        title.LocalScale = new Vector2(Math.Max(1, Screen.Size.X / title.Size.X));
        title.Add<TitleShow>();
        scene.Add("ManagerHeart").Add<ManagerHeart>();
        GameController.Ensure();
    }
}
