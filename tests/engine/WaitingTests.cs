namespace Talmoria.Engine.Tests;

public sealed class WaitingTests : IDisposable
{
    private sealed class Worker : Component;

    private readonly HeadlessGame game = new();
    private readonly Worker worker;

    public WaitingTests() => worker = Scenes.Current.Add("worker").Add<Worker>();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("frame", 1, 1)]
    [InlineData("seconds 0", 1, 1)]
    [InlineData("seconds 0.1", 1, 6)]
    [InlineData("seconds 0.1", 0.5f, 12)]
    [InlineData("real 0.1", 0.5f, 6)]
    [InlineData("until it holds", 1, 1)]
    [InlineData("another routine", 1, 3)]
    public void A_routine_goes_on_after_its_wait(string wait, float timeScale, int frames)
    {
        game.Step();
        Clock.Scale = timeScale;
        var isOver = false;
        var routine = worker.StartRoutine(Routine());
        for (var frame = 0; frame < frames; frame++)
        {
            Assert.False(isOver, $"after {frame} frames");
            game.Step();
        }
        if (!isOver && wait.Contains("0.1")) game.Step();
        Assert.True(isOver);
        Assert.False(routine.IsRunning);

        IEnumerator<Wait> Routine()
        {
            yield return wait switch
            {
                "frame" => Wait.Frame,
                "seconds 0" => Wait.Seconds(0),
                "seconds 0.1" => Wait.Seconds(0.1f),
                "real 0.1" => Wait.Real(0.1f),
                "until it holds" => Wait.Until(static () => true),
                _ => Wait.For(worker.StartRoutine(Frames(2))),
            };
            isOver = true;
        }
    }

    [Theory]
    [InlineData("hidden", false)]
    [InlineData("hidden for a moment", false)]
    [InlineData("disabled", true)]
    [InlineData("destroyed", false)]
    [InlineData("component destroyed", false)]
    [InlineData("stopped", false)]
    public void Routines_end_with_their_object_being_hidden(string what, bool goesOn)
    {
        var steps = 0;
        var routine = worker.StartRoutine(Count());
        switch (what)
        {
            case "hidden": worker.GameObject.SetActive(false); break;
            case "hidden for a moment":
                worker.GameObject.SetActive(false);
                worker.GameObject.SetActive(true);
                break;
            case "disabled": worker.Enabled = false; break;
            case "destroyed": worker.GameObject.Destroy(); break;
            case "component destroyed": worker.Destroy(); break;
            case "stopped": routine.Stop(); break;
        }
        game.Step(3);
        Assert.Equal((goesOn, goesOn ? 4 : 1), (routine.IsRunning, steps));

        IEnumerator<Wait> Count()
        {
            while (true)
            {
                steps++;
                yield return Wait.Frame;
            }
        }
    }

    [Fact]
    public void Timers_keep_their_phase_go_on_while_hidden_and_catch_up()
    {
        var calls = 0;
        void Call() => calls++;
        worker.Repeat(Call, 0, 0.1f);
        Assert.Equal(0, calls);
        game.Step();
        Assert.Equal(1, calls);

        worker.GameObject.SetActive(false);
        worker.Enabled = false;
        game.Run(9.95);
        Assert.Equal(100, calls);
        Clock.Scale = 0;
        game.Run(1);
        Assert.Equal(100, calls);
        Clock.Scale = 1;
        game.Time.Advance(0.29);
        game.Step();
        Assert.Equal(103, calls);

        worker.Cancel(Call);
        worker.Delay(Call, 0.5f);
        Assert.True(worker.IsPending(Call));
        game.Run(0.6);
        Assert.Equal((104, false), (calls, worker.IsPending(Call)));
        worker.Repeat(Call, 0, 0.1f);
        worker.GameObject.Destroy();
        game.Run(1);
        Assert.Equal(104, calls);
    }

    [Fact]
    public void A_long_frame_counts_for_a_third_of_a_second_and_a_halted_one_for_nothing()
    {
        game.Time.Advance(100);
        game.Step();
        Assert.Equal(1 / 3.0, Clock.Time, 3);
        GameLoop.HaltedBy = new GameObject("Card");
        game.Run(10);
        GameLoop.HaltedBy = null;
        game.Step();
        Assert.Equal(1 / 3.0 + 1 / 60.0, Clock.UnscaledTime, 3);
        Assert.Equal(110, Clock.RealTime, 0);
    }

    private static IEnumerator<Wait> Frames(int count)
    {
        for (var i = 0; i < count; i++) yield return Wait.Frame;
    }
}
