namespace Talmoria.Engine;

/// <summary>What begins a <see cref="StepAnim"/>.</summary>
public enum AnimTrigger
{
    /// <summary>Every activation.</summary>
    Enable,

    /// <summary>The first frame of its life.</summary>
    Start,

    /// <summary>Only <see cref="StepAnim.Play"/>, for example as the callback of a button.</summary>
    Manual,
}
