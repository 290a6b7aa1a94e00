namespace Talmoria.Engine.Tests;

public sealed class DrawingBatchTests : UiFixture
{
    private static readonly TexturePage[] Pages = [new(8, 8), new(8, 8), new(8, 8)];

    [Fact]
    public void FewerBatchesShowTheSamePicture()
    {
        var random = new Random(7);
        var painter = new Painter();
        painter.Begin();
        var quads = new List<(Vector2 Low, int Page)>();
        for (var i = 0; i < 400; i++)
        {
            var low = new Vector2(random.Next(-600, 500), random.Next(-340, 240));
            quads.Add((low, random.Next(Pages.Length)));
            painter.Draw(PictureOn(quads[i].Page), Matrix3x2.Identity, new Rect(low.X, low.Y, 60, 60), Color.White);
        }

        var place = PlacesInDrawingOrder(painter);
        for (var i = 0; i < quads.Count; i++)
        {
            for (var k = i + 1; k < quads.Count; k++)
            {
                var distance = Vector2.Abs(quads[i].Low - quads[k].Low);
                if (distance.X < 60 && distance.Y < 60) Assert.True(place[i] < place[k], $"{k} is drawn below {i}");
            }
        }
        Assert.True(painter.BatchCount < 100, $"{painter.BatchCount} batches");
    }

    [Fact]
    public void RowsOfPicturesAndLabelsAreTwoBatches()
    {
        var painter = new Painter();
        painter.Begin();
        for (var i = 0; i < 10; i++)
        {
            painter.Draw(PictureOn(0), Matrix3x2.Identity, new Rect(0, i * 30, 100, 28), Color.White);
            painter.Draw(PictureOn(1), Matrix3x2.Identity, new Rect(10, i * 30 + 5, 50, 18), Color.White);
        }
        painter.Draw(PictureOn(2), Matrix3x2.Identity, new Rect(2000, 0, 50, 50), Color.White);
        Assert.Equal(2, painter.BatchCount);
    }

    [Fact]
    public void MoreCornersThanOneIndexReachesStartANewBlock()
    {
        var painter = new Painter();
        painter.Begin();
        for (var i = 0; i < 20000; i++) painter.Draw(PictureOn(0), Matrix3x2.Identity, new Rect(0, 0, 10, 10), Color.White);
        Assert.Equal(80000, painter.VertexCount);
        Assert.Equal([0, 65536], painter.Batches.ToArray().Select(batch => batch.FirstVertex));
    }

    [Fact]
    public void AFadingFigureStaysTogetherAndIsClosedBeforeWhatLiesOnIt()
    {
        var painter = new Painter();
        painter.Begin();
        painter.Draw(PictureOn(0), Matrix3x2.Identity, new Rect(-200, -200, 400, 400), Color.White);
        painter.BeginGroup();
        painter.Draw(PictureOn(1), Matrix3x2.Identity, new Rect(0, 0, 50, 50), Color.White);
        painter.Draw(PictureOn(0), Matrix3x2.Identity, new Rect(20, 20, 50, 50), Color.White);
        painter.EndGroup(0.5f);
        painter.BeginGroup();
        painter.Draw(PictureOn(0), Matrix3x2.Identity, new Rect(100, 0, 50, 50), Color.White);
        painter.EndGroup(0.5f);
        painter.Draw(PictureOn(0), Matrix3x2.Identity, new Rect(40, 40, 10, 10), Color.White);
        painter.Draw(PictureOn(0), Matrix3x2.Identity, new Rect(-90, 0, 50, 50), Color.White);

        Assert.Equal(
            [(0, false), (1, false), (1, false), (1, true), (2, false), (2, true), (0, false)],
            painter.Batches.ToArray().Select(static batch => (batch.Group, batch.ClosesGroup)));
        Assert.Equal([0xffffffff, 0xff808080, 0xff808080, 0x80000000, 0xff000000], [.. ((int[])[0, 4, 8, 12, 16]).Select(corner => painter.Vertices[corner].Color)]);
        painter.BeginGroup();
        painter.EndGroup(0.5f);
        Assert.Equal(7, painter.BatchCount);
    }

    [Theory]
    [InlineData(1280, 720, 1280, 0)]
    [InlineData(1920, 1080, 1280, 0)]
    [InlineData(1440, 720, 1440, 0)]
    [InlineData(1280, 960, 960, 0)]
    [InlineData(2300, 980, 1689.8f, 0)]
    [InlineData(900, 901, 960, 113)]
    [InlineData(901, 900, 960, 112)]
    public void EveryWindowShapeShowsTheWholeHeight(int width, int height, float visibleWidth, float bar)
    {
        Screen.Resize(width, height);
        Assert.Equal(visibleWidth, Screen.Size.X, 0.01f);
        Assert.Equal((720, bar, height - 2 * bar), (Screen.Size.Y, Screen.Viewport.Y, Screen.Viewport.Height));
        var corner = Screen.FromPixel(new Vector2(0, bar));
        Assert.Equal(-visibleWidth / 2, corner.X, 0.01f);
        Assert.Equal(360, corner.Y, 0.01f);
        var point = new Vector2(123, -45);
        Assert.True(Vector2.Distance(point, Screen.FromPixel(Screen.ToPixel(point))) < 0.01f);
    }

    [Fact]
    public void ShortTapIsSeenAsPressAndRelease()
    {
        Pointer.Press(new Vector2(10, 20));
        Pointer.Release(new Vector2(11, 20));
        Pointer.Press(new Vector2(50, 20));

        var seen = new List<string>();
        for (var i = 0; i < 4; i++)
        {
            Step();
            seen.Add($"{(Pointer.IsPressed ? "pressed" : Pointer.IsReleased ? "released" : Pointer.IsHeld ? "held" : "free")} {Pointer.Position.X}");
        }
        Assert.Equal(["pressed 10", "released 11", "pressed 50", "held 50"], seen);
    }

    private static Picture PictureOn(int page) =>
        new() { Name = "", Page = Pages[page], Size = Vector2.One, Solid = new Rect(0, 0, 1, 1), Uv = new Rect(0, 0, 1, 1) };

    private static int[] PlacesInDrawingOrder(Painter painter)
    {
        var places = new int[painter.Pieces.Length];
        var at = 0;
        foreach (var batch in painter.Batches)
        {
            for (var i = batch.FirstPiece; i >= 0; i = painter.Pieces[i].Next) places[i] = at++;
        }
        return places;
    }
}
