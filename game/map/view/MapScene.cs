namespace Talmoria;

/// <summary>The scenes with the maps of the worlds.</summary>
public static class MapScene
{
    [Scene(1, "SceneMap1")]
    private static void BuildFirst(Scene scene) => Build(scene, 1);

    [Scene(2, "SceneMap2")]
    private static void BuildSecond(Scene scene) => Build(scene, 2);

    // The map is built while the player is still in another world, so that world stays the current one until this map opens.
    private static void Build(Scene scene, int world)
    {
        var present = GameSetting.IDWorldMap;
        GameSetting.IDWorldMap = world;
        scene.Add("World").Add<WorldEntrance>(entrance => entrance.World = world);
        Fill(scene, world);
        GameSetting.IDWorldMap = present;
    }

    private static void Fill(Scene scene, int world)
    {
        Bundles.Load("common");
        Bundles.Load("characters");
        Bundles.Load("map");
        GameSetting.LoadBundleMap(world);
        GameController.Ensure();
        var canvas = scene.Add("Canvas");
        canvas.Stretch();
        var levels = canvas.Add<ManageLevel>();
        canvas.Add<ManageLevelExtras>();
        canvas.Add<ObjectMap>(objects => MapBuilder.Build(canvas, world, levels, objects));
        Templates.Create("Map/Buttons", canvas)?.SetActive(true);
        Templates.Create("Map/TopBar", canvas)?.SetActive(true);
        var block = new GameObject("Block", canvas);
        block.Add<Blocker>();
        block.SetActive(false);
        var popups = UIController.AddTo(canvas, STATUSGAME.SceneMap);
        popups._objLevelScreen = Templates.Create("Map/LevelScreen", popups._parent)?.Get<LevelScreen>();
        var overlay = TutorialManage.AddTo(canvas);
        canvas.Add<UIMapHandle>(map =>
        {
            map.imgOvelay = block;
            map.ObjectTut = overlay.GameObject;
        });
        canvas.Add<UserDataLogin>();
        canvas.Add<LoadingOut>();
    }
}
