/*
 * Builds the scene of a world map step by step, with frames in between so that no single frame
 * carries all the work. Both scene entries run the same Build, which loads the bundles, creates
 * the managers, lets MapBuilder lay out the land, and then adds bars, popups and tutorial.
 * LoadingOut is added last, when everything else is in place.
 */
namespace Talmoria;

/// <summary>The scenes with the maps of the worlds.</summary>
public static class MapScene
{
    [Scene(1, "SceneMap1")]
    private static IEnumerator<Wait> BuildFirst(Scene scene) => Build(scene, 1);

    [Scene(2, "SceneMap2")]
    private static IEnumerator<Wait> BuildSecond(Scene scene) => Build(scene, 2);

    // The map is built while the player is still in another world; its own becomes the current one when it opens.
    private static IEnumerator<Wait> Build(Scene scene, int world)
    {
        scene.Add("World").Add<WorldEntrance>(entrance => entrance.World = world);
        foreach (var bundle in new[] { "common", "characters", "map" })
        {
            Bundles.Load(bundle);
            yield return Wait.Frame;
        }
        GameSetting.LoadBundleMap(world);
        yield return Wait.Frame;
        GameController.Ensure();
        yield return Wait.Frame;
        var canvas = scene.Add("Canvas");
        canvas.Stretch();
        var levels = canvas.Add<ManageLevel>();
        canvas.Add<ManageLevelExtras>();
        var land = MapBuilder.Build(canvas, world, levels, canvas.Add<ObjectMap>());
        // Each step of the land gets a frame of its own; what the inner routine yields is dropped,
        // so a longer wait in there would have no effect.
        do yield return Wait.Frame;
        while (land.MoveNext());
        Templates.Create(ButtonMap.Path, canvas)?.SetActive(true);
        yield return Wait.Frame;
        Templates.Create<TopBarMap>(canvas).GameObject.SetActive(true);
        yield return Wait.Frame;
        var popups = UIController.AddTo(canvas, STATUSGAME.SceneMap);
        popups._objLevelScreen = Templates.Create<LevelScreen>(popups._parent);
        yield return Wait.Frame;
        var overlay = TutorialManage.AddTo(canvas);
        canvas.Add<UIMapHandle>(map => map.ObjectTut = overlay.GameObject);
        canvas.Add<UserDataLogin>();
        canvas.Add<LoadingOut>();
    }
}
