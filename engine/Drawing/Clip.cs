namespace Talmoria.Engine;

/// <summary>Hides what its children show outside the rectangle of its object, and keeps taps there away from them.</summary>
public sealed class Clip : Component
{
    /// <summary>The upright rectangle on the canvas that stays visible.</summary>
    internal Rect Area
    {
        get
        {
            var rect = GameObject.Rect;
            var place = GameObject.World;
            var a = Vector2.Transform(new Vector2(rect.X, rect.Y), place);
            var b = Vector2.Transform(new Vector2(rect.Right, rect.Y), place);
            var c = Vector2.Transform(new Vector2(rect.Right, rect.Top), place);
            var d = Vector2.Transform(new Vector2(rect.X, rect.Top), place);
            var low = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
            var high = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
            return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }
    }
}
