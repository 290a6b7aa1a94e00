namespace Talmoria.Engine;

/// <summary>Where a picture can be touched: a grid over its solid part, in which each cell that shows something counts as a whole.</summary>
public sealed class TapMask
{
    private const int Cells = 32;

    private readonly uint[] rows;

    private TapMask(uint[] rows) => this.rows = rows;

    /// <summary>Whether something is seen at a place of the solid part, given as fractions with y upwards.</summary>
    public bool Contains(Vector2 part) =>
        part is { X: >= 0 and < 1, Y: > 0 and <= 1 } && (rows[(int)((1 - part.Y) * Cells)] >> (int)(part.X * Cells) & 1) != 0;

    internal static TapMask Read(BinaryReader reader)
    {
        var rows = new uint[Cells];
        for (var i = 0; i < Cells; i++) rows[i] = reader.ReadUInt32();
        return new TapMask(rows);
    }
}
