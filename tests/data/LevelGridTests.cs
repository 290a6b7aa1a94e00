/*
 * Checks the search for a way through the level's grid and the step from a tapped point to a node.
 * Nodes are numbered row by row, 28 to a row, so node 65 lies in row 2, column 9.
 */
using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class LevelGridTests : IDisposable
{
    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_search_finds_open_ways_and_gives_up_on_closed_ones()
    {
        var cells = new int[Common.sizeMapY, Common.sizeMapX];
        // Closes column 10 from top to bottom, which parts the grid in two. Node 65 is on the near
        // side of it and node 20 beyond, so its way stays empty.
        for (var row = 0; row < Common.sizeMapY; row++) cells[row, 10] = 1;
        var graph = new Graph(cells);
        Assert.Equal([2, 3, 4, 0], new[] { 0, 1, 29, 10 }.Select(node => graph.LstNode[node].LstAdjacentNode.Count));

        var way = Run(graph, 0, 65);
        Assert.Same(graph.LstNode[0], way[0]);
        Assert.Same(graph.LstNode[65], way[^1]);
        Assert.All(way.Zip(way.Skip(1)), static step => Assert.Contains(step.Second, step.First.LstAdjacentNode));
        Assert.Single(Run(graph, 5, 5));
        Assert.Empty(Run(graph, 0, 20));
    }

    [Theory]
    [InlineData(-1036.8f, -396, 0)]
    [InlineData(1036.8f, 396, 335)]
    [InlineData(-1030, -330, 28)]
    [InlineData(-1036.8f, -360, -1)]
    [InlineData(0, 500, -1)]
    public void A_tap_belongs_to_the_place_around_it(float x, float y, int node)
    {
        var ground = Scenes.Current.Add("Ground");
        ground.LocalScale = new Vector2(0.5f);
        var input = ground.Add<InputController>(input => input.MyCanvas = ground);
        // The halved ground shows that its scale is taken out again. Places are 76.8 by 72 apart,
        // and y = -360 lies just between two rows and belongs to none.
        input.GetPositionTouchLocal(ground.ToCanvas(new Vector2(x, y)));
        Assert.Equal(node, input.ConvertPositionCanvasToPostionNode());
    }

    private static List<Node> Run(Graph graph, int start, int goal)
    {
        var search = new Search(graph);
        search.Start(graph.LstNode[start], graph.LstNode[goal]);
        while (!search.finished) search.Step();
        return search.path;
    }
}
