namespace Talmoria;

/// <summary>A guest.</summary>
public sealed partial class CustomerObject : Component
{
    /// <summary>The dishes that are still missing.</summary>
    public List<int> ProductID = [];
}
