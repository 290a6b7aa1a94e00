namespace Talmoria.Engine;

/// <summary>Collects the triangles of a frame in drawing order, as few batches as their textures allow.</summary>
public sealed partial class Painter
{
    /// <summary>A plain white picture, for areas of one colour.</summary>
    public static Picture White { get; } = new()
    {
        Name = "white",
        Page = new TexturePage(4, 4),
        Size = new Vector2(4, 4),
        Solid = new Rect(0, 0, 1, 1),
        Uv = new Rect(0.5f, 0.5f, 0, 0),
    };

    /// <summary>The alpha of all groups above the graphic that is being drawn.</summary>
    public float GroupAlpha { get; internal set; } = 1;

    /// <summary>Draws a whole picture stretched into a rectangle of the object's own space.</summary>
    public void Draw(Picture picture, in Matrix3x2 place, Rect rect, Color color, Blend blend = Blend.Normal)
    {
        var packed = Pack(color, blend);
        if (packed == 0) return;
        var solid = picture.Solid;
        var uv = picture.Uv;
        var corner = Vector2.Transform(new Vector2(rect.X + solid.X * rect.Width, rect.Y + solid.Y * rect.Height), place);
        var right = new Vector2(place.M11, place.M12) * (solid.Width * rect.Width);
        var up = new Vector2(place.M21, place.M22) * (solid.Height * rect.Height);
        var low = corner + Vector2.Min(right, Vector2.Zero) + Vector2.Min(up, Vector2.Zero);
        var high = corner + Vector2.Max(right, Vector2.Zero) + Vector2.Max(up, Vector2.Zero);
        if (!Reserve(picture.Page, low, high, 4, 6, out var corners, out var order, out var first)) return;
        corners[0] = new(corner + up, new Vector2(uv.X, uv.Y), packed);
        corners[1] = new(corner + up + right, new Vector2(uv.X + uv.Width, uv.Y), packed);
        corners[2] = new(corner + right, new Vector2(uv.X + uv.Width, uv.Y + uv.Height), packed);
        corners[3] = new(corner, new Vector2(uv.X, uv.Y + uv.Height), packed);
        order[0] = order[3] = first;
        order[1] = (ushort)(first + 1);
        order[2] = order[4] = (ushort)(first + 2);
        order[5] = (ushort)(first + 3);
    }

    /// <summary>Draws triangles with a texture; the places are on the canvas.</summary>
    public void Draw(TexturePage page, ReadOnlySpan<Vertex> corners, ReadOnlySpan<ushort> order)
    {
        if (corners.IsEmpty || order.IsEmpty) return;
        var low = corners[0].Position;
        var high = low;
        foreach (ref readonly var corner in corners)
        {
            low = Vector2.Min(low, corner.Position);
            high = Vector2.Max(high, corner.Position);
        }
        if (!Reserve(page, low, high, corners.Length, order.Length, out var ownCorners, out var ownOrder, out var first)) return;
        corners.CopyTo(ownCorners);
        for (var i = 0; i < order.Length; i++) ownOrder[i] = (ushort)(first + order[i]);
    }

    /// <summary>The colour of a corner: premultiplied, with the alpha of the groups above; additive colours have no alpha left.</summary>
    public uint Pack(Color color, Blend blend = Blend.Normal)
    {
        var alpha = Math.Clamp(color.A * GroupAlpha, 0, 1);
        return Part(color.R * alpha) | Part(color.G * alpha) << 8 | Part(color.B * alpha) << 16 | (blend == Blend.Additive ? 0 : Part(alpha) << 24);
    }

    private static uint Part(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
