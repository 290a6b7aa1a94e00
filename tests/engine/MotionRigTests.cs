namespace Talmoria.Engine.Tests;

public sealed class MotionRigTests : MotionFixture
{
    private const string Figure = """
        { "parts": {
            "hand": {"svg": "hand", "parent": "arm", "pivot": [6, 4], "at": [0, 60], "rot": -15, "z": 1},
            "body": {"svg": "body", "pivot": [30, 90], "at": [3, -6], "sx": 1.2, "z": 5},
            "arm": {"svg": "arm", "parent": "body", "pivot": [9, 9], "at": [24, -66], "rot": 20, "a": 0.8, "z": 2},
            "shadow": {"svg": "shadow", "hidden": true, "z": 0}
          },
          "skins": {"Winter": {"arm": {"svg": "sleeve"}}},
          "animations": {
            "wave": {"length": 1, "loop": true, "events": [{"t": 0, "name": "up"}, {"t": 0.5, "name": "down"}], "tracks": {
              "body": [{"t": 0, "dy": 0, "e": "out"}, {"t": 0.4, "dy": -30, "rot": 6, "e": "back"}, {"t": 1, "dy": 0, "rot": 0}],
              "arm": [{"t": 0, "rot": 0, "e": "in"}, {"t": 0.2, "a": 0.5, "e": "step"}, {"t": 0.5, "rot": 90, "a": 1, "e": "linear"}, {"t": 1, "rot": 0}],
              "hand": [{"t": 0.3, "svg": "fist", "sx": 1}, {"t": 0.6, "svg": "", "sx": 2, "sy": 0.5}, {"t": 0.9, "svg": "hand"}]}},
            "rest": {"length": 0.5, "tracks": {"arm": [{"t": 0, "rot": -40, "dx": 12}]}}
          }}
        """;

    private static readonly Dictionary<TexturePage, string> Names = new[] { "hand", "fist", "cup", "arm", "sleeve", "body", "shadow" }.ToDictionary(static _ => new TexturePage(8, 8));

    private readonly List<string> log = [];
    private readonly Rig rig;

    public MotionRigTests()
    {
        foreach (var (page, name) in Names) Pictures.Learn(PictureOn(page, name));
        LearnRigs($$"""{"figure": {{Figure}}}""");
        rig = Thing().Add<Rig>();
        rig.DataName = "figure";
    }

    // The numbers come from the artists' preview tool.
    [Theory]
    [InlineData(0, "hand", 5.438f, 10.086f, 1.1798f, -0.2116f, 0.1041f, 0.4899f)]
    [InlineData(0.2f, "body", 2f, 19f, 1.1934f, -0.1254f, 0.1045f, 0.9945f)]
    [InlineData(0.4f, "hand", -21.827f, 62.11f, 0.5705f, -1.1758f, 0.5538f, 0.1732f)]
    [InlineData(0.5f, "arm", 22.944f, 54.836f, -0.4477f, -0.9225f, 1.1131f, -0.3868f)]
    [InlineData(0.8f, "hand", -18.794f, 23.662f, 1.8234f, -1.2952f, 0.3901f, 0.381f)]
    public void PartsStandWhereTheyWereDrawn(float time, string part, float x, float y, float m11, float m12, float m21, float m22)
    {
        rig.SetAnimation("wave");
        rig.Time = time;
        var place = rig.PlaceOf(part);
        float[] expected = [x, y, m11, m12, m21, m22];
        Assert.All(expected.Zip([place.M31, place.M32, place.M11, place.M12, place.M21, place.M22]), pair => Assert.Equal(pair.First, pair.Second, 0.002f));
    }

    [Fact]
    public void AFigureFadesAsOnePictureUnderAGroupOnly()
    {
        rig.Alpha = 0.5f;
        Assert.Equal([0x66, 0x66, 0x80], Alphas());
        rig.GameObject.Add<CanvasGroup>().Alpha = 0.5f;
        Assert.Equal([0xcc, 0xcc, 0xff, 0xbf, 0xff], Alphas());

        static IEnumerable<int> Alphas()
        {
            var painter = Draw();
            return painter.Vertices[..painter.VertexCount].Where(static (_, i) => i % 4 == 0).Select(static corner => (int)(corner.Color >> 24)).ToArray();
        }
    }

    [Fact]
    public void PicturesFollowAnimationSkinAndExchange()
    {
        rig.Blend = 0;
        Assert.Equal(["hand", "arm", "body"], Shown());
        rig.SetAnimation("wave");
        rig.Time = 0.4f;
        Assert.Equal(["fist", "arm", "body"], Shown());
        rig.Time = 0.7f;
        rig.Skin = "Winter";
        Assert.Equal(["sleeve", "body"], Shown());
        rig.SetPicture("hand", "cup");
        rig.SetPicture("body", "");
        Assert.Equal(["cup", "sleeve"], Shown());
        rig.SetPicture("hand", null);
        rig.SetPicture("body", null);
        rig.Skin = "";
        rig.Initialize();
        Assert.Equal(["hand", "arm", "body"], Shown());
    }

    [Fact]
    public void EventsAndEndsAreToldOnceAndInOrder()
    {
        rig.Passed = log.Add;
        rig.Completed = log.Add;
        rig.SetAnimation("wave");
        Frames(8, 0.3f);
        Assert.Equal(["up", "down", "wave", "up", "down", "wave", "up"], log);

        log.Clear();
        rig.Completed = name => log.Add($"{name} {(name == "wave" && rig.SetAnimation("rest", false))}");
        rig.SetAnimation("wave", false, 2);
        Frames(8, 0.25f);
        Assert.Equal(["up", "down", "wave True", "rest False"], log);
        Assert.Equal(rig.Length("rest"), rig.Time);
    }

    [Fact]
    public void MissingNamesAreAnAnswerAndNoFault()
    {
        rig.SetAnimation("rest");
        Assert.False(rig.SetAnimation("dance"));
        Assert.Equal(("rest", 0, false), (rig.Animation, rig.Length("dance"), rig.Has("dance")));
        rig.DataName = "nobody";
        Assert.False(rig.SetAnimation("rest"));
        Frames(2, 0.1f);
        Assert.Equal(0, Draw().BatchCount);
    }

    [Fact]
    public void OneAnimationMeltsIntoTheNextUnlessFrozen()
    {
        rig.Blend = 0.2f;
        rig.SetAnimation("wave");
        rig.Time = 0.5f;
        var before = rig.PlaceOf("arm").M31;
        rig.SetAnimation("rest");
        Assert.Equal(before, rig.PlaceOf("arm").M31, 0.01f);
        rig.Frozen = true;
        Frames(2, 0.1f);
        Assert.Equal(before, rig.PlaceOf("arm").M31, 0.01f);
        rig.Frozen = false;
        Frames(1, 0.1f);
        var middle = rig.PlaceOf("arm").M31;
        Frames(1, 0.1f);
        var after = rig.PlaceOf("arm").M31;
        Assert.InRange(middle, Math.Min(before, after) + 1, Math.Max(before, after) - 1);
    }

    [Fact]
    public void CopyGoesOnWhereTheOriginalIs()
    {
        rig.SetAnimation("wave");
        Frames(3, 0.1f);
        var copy = rig.GameObject.Clone().Get<Rig>()!;
        Assert.Equal(("wave", rig.Time), (copy.Animation, copy.Time));
        Assert.Equal(rig.PlaceOf("hand"), copy.PlaceOf("hand"));
    }

    [Fact]
    public void ClipsMoveChildrenAroundTheirRest()
    {
        var plate = Thing("plate");
        var arm = Thing("arm", plate);
        arm.AnchoredPosition = new Vector2(100, 50);
        var clip = plate.Add<ClipPlayer>();
        clip.Data = Rigs.Get("figure");
        clip.Completed = log.Add;
        Assert.False(clip.Play("dance"));
        Assert.True(clip.Play("rest"));
        Assert.Equal((new Vector2(108, 50), 40f), (arm.AnchoredPosition, arm.LocalRotation));
        Frames(3, 0.25f);
        Assert.Equal(["rest"], log);
        clip.Stop();
        Assert.Equal((new Vector2(100, 50), 0f), (arm.AnchoredPosition, arm.LocalRotation));
    }

    private static string[] Shown()
    {
        var shown = new List<string>();
        foreach (var batch in Draw().Batches) shown.Add(Names[batch.Page]);
        return [.. shown];
    }
}
