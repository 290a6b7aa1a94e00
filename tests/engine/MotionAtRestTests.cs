namespace Talmoria.Engine.Tests;

public sealed class MotionAtRestTests : MotionFixture
{
    [Fact]
    public void RunningMotionAllocatesNothing()
    {
        Pictures.Learn(PictureOn(new TexturePage(8, 8), "a"));
        LearnRigs("""{"figure": {"parts": {"a": {"svg": "a"}}, "animations": {"turn": {"length": 1, "tracks": {"a": [{"t": 0, "rot": 0}, {"t": 1, "rot": 90}]}}}}}""");
        Effects.Read(new MemoryStream("""{"pool": {}, "effects": {"rain": {"loop": true, "layers": [{"svg": "a", "rate": 50, "life": 0.5, "speed": 100}]}}}"""u8.ToArray()));
        for (var i = 0; i < 20; i++)
        {
            var thing = Thing();
            var rig = thing.Add<Rig>();
            rig.DataName = "figure";
            rig.SetAnimation("turn");
            thing.TweenLocalPosition(new Vector2(100, 0), 0.3f).Forever(true);
            thing.TweenLocalPath([new(50, 50), new(100, 0)], 0.3f).Forever();
            thing.TweenSequence().Then(thing.TweenScale(2, 0.2f)).With(thing.TweenRotation(90, 0.1f)).Then(thing.TweenScale(1, 0.2f)).Forever();
            thing.Add<Effect>().DataName = "rain";
            thing.Get<Effect>()!.Play();
        }
        var painter = new Painter();
        Run(painter, 120);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Run(painter, 120);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private void Run(Painter painter, int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            Frames(1, 1 / 60f);
            painter.Begin();
            Renderer.Draw(painter);
        }
    }
}
