namespace Talmoria;

/// <summary>How a restaurant stands in the list of worlds.</summary>
public enum StatusRes
{
    Lock,
    Unlock,
    Complete,
    Commingsoon,
}
