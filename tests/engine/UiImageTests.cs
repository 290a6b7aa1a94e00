namespace Talmoria.Engine.Tests;

public sealed class UiImageTests : UiFixture
{
    private static readonly Picture Panel = new()
    {
        Name = "panel",
        Page = new TexturePage(256, 256),
        Size = new Vector2(60, 60),
        // A tenth of the picture on every side is transparent and not in the texture.
        Solid = new Rect(0.1f, 0.1f, 0.8f, 0.8f),
        Uv = new Rect(0, 0, 0.5f, 0.5f),
        Slice = new Margins(20, 20, 20, 20),
    };

    private static readonly Picture Plain = new()
    {
        Name = "plain",
        Page = Panel.Page,
        Size = new Vector2(100, 50),
        Solid = new Rect(0, 0, 1, 1),
        Uv = new Rect(0, 0, 1, 1),
    };

    private readonly PictureShape shape = new();

    [Fact]
    public void MarginsOfASlicedPictureKeepTheirSize()
    {
        MakeImage(Panel, 300, 100).Build(shape);
        Assert.Equal(36, shape.Corners.Length);
        Assert.Equal(new Vector2(-144, -44), Low());
        Assert.Equal(new Vector2(144, 44), High());
        // The inner edge of the left margin: 14 of the 48 units in the texture.
        var edge = shape.Corners.ToArray().Where(corner => corner.Place.X == -130).ToArray();
        Assert.NotEmpty(edge);
        Assert.All(edge, corner => Assert.Equal(14 / 48f * 0.5f, corner.Uv.X, 4));
    }

    [Fact]
    public void CornersWithoutRoomShrinkEvenlyButAShortFillIsCut()
    {
        var image = MakeImage(Panel, 30, 100);
        image.Build(shape);
        AssertNear(new Vector2(-10.5f, -45.5f), Low());
        AssertNear(new Vector2(10.5f, 45.5f), High());

        image = MakeImage(Panel, 300, 100);
        image.Fill = FillKind.Horizontal;
        image.FillAmount = 0.1f;
        image.Build(shape);
        Assert.Equal(-120, High().X, 3);
        // The right margin begins 40 units into the picture, and 10 of it are left; the texture begins at 6.
        Assert.Equal((50 - 6) / 48f * 0.5f, shape.Corners.ToArray().Max(corner => corner.Uv.X), 4);
    }

    [Theory]
    [InlineData(FillKind.Horizontal, FillOrigin.Left, 0.25f, -50, -25, -25, 25)]
    [InlineData(FillKind.Horizontal, FillOrigin.Right, 0.25f, 25, -25, 50, 25)]
    [InlineData(FillKind.Vertical, FillOrigin.Bottom, 0.5f, -50, -25, 50, 0)]
    [InlineData(FillKind.Vertical, FillOrigin.Top, 0.5f, -50, 0, 50, 25)]
    [InlineData(FillKind.Radial, FillOrigin.Top, 0.25f, 0, 0, 50, 25)]
    [InlineData(FillKind.Radial, FillOrigin.Top, 0.5f, 0, -25, 50, 25)]
    [InlineData(FillKind.Radial, FillOrigin.Left, 0.25f, -50, 0, 0, 25)]
    public void FillShowsItsPart(FillKind fill, FillOrigin origin, float amount, float left, float bottom, float right, float top)
    {
        var image = MakeImage(Plain, 100, 50);
        image.Fill = fill;
        image.FillOrigin = origin;
        image.FillAmount = amount;
        image.Build(shape);
        AssertNear(new Vector2(left, bottom), Low());
        AssertNear(new Vector2(right, top), High());
        Assert.All(shape.Corners.ToArray(), corner =>
        {
            Assert.Equal((corner.Place.X + 50) / 100, corner.Uv.X, 3);
            Assert.Equal((25 - corner.Place.Y) / 50, corner.Uv.Y, 3);
        });
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.5f)]
    [InlineData(0.8f)]
    [InlineData(0.99f)]
    public void RadialFillCoversItsShareOfASquare(float amount)
    {
        foreach (var clockwise in new[] { true, false })
        {
            var image = MakeImage(Plain, 100, 100);
            image.Fill = FillKind.Radial;
            image.FillOrigin = FillOrigin.Right;
            image.FillClockwise = clockwise;
            image.FillAmount = amount;
            image.Build(shape);
            const int rays = 1000;
            for (var i = 0; i < rays; i++)
            {
                var (sine, cosine) = MathF.SinCos((i + 0.5f) / rays * MathF.Tau * (clockwise ? -1 : 1));
                Assert.Equal(i < rays * amount ? 1 : 0, PolygonsAt(new Vector2(cosine, sine) * 40));
            }
        }
    }

    [Fact]
    public void ShortBarKeepsItsRoundedEnd()
    {
        var image = MakeImage(Panel, 300, 60);
        image.Fill = FillKind.Horizontal;
        image.FillAmount = 0.5f;
        image.Build(shape);
        Assert.Equal(-6, High().X, 3);
        Assert.Equal(0.5f, shape.Corners.ToArray().Max(corner => corner.Uv.X), 4);
    }

    private static Image MakeImage(Picture picture, float width, float height)
    {
        var image = Box("Image", 0, 0, width, height).Add<Image>();
        image.Picture = picture;
        return image;
    }

    private int PolygonsAt(Vector2 point)
    {
        var corners = shape.Corners;
        var found = 0;
        var first = 0;
        foreach (var end in shape.Ends)
        {
            var isInside = true;
            for (var i = first; i < end; i++)
            {
                var from = corners[i].Place;
                var side = corners[i + 1 == end ? first : i + 1].Place - from;
                isInside &= side.X * (point.Y - from.Y) <= side.Y * (point.X - from.X);
            }
            if (isInside) found++;
            first = end;
        }
        return found;
    }

    private Vector2 Low() => shape.Corners.ToArray().Select(corner => corner.Place).Aggregate(Vector2.Min);

    private Vector2 High() => shape.Corners.ToArray().Select(corner => corner.Place).Aggregate(Vector2.Max);

    private static void AssertNear(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"{expected} expected, but it is {actual}");
}
