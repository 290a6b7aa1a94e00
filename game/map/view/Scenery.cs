namespace Talmoria;

/// <summary>Many still pictures that are drawn as one. It is never turned.</summary>
public sealed class Scenery : Graphic
{
    private readonly record struct Piece(Picture Picture, Rect Area, float Left, float Right);

    private readonly List<Piece> pieces = [];

    public int Count => pieces.Count;

    /// <summary>Adds a picture above all others; a negative width mirrors it.</summary>
    public void Add(Picture picture, Rect area) => pieces.Add(new Piece(picture, area, Math.Min(area.X, area.Right), Math.Max(area.X, area.Right)));

    public override bool Contains(Vector2 localPoint) => false;

    protected override void Draw(Painter painter)
    {
        var place = GameObject.World;
        var left = GameObject.ToLocal(Screen.Size / -2).X;
        var right = GameObject.ToLocal(Screen.Size / 2).X;
        foreach (var piece in pieces)
        {
            if (piece.Left < right && piece.Right > left) painter.Draw(piece.Picture, place, piece.Area, Color);
        }
    }
}
