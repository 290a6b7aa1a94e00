namespace Talmoria.Engine;

/// <summary>A component that knows how large its object should be to show all of it.</summary>
public interface IFitted
{
    /// <summary>The size in which everything is shown.</summary>
    Vector2 PreferredSize { get; }
}
