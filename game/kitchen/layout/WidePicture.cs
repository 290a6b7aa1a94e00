namespace Talmoria;

/// <summary>A picture that goes on at its sides on wide windows, and above or below on high ones.</summary>
public sealed class WidePicture : Graphic
{
    // Pixel rows that are stretched, in units.
    private const float Strip = 2;
    private const float Reach = 400;

    private Picture picture = null!;
    private Picture top = null!;
    private Picture bottom = null!;

    public WidePicture() => TakesTaps = false;

    public Picture Picture
    {
        get => picture;
        set
        {
            picture = value;
            top = Row(value, value.Size.Y - Strip);
            bottom = Row(value, 0);
        }
    }

    protected override void Draw(Painter painter)
    {
        var (size, world, shown) = (picture.Size, GameObject.World, Screen.Size / GameObject.WorldScale);
        var rect = new Rect(-size.X / 2, -size.Y / 2, size.X, size.Y);
        painter.Draw(picture, world, rect, Color);
        if (shown.X > size.X)
        {
            // The left end has no thing of which there can only be one: it stands on both sides, the first time mirrored.
            painter.Draw(picture, Matrix3x2.CreateScale(-1, 1) * Matrix3x2.CreateTranslation(-size.X, 0) * world, rect, Color);
            painter.Draw(picture, Matrix3x2.CreateTranslation(size.X, 0) * world, rect, Color);
        }
        if (shown.Y > Screen.Height)
        {
            if (size.Y >= Screen.Height) painter.Draw(top, world, rect with { Y = rect.Top, Height = Reach }, Color);
            painter.Draw(bottom, world, rect with { Y = rect.Y - Reach, Height = Reach }, Color);
        }
    }

    private static Picture Row(Picture whole, float at)
    {
        var height = Strip / whole.Size.Y;
        var row = 1 - at / whole.Size.Y - height;
        return new Picture
        {
            Name = whole.Name,
            Page = whole.Page,
            Size = whole.Size with { Y = Strip },
            Solid = new Rect(0, 0, 1, 1),
            Uv = whole.Uv with { Y = whole.Uv.Y + whole.Uv.Height * row, Height = whole.Uv.Height * height },
        };
    }
}
