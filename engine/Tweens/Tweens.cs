namespace Talmoria.Engine;

/// <summary>Makes tweens and steps them once a frame, in the order in which they were made. The default easing is <see cref="Ease.OutQuad"/>.</summary>
public static class Tweens
{
    private static readonly List<TweenRun?> Active = [];
    private static readonly Dictionary<Type, Stack<TweenRun>> Spare = [];

    /// <summary>Ends all tweens of an object, also those of its components: where they stand, or at their ends with callbacks.</summary>
    public static void KillAll(GameObject target, bool complete = false)
    {
        var count = Active.Count;
        for (var i = 0; i < count; i++)
        {
            if (Active[i] is { } run && ReferenceEquals(run.Owner, target)) run.Kill(complete);
        }
    }

    /// <summary>Moves on the canvas.</summary>
    public static Tween TweenPosition(this GameObject target, Vector2 to, float seconds) => Lead(target, TweenProperty.Position, to, seconds);

    public static Tween TweenLocalPosition(this GameObject target, Vector2 to, float seconds) => Lead(target, TweenProperty.LocalPosition, to, seconds);

    public static Tween TweenLocalX(this GameObject target, float to, float seconds) => Lead(target, TweenProperty.LocalX, to, seconds);

    public static Tween TweenLocalY(this GameObject target, float to, float seconds) => Lead(target, TweenProperty.LocalY, to, seconds);

    public static Tween TweenAnchoredPosition(this GameObject target, Vector2 to, float seconds) => Lead(target, TweenProperty.AnchoredPosition, to, seconds);

    public static Tween TweenAnchoredY(this GameObject target, float to, float seconds) => Lead(target, TweenProperty.AnchoredY, to, seconds);

    /// <summary>Moves on the canvas in jumps.</summary>
    public static Tween TweenJump(this GameObject target, Vector2 to, float height, float seconds, int jumps = 1) =>
        Jump(target, TweenProperty.Position, to, height, seconds, jumps);

    public static Tween TweenLocalJump(this GameObject target, Vector2 to, float height, float seconds, int jumps = 1) =>
        Jump(target, TweenProperty.LocalPosition, to, height, seconds, jumps);

    /// <summary>Moves on the canvas from where the object stands through all points, straight or on a smooth curve.</summary>
    public static Tween TweenPath(this GameObject target, ReadOnlySpan<Vector2> points, float seconds, bool smooth = true) =>
        Walk(target, TweenProperty.Position, points, seconds, smooth);

    public static Tween TweenLocalPath(this GameObject target, ReadOnlySpan<Vector2> points, float seconds, bool smooth = true) =>
        Walk(target, TweenProperty.LocalPosition, points, seconds, smooth);

    public static Tween TweenScale(this GameObject target, float to, float seconds) => Lead(target, TweenProperty.Scale, new Vector2(to), seconds);

    public static Tween TweenScale(this GameObject target, Vector2 to, float seconds) => Lead(target, TweenProperty.Scale, to, seconds);

    public static Tween TweenScaleX(this GameObject target, float to, float seconds) => Lead(target, TweenProperty.ScaleX, to, seconds);

    public static Tween TweenScaleY(this GameObject target, float to, float seconds) => Lead(target, TweenProperty.ScaleY, to, seconds);

    /// <summary>Turns to an angle the shortest way.</summary>
    public static Tween TweenRotation(this GameObject target, float to, float seconds) => Turn(target, to, seconds, true);

    /// <summary>Turns to an absolute angle with all its full rounds; the start counts as an angle from 0 to 360.</summary>
    public static Tween TweenRounds(this GameObject target, float to, float seconds) => Turn(target, to, seconds, false);

    public static Tween TweenAlpha(this Graphic target, float to, float seconds) => Lead(target, TweenProperty.Alpha, TweenProperty.Pack(to), seconds);

    public static Tween TweenAlpha(this CanvasGroup target, float to, float seconds) => Lead(target, TweenProperty.GroupAlpha, TweenProperty.Pack(to), seconds);

    public static Tween TweenFill(this Image target, float to, float seconds) => Lead(target, TweenProperty.Fill, TweenProperty.Pack(to), seconds);

    /// <summary>Counts whole numbers; the callback gets each new one, and the first even if it is the last.</summary>
    public static Tween TweenInt(this GameObject owner, int from, int to, float seconds, Action<int> step) => Count(owner, from, to, seconds, null, step);

    /// <summary>Leads a number from one value to another; the callback gets each new one, and the first even if it is the last.</summary>
    public static Tween TweenFloat(this GameObject owner, float from, float to, float seconds, Action<float> step) => Count(owner, from, to, seconds, step, null);

    /// <summary>Does nothing for some time; for its callbacks.</summary>
    public static Tween TweenWait(this GameObject owner, float seconds) => Count(owner, 0, 0, seconds, null, null);

    /// <summary>An empty sequence that belongs to an object.</summary>
    public static Sequence TweenSequence(this GameObject owner) => new(Alive(owner) ? Start(Take<SequenceRun>(), owner) : default);

    /// <summary>Takes a tween out of the frame step; a sequence steps it from now on.</summary>
    internal static void TakeOver(TweenRun run)
    {
        Active[Active.LastIndexOf(run)] = null;
        run.IsPart = true;
    }

    internal static void Recycle(TweenRun run)
    {
        run.Forget();
        if (!Spare.TryGetValue(run.GetType(), out var stack)) Spare[run.GetType()] = stack = [];
        stack.Push(run);
    }

    [OnGameStart]
    private static void Reset()
    {
        Active.Clear();
        Spare.Clear();
    }

    internal static void Step()
    {
        var count = Active.Count;
        var gaps = false;
        for (var i = 0; i < count; i++)
        {
            if (Active[i] is { } run)
            {
                var seconds = run.RealTime ? Clock.UnscaledDelta : Clock.Delta;
                if (run.BornFrame < Clock.Frame && seconds > 0) run.Advance(seconds);
                if (!run.HasEnded) continue;
                Active[i] = null;
                Recycle(run);
            }
            gaps = true;
        }
        if (gaps) Active.RemoveAll(static run => run == null);
    }

    private static Tween Lead(GameObject target, TweenProperty property, float to, float seconds) => Lead(target, target, property, TweenProperty.Pack(to), seconds);

    private static Tween Lead(GameObject target, TweenProperty property, Vector2 to, float seconds) => Lead(target, target, property, TweenProperty.Pack(to), seconds);

    private static Tween Lead(Component target, TweenProperty property, Vector4 to, float seconds) =>
        Alive(target) ? Lead(target.GameObject, target, property, to, seconds) : default;

    private static Tween Lead(GameObject owner, object target, TweenProperty property, Vector4 to, float seconds)
    {
        if (!Alive(owner)) return default;
        var run = Take<PropertyRun>();
        run.Set(property, target, to);
        return Start(run, owner, seconds);
    }

    private static Tween Turn(GameObject target, float to, float seconds, bool shortest)
    {
        if (!Alive(target)) return default;
        var run = Take<TurnRun>();
        run.Set(to, shortest);
        return Start(run, target, seconds);
    }

    private static Tween Jump(GameObject target, TweenProperty place, Vector2 to, float height, float seconds, int jumps)
    {
        if (!Alive(target)) return default;
        var run = Take<JumpRun>();
        run.Set(place, to, height, jumps);
        return Start(run, target, seconds);
    }

    private static Tween Walk(GameObject target, TweenProperty place, ReadOnlySpan<Vector2> points, float seconds, bool smooth)
    {
        if (!Alive(target)) return default;
        var run = Take<PathRun>();
        run.Set(place, points, smooth);
        return Start(run, target, seconds);
    }

    private static Tween Count(GameObject owner, double from, double to, float seconds, Action<float>? step, Action<int>? wholeStep)
    {
        if (!Alive(owner)) return default;
        var run = Take<CountRun>();
        run.Set(from, to, step, wholeStep);
        return Start(run, owner, seconds);
    }

    private static T Take<T>() where T : TweenRun, new() => Spare.TryGetValue(typeof(T), out var stack) && stack.TryPop(out var run) ? (T)run : new T();

    private static Tween Start(ValueRun run, GameObject owner, float seconds)
    {
        run.Seconds = Math.Max(0, seconds);
        return Start(run, owner);
    }

    private static Tween Start(TweenRun run, GameObject owner)
    {
        run.Start(owner);
        Active.Add(run);
        return new Tween(run);
    }
}
