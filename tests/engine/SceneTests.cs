namespace Talmoria.Engine.Tests;

public sealed class SceneTests : IDisposable
{
    private static readonly List<string> Steps = [];

    private readonly HeadlessGame game = new();

    public SceneTests() => Steps.Clear();

    public void Dispose() => game.Dispose();

    [Scene(1001, "old")]
    [Scene(1002, "new")]
    private static void Build(Scene scene) => scene.Add(scene.Name).Add<StepRecorder>(static recorder => recorder.Steps = Steps);

    [Scene(1004, "in parts")]
    private static IEnumerator<Wait> BuildInParts(Scene scene)
    {
        scene.Add("first");
        yield return Wait.Frame;
        scene.Add("second").Add<StepRecorder>(static recorder => recorder.Steps = Steps);
        yield return Wait.Frame;
        scene.Add("third");
    }

    [Scene(1003, "broken")]
    private static void BuildBroken(Scene scene)
    {
        scene.Add("made");
        throw new InvalidOperationException("no flour");
    }

    [Fact]
    public void A_scene_that_is_built_in_parts_wakes_as_a_whole()
    {
        game.Load("in parts");
        Assert.Equal(["first", "second", "third"], Scenes.Current.Roots.Select(static root => root.Name));
        Assert.Equal(["second wake", "second enable"], Steps);
    }

    [Fact]
    public void The_old_scene_ends_before_the_new_one_wakes_and_only_when_it_may()
    {
        game.Load(1001);
        var old = Scenes.Current.Roots[0];
        var kept = Scenes.Current.Add("kept");
        Scenes.Keep(kept);
        game.Step();
        Steps.Clear();

        var load = Scenes.Load("new")!;
        load.AllowActivation = false;
        load.Completed = () => Steps.Add("completed");
        game.Run(1);
        Assert.Equal((0.9f, false, "old"), (load.Progress, load.IsDone, Scenes.Current.Name));
        Assert.Empty(Steps);

        load.AllowActivation = true;
        game.Step(2);
        Assert.Equal(["old disable", "old destroy", "new wake", "new enable", "completed", "new start"], Steps);
        Assert.Equal((1f, true, 1002, "new"), (load.Progress, load.IsDone, Scenes.Current.Index, Scenes.Current.Name));
        Assert.Equal((false, true, kept), (Alive(old), kept.ActiveInHierarchy, Scenes.Find("kept")));
    }

    [Fact]
    public void What_is_made_while_a_scene_ends_goes_with_it()
    {
        game.Load(1001);
        GameObject? late = null;
        Scenes.Current.Roots[0].Get<StepRecorder>()!.During["disable"] = () => late = Scenes.Current.Add("late");
        game.Load(1002);
        Assert.False(late!.ActiveInHierarchy);
    }

    [Fact]
    public void A_scene_that_fails_to_build_appears_as_far_as_it_came()
    {
        game.FailsOnErrors = false;
        game.Load("broken");
        Assert.NotNull(Scenes.Find("made"));
        Assert.Null(Scenes.Load("unknown"));
        Assert.Equal(2, game.LogLines.Count);
    }
}
