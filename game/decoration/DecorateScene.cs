namespace Talmoria;

/// <summary>The scenes with the decoration areas.</summary>
public static class DecorateScene
{
    private const int FirstScene = 3;
    private const int SecondScene = 5;

    /// <summary>The number of an area's scene; 0 when there is none.</summary>
    public static int Of(int area) => area switch { 1 => FirstScene, 2 => SecondScene, _ => 0 };

    [Scene(FirstScene, "SceneDecorate1")]
    private static IEnumerator<Wait> BuildFirst(Scene scene) => Build(scene, 1);

    [Scene(SecondScene, "SceneDecorate2")]
    private static IEnumerator<Wait> BuildSecond(Scene scene) => Build(scene, 2);

    private static IEnumerator<Wait> Build(Scene scene, int area)
    {
        GameController.Ensure();
        var canvas = scene.Add("Canvas");
        canvas.Stretch();
        yield return Wait.Frame;
        BuildArea(canvas, area);
        yield return Wait.Frame;
        Templates.Create(ButtonMap.DecorationPath, canvas)?.SetActive(true);
        yield return Wait.Frame;
        Templates.Create<TopBarMap>(canvas).GameObject.SetActive(true);
        yield return Wait.Frame;
        UIController.AddTo(canvas, STATUSGAME.SceneDecorate);
        var overlay = TutorialManage.AddTo(canvas);
        canvas.Add<UIMapHandle>(map => map.ObjectTut = overlay.GameObject);
        canvas.Add<LoadingOut>();
    }

    /// <summary>Puts an area as it is saved into a canvas.</summary>
    public static void BuildArea(GameObject canvas, int area)
    {
        foreach (var bundle in new[] { "common", "characters", "map", "deco" }) Bundles.Load(bundle);
        GameSetting.LoadBundleDecorate(area);
        var land = DecorateLand.Of(area);
        var camera = new GameObject("Main Camera", canvas) { Size = new Vector2(land.width, land.height) };
        camera.Add<PichZoom>();
        camera.Add<Camera2D>(bounds => bounds.Area = camera);
        camera.Add<PressArea>();
        var scenery = camera.Add<DecorateScenery>();
        foreach (var ground in land.ground) scenery.AddGround(camera, ground);
        var standing = new List<(int Order, GameObject Thing)>();
        var objects = land.objects.ConvertAll(data => itemDecorate.Create(camera, area, data, data.before.ConvertAll(PlaceOvergrown)));
        foreach (var (item, data) in objects.Zip(land.objects)) standing.Add((data.order, item.GameObject));
        foreach (var phase in land.phases) scenery.AddPhase(phase, Place);
        foreach (var (_, thing) in standing.OrderBy(static thing => thing.Order)) thing.Index = camera.Children.Count;
        var fake = new GameObject("Fake", camera) { Size = camera.Size };
        fake.Add<PressArea>();
        camera.Add<DecorateController>(controller => controller.Take(area, objects, scenery, fake));

        GameObject PlaceOvergrown(DecorateThing thing)
        {
            var placed = Place(thing);
            placed.Add<OvergrownPlot>();
            return placed;
        }

        GameObject Place(DecorateThing thing)
        {
            var placed = thing.Create(camera);
            standing.Add((thing.order, placed));
            return placed;
        }
    }
}
