namespace Talmoria;

/// <summary>Many still pictures that are drawn as one.</summary>
public sealed class Scenery : Graphic
{
    private readonly record struct Piece(Picture Picture, Rect Area);

    private readonly List<Piece> pieces = [];

    public int Count => pieces.Count;

    /// <summary>Adds a picture above all others; a negative width mirrors it.</summary>
    public void Add(Picture picture, Rect area) => pieces.Add(new Piece(picture, area));

    public override bool Contains(Vector2 localPoint) => false;

    protected override void Draw(Painter painter)
    {
        var place = GameObject.World;
        foreach (var piece in pieces) painter.Draw(piece.Picture, place, piece.Area, Color);
    }
}
