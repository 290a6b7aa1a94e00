namespace Talmoria.Engine;

/// <summary>Fades an object with all below it, and can keep taps away from them.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; } = 1;

    /// <summary>Whether what lies below this object answers taps. It catches them in any case.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Whether graphics below this object catch taps.</summary>
    public bool TakesTaps { get; set; } = true;
}
