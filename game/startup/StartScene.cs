namespace Talmoria;

/// <summary>The scene that the game starts with.</summary>
public static class StartScene
{
    [Scene(0, "DownloadData")]
    private static void Build(Scene scene)
    {
        AddArea(scene, "wall", "#ffd9a0", 0);
        AddArea(scene, "floor", "#b5653c", 540);
    }

    private static void AddArea(Scene scene, string name, string color, float fromTop)
    {
        var area = scene.Add(name);
        area.Stretch();
        area.SizeDelta = new Vector2(0, -fromTop);
        area.AnchoredPosition = new Vector2(0, -fromTop / 2);
        area.Add<Image>(image => image.Color = Color.Parse(color));
    }
}
