namespace Talmoria;

/// <summary>What may hang on the bar for a feast.</summary>
public sealed class FeastDecoration : Component
{
    private const float Size = 58;

    private static readonly (float Big, float Small) UsualEdge = (400, 364);

    private static readonly Dictionary<int, (float Big, float Small)> Edges = new()
    {
        [1] = (332, 295),
        [2] = (300, 270),
        [3] = (450, 420),
        [4] = (395, 344),
        [5] = (445, 407),
        [8] = (330, 293),
        [9] = (454, 359),
        [10] = (364, 330),
    };

    public GameObject? objSnow;
    public GameObject? objDecoL;
    public GameObject? objDecoR;
    public GameObject? objIconDecoL;
    public GameObject? objIconDecoR;

    public static FeastDecoration AddTo(GameObject board) =>
        board.Add<FeastDecoration>(feast => (feast.objIconDecoL, feast.objIconDecoR) = (Seasonal(board, "ui/level/deco_pumpkin"), Seasonal(board, "ui/level/deco_ghost")));

    /// <summary>Hangs it on the edges of the bar, which is big with a rule.</summary>
    public void Place(bool isBig)
    {
        Place(objSnow, isBig ? 24.5f : 82, -18.7f);
        Place(objIconDecoL, isBig ? -268.2f : -213, -45.4f);
        Place(objIconDecoR, isBig ? 265 : 208, -49.4f);
        if (GameSetting.IDRestaurant is < 1 or > 10) return;
        var (big, small) = Edges.GetValueOrDefault(GameSetting.IDRestaurant, UsualEdge);
        Place(objDecoL, isBig ? -big : -small, -10.8f);
        Place(objDecoR, isBig ? big : small, -10.8f);
    }

    private static GameObject Seasonal(GameObject board, string picture)
    {
        var thing = board.Picture(picture, 0, 0, Size).GameObject;
        thing.Add<DisableHallowen>();
        return thing;
    }

    private static void Place(GameObject? thing, float x, float y)
    {
        if (thing != null) thing.LocalPosition = new Vector2(x, y);
    }
}
