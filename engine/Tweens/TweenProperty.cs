namespace Talmoria.Engine;

/// <summary>Something of an object that a tween can read and write.</summary>
internal abstract class TweenProperty
{
    public static readonly TweenProperty Position = Of<GameObject>(static o => Pack(o.Position), static (o, v) => o.Position = Plane(v));
    public static readonly TweenProperty LocalPosition = Of<GameObject>(static o => Pack(o.LocalPosition), static (o, v) => o.LocalPosition = Plane(v));
    public static readonly TweenProperty LocalX = Of<GameObject>(static o => Pack(o.LocalPosition.X), static (o, v) => o.LocalPosition = o.LocalPosition with { X = v.X });
    public static readonly TweenProperty LocalY = Of<GameObject>(static o => Pack(o.LocalPosition.Y), static (o, v) => o.LocalPosition = o.LocalPosition with { Y = v.X });
    public static readonly TweenProperty AnchoredPosition = Of<GameObject>(static o => Pack(o.AnchoredPosition), static (o, v) => o.AnchoredPosition = Plane(v));
    public static readonly TweenProperty AnchoredY = Of<GameObject>(
        static o => Pack(o.AnchoredPosition.Y), static (o, v) => o.AnchoredPosition = o.AnchoredPosition with { Y = v.X });
    public static readonly TweenProperty Scale = Of<GameObject>(static o => Pack(o.LocalScale), static (o, v) => o.LocalScale = Plane(v));
    public static readonly TweenProperty ScaleX = Of<GameObject>(static o => Pack(o.LocalScale.X), static (o, v) => o.LocalScale = o.LocalScale with { X = v.X });
    public static readonly TweenProperty ScaleY = Of<GameObject>(static o => Pack(o.LocalScale.Y), static (o, v) => o.LocalScale = o.LocalScale with { Y = v.X });
    public static readonly TweenProperty Alpha = Of<Graphic>(static g => Pack(g.Alpha), static (g, v) => g.Alpha = v.X);
    public static readonly TweenProperty GroupAlpha = Of<CanvasGroup>(static g => Pack(g.Alpha), static (g, v) => g.Alpha = v.X);
    public static readonly TweenProperty Fill = Of<Image>(static i => Pack(i.FillAmount), static (i, v) => i.FillAmount = v.X);

    public static Vector4 Pack(float value) => new(value, 0, 0, 0);

    public static Vector4 Pack(Vector2 value) => new(value, 0, 0);

    public static Vector2 Plane(Vector4 value) => new(value.X, value.Y);

    public abstract Vector4 Read(object target);

    public abstract void Write(object target, Vector4 value);

    private static TweenProperty Of<T>(Func<T, Vector4> read, Action<T, Vector4> write) where T : class => new Typed<T>(read, write);

    private sealed class Typed<T>(Func<T, Vector4> read, Action<T, Vector4> write) : TweenProperty where T : class
    {
        public override Vector4 Read(object target) => read((T)target);

        public override void Write(object target, Vector4 value) => write((T)target, value);
    }
}
