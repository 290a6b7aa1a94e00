namespace Talmoria.Engine;

/// <summary>The mouse or finger. The window reports what happens to it, and tests do the same; the game reads the state of the frame.</summary>
public static class Pointer
{
    private enum Change : byte { Move, Press, Release, PressMiddle, ReleaseMiddle, Scroll }

    private static readonly List<(Change Change, Vector2 Value)> Reported = [];

    /// <summary>Place on the canvas.</summary>
    public static Vector2 Position { get; private set; }

    /// <summary>Way since the last frame.</summary>
    public static Vector2 Movement { get; private set; }

    /// <summary>Whether the left button went down in this frame.</summary>
    public static bool IsPressed { get; private set; }

    /// <summary>Whether the left button came up in this frame.</summary>
    public static bool IsReleased { get; private set; }

    /// <summary>Whether the left button is down.</summary>
    public static bool IsHeld { get; private set; }

    /// <summary>Whether the middle button is down.</summary>
    public static bool IsMiddleHeld { get; private set; }

    /// <summary>Notches of the wheel in this frame, upwards positive.</summary>
    public static float Wheel { get; private set; }

    /// <summary>Reports that the pointer has moved.</summary>
    public static void Move(Vector2 point)
    {
        if (Reported is [.., { Change: Change.Move }]) Reported[^1] = (Change.Move, point);
        else Reported.Add((Change.Move, point));
    }

    /// <summary>Reports that the left button went down.</summary>
    public static void Press(Vector2 point) => Reported.Add((Change.Press, point));

    /// <summary>Reports that the left button came up.</summary>
    public static void Release(Vector2 point) => Reported.Add((Change.Release, point));

    /// <summary>Reports that the middle button went down.</summary>
    public static void PressMiddle(Vector2 point) => Reported.Add((Change.PressMiddle, point));

    /// <summary>Reports that the middle button came up.</summary>
    public static void ReleaseMiddle(Vector2 point) => Reported.Add((Change.ReleaseMiddle, point));

    /// <summary>Reports notches of the wheel, upwards positive.</summary>
    public static void Scroll(float notches) => Reported.Add((Change.Scroll, new Vector2(0, notches)));

    /// <summary>When it was moved, pressed or released last, in unscaled time.</summary>
    public static double StirredAt { get; private set; }

    [OnGameStart]
    private static void Reset()
    {
        Reported.Clear();
        StirredAt = double.NegativeInfinity;
        Position = Movement = Vector2.Zero;
        IsPressed = IsReleased = IsHeld = IsMiddleHeld = false;
        Wheel = 0;
    }

    /// <summary>Reports that all buttons came up, as when the window loses them.</summary>
    internal static void ReleaseAll()
    {
        Release(Position);
        ReleaseMiddle(Position);
    }

    /// <summary>Takes over what was reported. A press and a release never fall into the same frame, so that no short tap is lost.</summary>
    internal static void Step()
    {
        var before = Position;
        IsPressed = IsReleased = false;
        Wheel = 0;
        var taken = 0;
        while (taken < Reported.Count && !MustWait(Reported[taken].Change)) Take(Reported[taken++]);
        Reported.RemoveRange(0, taken);
        Movement = Position - before;
        if (Movement != Vector2.Zero || IsHeld || IsReleased) StirredAt = Clock.UnscaledTime;
    }

    private static bool MustWait(Change change) => (IsPressed || IsReleased) && change is (Change.Press or Change.Release);

    private static void Take((Change Change, Vector2 Value) report)
    {
        if (report.Change == Change.Scroll)
        {
            Wheel += report.Value.Y;
            return;
        }
        Position = report.Value;
        switch (report.Change)
        {
            case Change.Press:
                IsPressed = !IsHeld;
                IsHeld = true;
                break;
            case Change.Release:
                IsReleased = IsHeld;
                IsHeld = false;
                break;
            case Change.PressMiddle: IsMiddleHeld = true; break;
            case Change.ReleaseMiddle: IsMiddleHeld = false; break;
        }
    }
}
