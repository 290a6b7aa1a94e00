namespace Talmoria.Engine;

/// <summary>How a value goes from one key of an animation to the next.</summary>
internal enum KeyEase : byte
{
    Sine,
    Linear,
    In,
    Out,
    Back,
    Step,
}
