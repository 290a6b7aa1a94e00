namespace Talmoria.Engine;

/// <summary>Collects the triangles of a frame in drawing order, as few batches as their textures allow.</summary>
public sealed partial class Painter
{
    private static readonly ushort[] QuadIndices = [0, 1, 2, 0, 2, 3];

    /// <summary>The alpha of all groups above the graphic that is being drawn.</summary>
    public float GroupAlpha { get; internal set; } = 1;

    /// <summary>Draws a whole picture stretched into a rectangle of the object's own space.</summary>
    public void Draw(Picture picture, in Matrix3x2 place, Rect rect, Color color, Blend blend = Blend.Normal)
    {
        var solid = picture.Solid;
        var left = rect.X + solid.X * rect.Width;
        var bottom = rect.Y + solid.Y * rect.Height;
        var right = left + solid.Width * rect.Width;
        var top = bottom + solid.Height * rect.Height;
        var uv = picture.Uv;
        var packed = Pack(color, blend);
        ReadOnlySpan<Vertex> corners =
        [
            new(Vector2.Transform(new Vector2(left, top), place), new Vector2(uv.X, uv.Y), packed),
            new(Vector2.Transform(new Vector2(right, top), place), new Vector2(uv.X + uv.Width, uv.Y), packed),
            new(Vector2.Transform(new Vector2(right, bottom), place), new Vector2(uv.X + uv.Width, uv.Y + uv.Height), packed),
            new(Vector2.Transform(new Vector2(left, bottom), place), new Vector2(uv.X, uv.Y + uv.Height), packed),
        ];
        Draw(picture.Page, corners, QuadIndices);
    }

    /// <summary>The colour of a corner: premultiplied, with the alpha of the groups above; additive colours have no alpha left.</summary>
    public uint Pack(Color color, Blend blend = Blend.Normal)
    {
        var alpha = Math.Clamp(color.A * GroupAlpha, 0, 1);
        return Part(color.R * alpha) | Part(color.G * alpha) << 8 | Part(color.B * alpha) << 16 | (blend == Blend.Additive ? 0 : Part(alpha) << 24);
    }

    private static uint Part(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
