namespace Talmoria;

/// <summary>The decoration that is shown.</summary>
public sealed partial class DecorateController : Component
{
    private static Instance<DecorateController> instance;

    public static DecorateController? Instance => instance.Value;

    /// <summary>The area: 1 or 2.</summary>
    public int IDDecorate { get; set; } = 1;

    protected override void OnEnable() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);
}
