namespace Talmoria.Engine;

/// <summary>One step of a <see cref="StepAnim"/>: everything that is set is reached in the same time. A step that sets nothing is a pause.</summary>
/// <param name="Seconds">How long it takes.</param>
public sealed record AnimStep(float Seconds)
{
    public float Delay { get; init; }

    public Ease Ease { get; init; }

    /// <summary>Begins together with the step before it.</summary>
    public bool WithLast { get; init; }

    /// <summary>Distance from the resting place.</summary>
    public Vector2? Offset { get; init; }

    /// <summary>Both factors of the resting scale.</summary>
    public float? Scale { get; init; }

    /// <summary>Factor of the resting width.</summary>
    public float? ScaleX { get; init; }

    /// <summary>Factor of the resting height.</summary>
    public float? ScaleY { get; init; }

    /// <summary>Angle, reached the shortest way.</summary>
    public float? Rotation { get; init; }

    /// <summary>Alpha of the canvas group, or of the graphic when there is no group.</summary>
    public float? Alpha { get; init; }

    /// <summary>Called at the end of the step.</summary>
    public Action? Done { get; init; }
}
