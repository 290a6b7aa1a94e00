namespace Talmoria.Engine;

/// <summary>Finds what lies under a point, in the order in which it is drawn.</summary>
public static class HitTest
{
    /// <summary>The topmost graphic that takes a tap at this point of the canvas.</summary>
    public static Graphic? At(Vector2 point)
    {
        DrawList.Collect();
        return Topmost(point);
    }

    /// <summary>What would take the tap at this point if something above it weren't there.</summary>
    public static Graphic? Below(GameObject cover, Vector2 point)
    {
        DrawList.Collect();
        return Topmost(point, cover);
    }

    /// <summary>Whether a tap somewhere on an object would get to it or to something below it. Large areas often carry other things in their middle.</summary>
    public static bool Reaches(GameObject gameObject)
    {
        var (middle, half) = (gameObject.Rect.Center, gameObject.Rect.Size * 0.45f);
        DrawList.Collect();
        ReadOnlySpan<Vector2> places = [Vector2.Zero, new(-1, -1), new(1, -1), new(-1, 1), Vector2.One];
        foreach (var place in places)
        {
            if (Topmost(gameObject.ToCanvas(middle + place * half))?.GameObject.IsBelow(gameObject) == true) return true;
        }
        return false;
    }

    private static Graphic? Topmost(Vector2 point, GameObject? cover = null)
    {
        for (var i = DrawList.Count - 1; i >= 0; i--)
        {
            var item = DrawList.At(i);
            if (Hits(item, point) && (cover == null || !item.Graphic.GameObject.IsBelow(cover))) return item.Graphic;
        }
        return null;
    }

    // Much waits beyond the edges, where bars can be.
    private static bool IsOnScreen(Vector2 point) => Math.Abs(point.X) <= Screen.Size.X / 2 && Math.Abs(point.Y) <= Screen.Size.Y / 2;

    private static bool Hits(in DrawList.Item item, Vector2 point) =>
        IsOnScreen(point)
        && (GameLoop.HaltedBy is not { } top || item.Graphic.GameObject.IsBelow(top))
        && item.TakesTaps
        && item.Graphic.TakesTaps
        && (item.Clip is not { } clip || clip.Contains(point))
        && Matrix3x2.Invert(item.Graphic.GameObject.World, out var toLocal)
        && item.Graphic.Contains(Vector2.Transform(point, toLocal));
}
