namespace Talmoria;

/// <summary>A place at the counter.</summary>
public sealed class BarClick : Component
{
    /// <summary>Who stands there.</summary>
    public CustomerObject? ObjCustomerCurrent;

    /// <summary>A guest is on the way to the place or stands there.</summary>
    public bool IsLock;

    public TypeBar typeBar;
}
