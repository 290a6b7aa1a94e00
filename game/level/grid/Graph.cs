/*
 * Turns a table of free and blocked cells into nodes linked to their neighbours, through which a
 * Search can then wander. The nodes stand row by row like the places of Map, so that At finds one
 * by row and column.
 */
namespace Talmoria;

/// <summary>The grid with the ways between its places. A cell with 1 is blocked: no way leads out of it.</summary>
public sealed class Graph
{
    private const int Blocked = 1;

    public Graph(int[,] grid)
    {
        LstNode = [.. MyMap.LstNodePostion.Take(grid.Length).Select(static place => new Node(place))];
        for (var row = 0; row < Rows; row++)
        {
            for (var column = 0; column < Columns; column++)
            {
                // Neighbours still lead into a blocked cell, so it can end a way but not carry one
                // on.
                if (grid[row, column] == Blocked) continue;
                var ways = At(row, column).LstAdjacentNode;
                if (row < Rows - 1) ways.Add(At(row + 1, column));
                if (row > 0) ways.Add(At(row - 1, column));
                if (column < Columns - 1) ways.Add(At(row, column + 1));
                if (column > 0) ways.Add(At(row, column - 1));
            }
        }
    }

    public int Rows { get; } = Common.sizeMapY;

    public int Columns { get; } = Common.sizeMapX;

    public Node[] LstNode { get; }

    public Map MyMap { get; } = Map.Instance;

    private Node At(int row, int column) => LstNode[row * Columns + column];
}
