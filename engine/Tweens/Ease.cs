namespace Talmoria.Engine;

/// <summary>How a movement gains and loses speed.</summary>
public enum Ease
{
    /// <summary>The default: quick at first, then slower.</summary>
    OutQuad,
    Linear,
    InQuad,
    InOutQuad,
    InSine,
    InCubic,
    OutCubic,
    OutQuart,
    InOutQuart,
    InCirc,
    OutCirc,
    OutExpo,
    InBack,
    OutBack,
    InOutBack,
    OutElastic,
    OutBounce,

    /// <summary>Shoots to the goal, swings around the start and ends there.</summary>
    Punch,
}
