namespace Talmoria.Engine;

/// <summary>What a routine waits for before it goes on.</summary>
public readonly struct Wait
{
    internal enum Kind : byte { Frame, Seconds, Real, FrameEnd, Until, Routine }

    internal Kind What { get; private init; }
    internal float Time { get; private init; }
    internal object? Target { get; private init; }

    /// <summary>The next frame.</summary>
    public static Wait Frame => default;

    /// <summary>The end of this frame, after all late steps.</summary>
    public static Wait FrameEnd => new() { What = Kind.FrameEnd };

    /// <summary>The first frame after this much scaled time; at least one frame.</summary>
    public static Wait Seconds(float seconds) => new() { What = Kind.Seconds, Time = seconds };

    /// <summary>The first frame after this much unscaled time; at least one frame.</summary>
    public static Wait Real(float seconds) => new() { What = Kind.Real, Time = seconds };

    /// <summary>The first later frame in which the condition holds.</summary>
    public static Wait Until(Func<bool> condition) => new() { What = Kind.Until, Target = condition };

    /// <summary>The end of another routine.</summary>
    public static Wait For(Routine routine) => new() { What = Kind.Routine, Target = routine };
}
