namespace Talmoria;

/// <summary>Looks for a way through the grid, one place at each step. It wanders by chance, so the way isn't always the shortest.</summary>
public sealed class Search(Graph graph)
{
    public List<Node> reachable { get; private set; } = [];

    public List<Node> explored { get; private set; } = [];

    /// <summary>The way from start to goal, once it is found.</summary>
    public List<Node> path { get; private set; } = [];

    public Node? goalNode { get; private set; }

    public int iterations { get; private set; }

    public bool finished { get; private set; }

    public void Start(Node start, Node goal)
    {
        reachable = [start];
        goalNode = goal;
        explored = [];
        path = [];
        iterations = 0;
        foreach (var node in graph.LstNode) node.Clear();
    }

    public void Step()
    {
        if (path.Count > 0) return;
        if (reachable.Count == 0)
        {
            finished = true;
            return;
        }
        iterations++;
        var node = ChooseNode();
        if (node == goalNode)
        {
            for (var at = node; at != null; at = at.Parent) path.Insert(0, at);
            finished = true;
            return;
        }
        reachable.Remove(node);
        explored.Add(node);
        foreach (var adjacent in node.LstAdjacentNode) AddAdjacent(node, adjacent);
    }

    private Node ChooseNode() => reachable[Chance.Range(0, reachable.Count)];

    private void AddAdjacent(Node node, Node adjacent)
    {
        if (explored.Contains(adjacent) || reachable.Contains(adjacent)) return;
        adjacent.Parent = node;
        reachable.Add(adjacent);
    }
}
