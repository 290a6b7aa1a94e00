namespace Talmoria;

/// <summary>What may hang on the bar for a feast.</summary>
public sealed class FeastDecoration : Component
{
    private const float Size = 58;

    public GameObject objIconDecoL = null!;
    public GameObject objIconDecoR = null!;

    public static FeastDecoration AddTo(GameObject board) =>
        board.Add<FeastDecoration>(feast => (feast.objIconDecoL, feast.objIconDecoR) = (Seasonal(board, "ui/level/deco_pumpkin"), Seasonal(board, "ui/level/deco_ghost")));

    /// <summary>Hangs it on the edges of the bar, which is big with a rule.</summary>
    public void Place(bool isBig)
    {
        objIconDecoL.LocalPosition = isBig ? new Vector2(-268.2f, -45.4f) : new Vector2(-213, -45.4f);
        objIconDecoR.LocalPosition = isBig ? new Vector2(265, -49.4f) : new Vector2(208, -49.4f);
    }

    private static GameObject Seasonal(GameObject board, string picture)
    {
        var thing = board.Picture(picture, 0, 0, Size).GameObject;
        thing.Add<DisableHallowen>();
        return thing;
    }
}
