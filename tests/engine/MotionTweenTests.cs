namespace Talmoria.Engine.Tests;

public sealed class MotionTweenTests : MotionFixture
{
    private const float Quarter = 0.25f;

    private readonly List<string> log = [];

    public static TheoryData<string, Func<GameObject, Tween>, Func<GameObject, float>, float[]> Ways => new()
    {
        { "place", static t => t.TweenPosition(new Vector2(100, 0), 1), static t => t.Position.X, [25, 50, 75, 100, 100] },
        { "one axis leaves the other", static t => t.TweenLocalX(100, 1), static t => t.LocalPosition.Y, [20, 20, 20, 20, 20] },
        { "scale", static t => t.TweenScale(3, 1), static t => t.LocalScale.Y, [1.5f, 2, 2.5f, 3, 3] },
        { "no time", static t => t.TweenScaleY(3, 0), static t => t.LocalScale.Y, [3, 3, 3, 3, 3] },
        { "delay", static t => t.TweenScale(3, 0.5f).Delay(0.5f), static t => t.LocalScale.X, [1, 1, 2, 3, 3] },
        { "speed", static t => t.TweenLocalX(100, 99).AtSpeed(200), static t => t.LocalPosition.X, [50, 100, 100, 100, 100] },
        { "shortest turn", static t => t.TweenRotation(350, 1), static t => t.LocalRotation, [370 - 5, 360, 355, 350, 350] },
        { "full rounds", static t => t.TweenRounds(-720, 1), static t => t.LocalRotation, [-172.5f, -355, -537.5f, -720, -720] },
        { "jumps", static t => t.TweenLocalJump(new Vector2(100, 20), 40, 1, 2), static t => t.LocalPosition.Y, [60, 20, 60, 20, 20] },
        { "straight path", static t => t.TweenLocalPath([new(100, 20), new(100, 120)], 1, false), static t => t.LocalPosition.Y, [20, 20, 70, 120, 120] },
        { "curve through its points", static t => t.TweenLocalPath([new(50, 80), new(100, 20)], 1), static t => t.LocalPosition.Y, [53.18f, 80, 53.18f, 20, 20] },
        { "twice", static t => t.TweenLocalX(100, 0.5f).Loops(2), static t => t.LocalPosition.X, [50, 0, 50, 100, 100] },
        { "there and back", static t => t.TweenLocalX(100, 0.5f).Loops(2, true), static t => t.LocalPosition.X, [50, 100, 50, 0, 0] },
        { "punch comes back", static t => t.TweenScale(3, 1).Ease(Ease.Punch), static t => t.LocalScale.X, [0.42f, 1.21f, 0.96f, 1, 1] },
    };

    [Theory]
    [MemberData(nameof(Ways))]
    public void ValuesGoTheirWay(string what, Func<GameObject, Tween> start, Func<GameObject, float> read, float[] expected)
    {
        var thing = Thing();
        thing.LocalPosition = new Vector2(0, 20);
        thing.LocalRotation = 370;
        var tween = start(thing);
        if (what != "punch comes back") tween.Ease(Ease.Linear);
        var values = expected.Select(_ =>
        {
            Frames(1, Quarter);
            return read(thing);
        }).ToArray();
        Assert.All(values.Zip(expected), pair => Assert.Equal(pair.Second, pair.First, 0.02f));
        Assert.False(tween.IsPlaying);
    }

    [Fact]
    public void EveryEasingRunsWithoutBreakFromStartToEnd()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, ease.At(0), 0.001f);
            Assert.Equal(ease == Ease.Punch ? 0 : 1, ease.At(1), 0.001f);
            for (var i = 0; i < 1000; i++) Assert.True(Math.Abs(ease.At((i + 1) / 1000f) - ease.At(i / 1000f)) < 0.07f, $"{ease} jumps at {i}");
        }
    }

    [Fact]
    public void StartValueIsReadAtTheFirstStepInTheNextFrame()
    {
        var thing = Thing();
        thing.TweenScale(1, 0.5f).Ease(Ease.Linear);
        thing.LocalScale = Vector2.Zero;
        Frames(1, Quarter);
        Assert.Equal(0.5f, thing.LocalScale.X);

        GameLoop.Post(() => thing.TweenLocalX(100, Quarter));
        Frames(1, Quarter);
        Assert.Equal(0, thing.LocalPosition.X);
        Frames(1, Quarter);
        Assert.Equal(100, thing.LocalPosition.X);
    }

    [Theory]
    [InlineData("kill", 50, "")]
    [InlineData("complete", 100, "done")]
    [InlineData("complete endless", 50, "")]
    [InlineData("kill all", 50, "")]
    [InlineData("hide", 100, "done")]
    [InlineData("destroy", 50, "")]
    [InlineData("pause", 50, "")]
    public void EndsAsAsked(string how, float end, string said)
    {
        var thing = Thing();
        var tween = thing.TweenLocalX(100, 0.5f).Ease(Ease.Linear).OnDone(() => log.Add("done"));
        Frames(1, Quarter);
        switch (how)
        {
            case "kill": tween.Kill(); break;
            case "complete": tween.Kill(true); break;
            case "complete endless": tween.Forever().Kill(true); break;
            case "kill all": Tweens.KillAll(thing); break;
            case "hide": thing.SetActive(false); break;
            case "destroy": thing.Destroy(); break;
            case "pause": tween.Pause(); break;
        }
        Frames(4, Quarter);
        Assert.Equal(end, thing.LocalPosition.X);
        Assert.Equal(said, string.Join(' ', log));
        Assert.Equal(how == "pause", tween.IsPlaying);
    }

    [Fact]
    public void HandleOfAnEndedTweenCannotTouchTheNextOne()
    {
        var thing = Thing();
        var old = thing.TweenLocalX(100, 0.1f);
        Frames(2, Quarter);
        var next = thing.TweenLocalX(0, 0.5f);
        old.Kill();
        old.OnDone(() => log.Add("wrong"));
        Frames(3, Quarter);
        Assert.Equal(0, thing.LocalPosition.X);
        Assert.False(next.IsPlaying);
        Assert.Empty(log);
    }

    [Fact]
    public void CountersTellEachNewNumberAndEndInTime()
    {
        var thing = Thing();
        thing.TweenInt(7, 7, 0.5f, number => log.Add($"{number}")).OnDone(() => log.Add("done"));
        Frames(1, Quarter);
        Assert.Equal(["7"], log);
        Frames(1, Quarter);
        Assert.Equal(["7", "done"], log);

        log.Clear();
        thing.TweenInt(0, 16777217, 0.5f, number => log.Add($"{number}")).Ease(Ease.Linear);
        Frames(2, Quarter);
        Assert.Equal(["8388608", "16777217"], log);
    }

    [Fact]
    public void RealTimeGoesOnWhenTheGameStandsStill()
    {
        var (game, real) = (Thing(), Thing());
        game.TweenLocalX(100, Quarter);
        real.TweenLocalX(100, Quarter).RealTime();
        Clock.Scale = 0;
        Frames(2, Quarter);
        Assert.Equal((0, 100), (game.LocalPosition.X, real.LocalPosition.X));
    }

    [Fact]
    public void TheLatestTweenOfAValueWinsAndAFailingCallbackHarmsNoOther()
    {
        var thing = Thing();
        thing.TweenLocalX(100, 1).OnUpdate(() => throw new InvalidOperationException("a fault in the game"));
        thing.TweenLocalX(-100, 0.5f);
        Frames(2, Quarter);
        Assert.Equal(-100, thing.LocalPosition.X);
        Frames(2, Quarter);
        Assert.Equal(100, thing.LocalPosition.X);
    }

    [Fact]
    public void SequencePlaysStepsSideBySideAndLosesNoTimeBetweenThem()
    {
        var thing = Thing();
        var sequence = thing.TweenSequence()
            .Then(thing.TweenLocalX(100, 0.375f).Ease(Ease.Linear)).With(thing.TweenScale(2, 0.2f))
            .Call(() => log.Add("middle"))
            .Wait(0.25f)
            .Then(thing.TweenLocalX(0, 0.375f).Ease(Ease.Linear));
        sequence.Loops(2).OnDone(() => log.Add("done"));
        var places = Enumerable.Range(0, 8).Select(_ =>
        {
            Frames(1, Quarter);
            return (int)MathF.Round(thing.LocalPosition.X);
        }).ToArray();
        Assert.Equal([67, 100, 67, 0, 67, 100, 67, 0], places);
        Assert.Equal(2, thing.LocalScale.X);
        Assert.Equal(["middle", "middle", "done"], log);
        Assert.False(sequence.IsPlaying);
    }

    [Fact]
    public void CompletedSequenceRunsAllThatWasLeft()
    {
        var thing = Thing();
        var killed = thing.TweenLocalY(50, 1);
        var sequence = thing.TweenSequence().Then(thing.TweenLocalX(100, 1)).With(killed).Call(() => log.Add("call")).Then(thing.TweenLocalX(30, 1));
        sequence.OnDone(() => log.Add("done"));
        Frames(1, Quarter);
        killed.Kill();
        sequence.Kill(true);
        Assert.Equal(30, thing.LocalPosition.X);
        Assert.InRange(thing.LocalPosition.Y, 1, 49);
        Assert.Equal(["call", "done"], log);
    }

    [Fact]
    public void RoundWithoutTimeDoesNotStopTheFrame()
    {
        var thing = Thing();
        thing.TweenSequence().Call(() => log.Add("round")).Forever();
        Frames(3, Quarter);
        Assert.Equal(3, log.Count);
    }

    [Fact]
    public void StepsLoopAndLeaveTheObjectAtRest()
    {
        var thing = Thing();
        var wobble = thing.Add<StepAnim>(anim =>
        {
            anim.Loops = true;
            anim.Steps =
            [
                new(0.5f),
                new(0.25f) { Scale = 1.5f, Offset = new Vector2(0, 10) },
                new(0.25f) { Rotation = 10 },
                new(0.25f) { Rotation = 0, Offset = Vector2.Zero },
                new(0.25f) { Scale = 1, WithLast = true },
            ];
        });
        var states = Enumerable.Range(0, 8).Select(_ =>
        {
            Frames(1, Quarter);
            return (thing.LocalScale.X, thing.LocalPosition.Y, thing.LocalRotation);
        }).ToArray();
        Assert.Equal([(1, 0, 0), (1, 0, 0), (1.5f, 10, 0), (1.5f, 10, 10), (1, 0, 0), (1, 0, 0), (1, 0, 0), (1.5f, 10, 0)], states);

        wobble.Enabled = false;
        Frames(4, Quarter);
        Assert.Equal((1, 0), (thing.LocalScale.X, thing.LocalPosition.Y));
    }

    [Fact]
    public void CopyOfAnObjectLeavesTheRunningTweensOfTheOriginalAlone()
    {
        var thing = Thing();
        thing.Add<StepAnim>(anim => anim.Steps = [new(0.5f) { Scale = 2 }]);
        thing.Clone().Get<StepAnim>()!.Stop();
        Frames(2, Quarter);
        Assert.Equal(2, thing.LocalScale.X);
    }
}
