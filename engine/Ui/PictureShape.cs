namespace Talmoria.Engine;

/// <summary>The polygons of a picture in an object's own space; they can be cut before they are drawn.</summary>
public sealed class PictureShape
{
    /// <summary>A corner: its place, and its texture coordinates.</summary>
    public readonly record struct Corner(Vector2 Place, Vector2 Uv);

    private const float UnseenStretch = 0.5f;

    private Corner[] corners = new Corner[64];
    private Corner[] oldCorners = new Corner[64];
    private int[] ends = new int[16];
    private int[] oldEnds = new int[16];
    private Vertex[] vertices = new Vertex[64];
    private ushort[] order = new ushort[96];
    private int cornerCount;
    private int polygonCount;

    /// <summary>The corners of all polygons.</summary>
    public ReadOnlySpan<Corner> Corners => corners.AsSpan(0, cornerCount);

    /// <summary>Where each polygon ends among the corners.</summary>
    public ReadOnlySpan<int> Ends => ends.AsSpan(0, polygonCount);

    /// <summary>Takes all polygons away.</summary>
    public void Clear() => cornerCount = polygonCount = 0;

    /// <summary>Adds the whole picture, stretched into a rectangle.</summary>
    public void Add(Picture picture, Rect target) => AddPart(picture, new Rect(0, 0, picture.Size.X, picture.Size.Y), target);

    /// <summary>Adds the picture with margins that don't stretch; a rectangle smaller than the margins shows their left and lower part.</summary>
    public void AddSliced(Picture picture, Margins margins, float scale, Rect target)
    {
        var size = picture.Size;
        var drawn = target with
        {
            Width = Math.Max(target.Width, (margins.Left + margins.Right) * scale),
            Height = Math.Max(target.Height, (margins.Bottom + margins.Top) * scale),
        };
        ReadOnlySpan<float> fromX = [0, margins.Left, size.X - margins.Right, size.X];
        ReadOnlySpan<float> fromY = [0, margins.Bottom, size.Y - margins.Top, size.Y];
        ReadOnlySpan<float> toX = [drawn.X, drawn.X + margins.Left * scale, drawn.Right - margins.Right * scale, drawn.Right];
        ReadOnlySpan<float> toY = [drawn.Y, drawn.Y + margins.Bottom * scale, drawn.Top - margins.Top * scale, drawn.Top];
        var columns = Cuts(size.X * scale, drawn.Width);
        var rows = Cuts(size.Y * scale, drawn.Height);
        for (var y = 1; y < rows.Length; y++)
        {
            for (var x = 1; x < columns.Length; x++) AddPart(picture, Between(fromX, fromY, columns[(x - 1)..], rows[(y - 1)..]), Between(toX, toY, columns[(x - 1)..], rows[(y - 1)..]));
        }
        if (drawn.Width > target.Width) Keep(new Vector2(-1, 0), -target.Right);
        if (drawn.Height > target.Height) Keep(new Vector2(0, -1), -target.Top);
    }

    /// <summary>Cuts away everything on the other side of a line: what stays lies at least this far along the direction.</summary>
    public void Keep(Vector2 direction, float least)
    {
        (corners, oldCorners) = (oldCorners, corners);
        (ends, oldEnds) = (oldEnds, ends);
        var oldPolygons = polygonCount;
        Clear();
        var first = 0;
        for (var polygon = 0; polygon < oldPolygons; polygon++)
        {
            var end = oldEnds[polygon];
            for (var i = first; i < end; i++)
            {
                var from = oldCorners[i];
                var to = oldCorners[i + 1 == end ? first : i + 1];
                var fromSide = Vector2.Dot(from.Place, direction) - least;
                var toSide = Vector2.Dot(to.Place, direction) - least;
                if (fromSide >= 0) Add(from);
                if (fromSide >= 0 != toSide >= 0) Add(Between(from, to, fromSide / (fromSide - toSide)));
            }
            EndPolygon();
            first = end;
        }
    }

    /// <summary>Keeps what a hand sweeps over on its way around a point; both angles in degrees, counterclockwise from the right.</summary>
    public void KeepSector(Vector2 center, float start, float degrees, PictureShape spare)
    {
        if (degrees < 0)
        {
            start += degrees;
            degrees = -degrees;
        }
        if (degrees >= 360) return;
        if (degrees <= 180)
        {
            KeepSide(center, start, true);
            KeepSide(center, start + degrees, false);
            return;
        }
        spare.CopyFrom(this);
        KeepSide(center, start, true);
        spare.KeepSide(center, start, false);
        spare.KeepSide(center, start + degrees, false);
        AddAll(spare);
    }

    /// <summary>Adds the polygons of another shape.</summary>
    public void AddAll(PictureShape other)
    {
        var first = 0;
        for (var polygon = 0; polygon < other.polygonCount; polygon++)
        {
            for (var i = first; i < other.ends[polygon]; i++) Add(other.corners[i]);
            EndPolygon();
            first = other.ends[polygon];
        }
    }

    /// <summary>Hands the polygons to the painter.</summary>
    public void Draw(Painter painter, TexturePage page, in Matrix3x2 place, Color color, Blend blend = Blend.Normal)
    {
        if (vertices.Length < cornerCount) vertices = new Vertex[corners.Length];
        if (order.Length < cornerCount * 3) order = new ushort[corners.Length * 3];
        var packed = painter.Pack(color, blend);
        for (var i = 0; i < cornerCount; i++) vertices[i] = new Vertex(Vector2.Transform(corners[i].Place, place), corners[i].Uv, packed);
        var count = 0;
        var first = 0;
        for (var polygon = 0; polygon < polygonCount; polygon++)
        {
            for (var i = first + 2; i < ends[polygon]; i++)
            {
                order[count++] = (ushort)first;
                order[count++] = (ushort)(i - 1);
                order[count++] = (ushort)i;
            }
            first = ends[polygon];
        }
        painter.Draw(page, vertices.AsSpan(0, cornerCount), order.AsSpan(0, count));
    }

    private void CopyFrom(PictureShape other)
    {
        Clear();
        AddAll(other);
    }

    // The side that lies counterclockwise (ahead) or clockwise of a hand at this angle.
    private void KeepSide(Vector2 center, float degrees, bool ahead)
    {
        var (sine, cosine) = MathF.SinCos(degrees * MathF.PI / 180);
        var direction = ahead ? new Vector2(-sine, cosine) : new Vector2(sine, -cosine);
        Keep(direction, Vector2.Dot(center, direction));
    }

    // The transparent edges of a picture aren't in its texture, so only what is left of the part is stretched.
    private void AddPart(Picture picture, Rect from, Rect to)
    {
        if (from.Width <= 0 || from.Height <= 0 || to.Width <= 0 || to.Height <= 0) return;
        var solid = new Rect(picture.Solid.X * picture.Size.X, picture.Solid.Y * picture.Size.Y, picture.Solid.Width * picture.Size.X, picture.Solid.Height * picture.Size.Y);
        var left = Math.Max(from.X, solid.X);
        var right = Math.Min(from.Right, solid.Right);
        var bottom = Math.Max(from.Y, solid.Y);
        var top = Math.Min(from.Top, solid.Top);
        if (left >= right || bottom >= top) return;
        AddCorner(left, top);
        AddCorner(right, top);
        AddCorner(right, bottom);
        AddCorner(left, bottom);
        EndPolygon();

        void AddCorner(float x, float y) => Add(new Corner(
            to.At(new Vector2((x - from.X) / from.Width, (y - from.Y) / from.Height)),
            new Vector2(picture.Uv.X + (x - solid.X) / solid.Width * picture.Uv.Width, picture.Uv.Y + (solid.Top - y) / solid.Height * picture.Uv.Height)));
    }

    private void Add(in Corner corner)
    {
        if (cornerCount == corners.Length) Array.Resize(ref corners, cornerCount * 2);
        corners[cornerCount++] = corner;
    }

    private void EndPolygon()
    {
        var first = polygonCount == 0 ? 0 : ends[polygonCount - 1];
        if (cornerCount - first < 3)
        {
            cornerCount = first;
            return;
        }
        if (polygonCount == ends.Length) Array.Resize(ref ends, polygonCount * 2);
        ends[polygonCount++] = cornerCount;
    }

    // A picture that is hardly stretched needs no cuts inside.
    private static ReadOnlySpan<int> Cuts(float natural, float drawn) => MathF.Abs(drawn - natural) < UnseenStretch ? [0, 3] : [0, 1, 2, 3];

    private static Rect Between(ReadOnlySpan<float> x, ReadOnlySpan<float> y, ReadOnlySpan<int> columns, ReadOnlySpan<int> rows) =>
        new(x[columns[0]], y[rows[0]], x[columns[1]] - x[columns[0]], y[rows[1]] - y[rows[0]]);

    private static Corner Between(in Corner from, in Corner to, float part) =>
        new(Vector2.Lerp(from.Place, to.Place, part), Vector2.Lerp(from.Uv, to.Uv, part));
}
