using System.Text;

namespace Talmoria.Engine.Tests;

public sealed class MotionEffectTests : MotionFixture
{
    private const string Source = """
        { "pool": {"EffectCoin": "burst"},
          "effects": {
            "burst": {"length": 1, "layers": [
              {"svg": ["a", "b"], "count": 9, "life": [0.6, 1], "speed": [100, 300], "drag": 2, "gravity": 500, "spin": [-90, 90], "flutter": [1, 2], "colors": ["#ff0000", "#00ff00"]},
              {"svg": "a", "rate": 40, "time": 0.5, "delay": 0.1, "life": 0.39, "wave": [20, 2], "area": [50, 10], "sizeOver": [[0, 0.5], [1, 1]], "add": true}]},
            "stream": {"length": 1, "loop": true, "layers": [{"svg": "a", "rate": 10, "life": 0.5, "spread": 0}]},
            "trail_dust": {"length": 1, "loop": true, "layers": [{"svg": "a", "rate": 10, "life": 1}]},
            "trail_closed": {"length": 1, "loop": true, "layers": [{"svg": "a", "rate": 10, "gap": 16.5, "life": 1}]}
          }}
        """;

    private readonly GameObject stage;

    public MotionEffectTests() => stage = Begin();

    [Fact]
    public void LooksTheSameAtAnyFrameRate()
    {
        Effects.Play("burst", new Vector2(10, 20), stage);
        Frames(1 + 114, 0.005f);
        var smooth = Centers();

        Effects.Play("burst", new Vector2(10, 20), Begin());
        Frames(1 + 3, 0.19f);
        var rough = Centers();

        Assert.InRange(smooth.Length, 15, 30);
        Assert.Equal(smooth.Length, rough.Length);
        Assert.All(smooth.Zip(rough), pair => Assert.Equal(0, Vector2.Distance(pair.First, pair.Second), 0.05f));
    }

    [Fact]
    public void FinishedEffectsGoBackToThePoolUnlessTheGameAddedSomething()
    {
        var effect = Effects.Play("EffectCoin", Vector2.Zero, stage);
        Frames(3, 0.3f);
        Assert.True(effect.IsPlaying);
        Frames(3, 0.3f);
        Assert.False(effect.IsPlaying);
        Assert.Empty(stage.Children);
        Assert.Same(effect, Effects.Play("burst", Vector2.Zero, stage));
        effect.GameObject.Add<Sorting>();
        Frames(6, 0.3f);
        Assert.False(Alive(effect));
        Assert.Empty(stage.Children);
    }

    [Fact]
    public void LoopingEffectsFollowTheirRateUntilTheyAreStopped()
    {
        var effect = Effects.Play("stream", Vector2.Zero, stage);
        Frames(1 + 22, 0.1f);
        Assert.Equal(5, Centers().Length);
        effect.Rate = 2;
        Frames(10, 0.1f);
        Assert.Equal(10, Centers().Length);
        effect.Stop();
        Frames(3, 0.1f);
        Assert.InRange(Centers().Length, 1, 9);
        Frames(4, 0.1f);
        Assert.Empty(stage.Children);
    }

    [Theory]
    [InlineData("trail_dust", 8, 40)]
    [InlineData("trail_closed", 28, 11)]
    public void TrailsStayWhereTheyWereBorn(string name, int count, float distance)
    {
        var flyer = Thing("flyer", stage);
        Effects.Play(name, Vector2.Zero, flyer);
        Frames(1, 0.25f);
        for (var i = 1; i <= 3; i++)
        {
            flyer.Position = new Vector2(100 * i, 0);
            Frames(1, 0.25f);
        }
        Assert.Equal(Enumerable.Range(0, count).Select(i => i * distance), Centers().Select(static center => MathF.Round(center.X)));
    }

    [Fact]
    public void NothingIsBornWhileTimeStandsStill()
    {
        var flyer = Thing("flyer", stage);
        Effects.Play("trail_closed", Vector2.Zero, flyer);
        Frames(3, 0.1f);
        var before = Centers();
        flyer.Position = new Vector2(200, 0);
        Frames(2, 0);
        Assert.Equal(before, Centers());
    }

    private GameObject Begin()
    {
        Restart();
        Pictures.Learn(PictureOn(new TexturePage(8, 8), "a"));
        Pictures.Learn(PictureOn(new TexturePage(8, 16), "b"));
        Effects.Read(new MemoryStream(Encoding.UTF8.GetBytes(Source)));
        return Thing("stage");
    }

    private static Vector2[] Centers()
    {
        var painter = Draw();
        return [.. painter.Vertices.Take(painter.VertexCount).Chunk(4).Select(static quad => (quad[0].Position + quad[2].Position) / 2)];
    }
}
