namespace Talmoria.Engine.Tests;

public sealed class LifeCycleTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly List<string> steps = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void Steps_run_inside_the_call_that_activates_and_start_before_the_first_frame()
    {
        var parent = Make("parent");
        var child = Make("child", parent);
        child.SetActive(false);
        AssertSteps();

        Scenes.Current.Add(parent);
        AssertSteps("parent wake", "parent enable");
        game.Step();
        AssertSteps("parent start");
        child.SetActive(true);
        AssertSteps("child wake", "child enable");
        child.SetActive(false);
        game.Step();
        AssertSteps("child disable");
        parent.SetActive(false);
        child.SetActive(true);
        parent.SetActive(true);
        AssertSteps("parent disable", "parent enable", "child enable");
        game.Step(2);
        AssertSteps("child start");

        GameLoop.Pause(true);
        GameLoop.Pause(true);
        GameLoop.Pause(false);
        AssertSteps("parent pause", "child pause", "parent resume", "child resume");

        var component = child.Get<StepRecorder>();
        parent.Destroy();
        Assert.False(Alive(parent) || Alive(child) || Alive(component));
        AssertSteps("parent disable", "child disable");
        game.Step(2);
        AssertSteps("parent destroy", "child destroy");
    }

    [Theory]
    [InlineData("child")]
    [InlineData("parent")]
    public void What_a_step_shows_is_disabled_when_the_same_step_hides_something_above_it(string hidden)
    {
        var parent = Make("parent");
        var child = Make("child", parent);
        var below = Make("below", child);
        below.SetActive(false);
        parent.Get<StepRecorder>()!.During["enable"] = () =>
        {
            below.SetActive(true);
            (hidden == "child" ? child : parent).SetActive(false);
        };
        Scenes.Current.Add(parent);
        Assert.False(below.Get<StepRecorder>()!.IsRunning);
    }

    [Fact]
    public void A_step_sees_everything_below_as_it_will_be()
    {
        var parent = Make("parent");
        Make("child", parent);
        Make("hidden", parent).SetActive(false);
        var seen = "";
        parent.Get<StepRecorder>()!.During["enable"] = Look;
        parent.Get<StepRecorder>()!.During["disable"] = Look;
        Scenes.Current.Add(parent);
        parent.SetActive(false);
        Assert.Equal("child; none; ", seen);

        void Look() => seen += (parent.Children.FirstOrDefault(static below => below.ActiveInHierarchy)?.Name ?? "none") + "; ";
    }

    [Theory]
    [InlineData("wake", "hide", "a wake, b wake, b enable, b start")]
    [InlineData("enable", "hide", "a wake, a enable, a disable, b wake, b enable, b start")]
    [InlineData("enable", "flicker", "a wake, a enable, a disable, a enable, a child wake, a child enable, b wake, b enable, a start, a child start, b start")]
    [InlineData("start", "hide", "a wake, a enable, a child wake, a child enable, b wake, b enable, a start, a disable, a child disable, b start")]
    [InlineData("frame", "hide", "a wake, a enable, a child wake, a child enable, b wake, b enable, a start, a child start, b start, a disable, a child disable")]
    [InlineData("wake", "destroy", "a wake, b wake, b enable, b start, a destroy")]
    [InlineData("enable", "destroy", "a wake, a enable, a disable, b wake, b enable, b start, a destroy")]
    [InlineData("late", "destroy", "a wake, a enable, a child wake, a child enable, b wake, b enable, a start, a child start, b start, a disable, a child disable, a destroy, a child destroy")]
    [InlineData("enable", "destroy component", "a wake, a enable, a disable, a child wake, a child enable, b wake, b enable, a child start, b start, a destroy")]
    [InlineData("enable", "move to the end", "a wake, a enable, a child wake, a child enable, b wake, b enable, a start, a child start, b start")]
    public void An_object_may_change_itself_in_any_of_its_steps(string during, string what, string expected)
    {
        var root = new GameObject("root");
        var a = Make("a", root);
        Make("a child", a);
        Make("b", root);
        var component = a.Get<StepRecorder>()!;
        component.During[during] = what switch
        {
            "hide" => () => a.SetActive(false),
            "flicker" => Flicker,
            "destroy" => a.Destroy,
            "destroy component" => component.Destroy,
            _ => () => a.Index = 1,
        };
        Scenes.Current.Add(root);
        game.Step(2);
        AssertSteps(expected.Split(", "));

        void Flicker()
        {
            a.SetActive(false);
            a.SetActive(true);
        }
    }

    [Fact]
    public void Nothing_is_seen_of_a_component_before_its_fields_are_set()
    {
        var box = Scenes.Current.Add("box");
        box.Add<StepRecorder>(recorder =>
        {
            recorder.Enabled = false;
            recorder.Steps = steps;
        });
        AssertSteps("box wake");
        box.Get<StepRecorder>()!.Enabled = true;
        AssertSteps("box enable");
    }

    [Fact]
    public void A_frame_runs_its_parts_in_their_order()
    {
        var box = Make("box");
        Scenes.Current.Add(box);
        var recorder = box.Get<StepRecorder>()!;
        box.TweenFloat(0, 1, 1, _ => steps.Add("tweens"));
        BackKey.Push(recorder, () => steps.Add("input"));
        game.Step(2);
        steps.Clear();

        Keys.Press(Key.Escape);
        recorder.During["frame"] = () => steps.Add("frame");
        recorder.During["late"] = () =>
        {
            steps.Add("late");
            Make("third", box).Get<StepRecorder>()!.During["start"] = box.Destroy;
        };
        recorder.Delay(() =>
        {
            steps.Add("timer");
            Make("second", box);
        }, 0);
        recorder.StartRoutine(Routine());
        GameLoop.Post(() => steps.Add("posted"));
        Make("first", box);
        steps.Clear();
        game.Step();
        AssertSteps(
            "posted", "input", "first start", "frame", "timer", "second wake", "second enable", "routine", "second start", "tweens", "late", "third wake", "third enable", "routine end", "third start",
            "box disable", "third disable", "second disable", "first disable", "box destroy", "third destroy", "second destroy", "first destroy");

        IEnumerator<Wait> Routine()
        {
            yield return Wait.Frame;
            steps.Add("routine");
            yield return Wait.FrameEnd;
            steps.Add("routine end");
        }
    }

    [Fact]
    public void A_fault_in_one_component_is_logged_and_stops_nothing_else()
    {
        game.FailsOnErrors = false;
        var box = Make("box");
        box.Get<StepRecorder>()!.During["frame"] = () => throw new InvalidOperationException("dough");
        Make("child", box).Get<StepRecorder>()!.During["frame"] = () => steps.Add("child frame");
        Scenes.Current.Add(box);
        game.Step();
        Assert.Equal("child frame", steps[^1]);
        Assert.Contains("Frame of StepRecorder on \"box\": System.InvalidOperationException: dough", Assert.Single(game.LogLines));
    }

    private GameObject Make(string name, GameObject? parent = null)
    {
        var made = new GameObject(name, parent);
        made.Add<StepRecorder>(recorder => recorder.Steps = steps);
        return made;
    }

    private void AssertSteps(params string[] expected)
    {
        Assert.Equal(expected, steps);
        steps.Clear();
    }
}
