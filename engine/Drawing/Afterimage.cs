namespace Talmoria.Engine;

/// <summary>A still picture of what an object shows at one moment. It stays when the object has gone, takes no taps, and is moved and faded as a whole.</summary>
public sealed class Afterimage : Graphic
{
    private readonly record struct Part(TexturePage Page, Rect? Clip, Vertex[] Corners, ushort[] Order);

    private static readonly Painter Recorder = new();

    private readonly List<Part> parts = [];
    private Matrix3x2 fromStart = Matrix3x2.Identity;
    private Vertex[] moved = [];

    /// <summary>Takes a picture of an object with all below it, and leaves it below another object.</summary>
    public static Afterimage Of(GameObject shown, GameObject parent)
    {
        var root = new GameObject(shown.Name, parent) { Position = shown.Position };
        return root.Add<Afterimage>(image =>
        {
            image.TakesTaps = false;
            Matrix3x2.Invert(root.World, out image.fromStart);
            Record(shown);
            foreach (ref readonly var batch in Recorder.Batches)
            {
                if (batch.MaskUse != Painter.MaskUse.Mark) image.Take(batch);
            }
            image.moved = new Vertex[image.parts.Select(static part => part.Corners.Length).DefaultIfEmpty().Max()];
        });
    }

    protected internal override void Draw(Painter painter)
    {
        var place = fromStart * GameObject.World;
        var (clip, alpha) = (painter.Clip, painter.GroupAlpha);
        painter.GroupAlpha = 1;
        painter.BeginGroup();
        foreach (var part in parts)
        {
            painter.Clip = part.Clip is { } inside ? Moved(inside, place) : clip;
            var corners = moved.AsSpan(0, part.Corners.Length);
            for (var i = 0; i < corners.Length; i++) corners[i] = part.Corners[i] with { Position = Vector2.Transform(part.Corners[i].Position, place) };
            painter.Draw(part.Page, corners, part.Order);
        }
        (painter.Clip, painter.GroupAlpha) = (clip, alpha);
        painter.EndGroup(Alpha);
    }

    private static void Record(GameObject shown)
    {
        Recorder.Begin();
        DrawList.Collect();
        for (var i = 0; i < DrawList.Count; i++)
        {
            ref readonly var item = ref DrawList.At(i);
            // What has gone already leaves no second picture.
            if (item.Alpha <= 0 || item.Graphic is Afterimage || !item.Graphic.GameObject.IsBelow(shown)) continue;
            (Recorder.GroupAlpha, Recorder.Clip) = (item.Alpha, item.Clip);
            item.Graphic.Draw(Recorder);
        }
    }

    // The corners of a piece lie side by side.
    private void Take(in Painter.Batch batch)
    {
        for (var at = batch.FirstPiece; at >= 0; at = Recorder.Pieces[at].Next)
        {
            var order = Recorder.Indices.Slice(Recorder.Pieces[at].FirstIndex, Recorder.Pieces[at].IndexCount).ToArray();
            var (first, last) = (order.Min(), order.Max());
            for (var i = 0; i < order.Length; i++) order[i] -= first;
            parts.Add(new Part(batch.Page, batch.Clip, Recorder.Vertices.AsSpan(batch.FirstVertex + first, last - first + 1).ToArray(), order));
        }
    }

    private static Rect Moved(Rect area, in Matrix3x2 place)
    {
        var (low, high) = (Vector2.Transform(new Vector2(area.X, area.Y), place), Vector2.Transform(new Vector2(area.Right, area.Top), place));
        return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }
}
