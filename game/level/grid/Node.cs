namespace Talmoria;

/// <summary>A place of the grid as a search sees it.</summary>
public sealed class Node(Vector2 position)
{
    public List<Node> LstAdjacentNode { get; } = [];

    public float PosX { get; } = position.X;

    public float PosY { get; } = position.Y;

    /// <summary>The place from which the search came here.</summary>
    public Node? Parent { get; set; }

    public void Clear() => Parent = null;
}
