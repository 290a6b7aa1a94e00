namespace Talmoria;

/// <summary>Lets the player move and zoom the decoration.</summary>
public sealed partial class PichZoom : Component
{
    private static Instance<PichZoom> instance;

    public static PichZoom? Instance => instance.Value;

    /// <summary>The view is held where it is.</summary>
    public bool blockMove { get; set; }

    protected override void OnEnable() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);
}
