namespace Talmoria;

/// <summary>A place at the counter.</summary>
public sealed class BarClick : Component
{
    /// <summary>Who stands there.</summary>
    public CustomerObject? ObjCustomerCurrent;
}
