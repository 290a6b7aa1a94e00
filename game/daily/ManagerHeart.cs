namespace Talmoria;

/// <summary>Lets used hearts come back with time.</summary>
public sealed partial class ManagerHeart : Component
{
    private static Instance<ManagerHeart> instance;

    public static ManagerHeart? Instance => instance.Value;

    /// <summary>Gives the hearts whose time has come.</summary>
    public void updateHeart() { }

    /// <summary>Shows the hearts again.</summary>
    public void PlusHeart(EventName key, object? data) { }

    protected override void OnWake() => instance.Set(this);
}
