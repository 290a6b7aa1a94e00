/*
 * Registers the gallery's scene and builds a plain backdrop for it: a wall over the whole area
 * and, added after it, a floor that covers only the lowest quarter.
 */
namespace Talmoria.Gallery;

/// <summary>The quiet room in which everything but whole scenes is shown.</summary>
internal static class GalleryScene
{
    public const string Name = "Gallery";

    private const int Index = 9000;

    [Scene(Index, Name)]
    private static void Build(Scene scene)
    {
        var wall = scene.Add("Wall");
        wall.Stretch();
        wall.Add<Image>(image => image.Color = Color.Parse("#E4D3DC"));
        var floor = scene.Add("Floor");
        floor.Stretch();
        floor.AnchorMax = new Vector2(1, 0.25f);
        floor.Add<Image>(image => image.Color = Color.Parse("#D3BECA"));
    }
}
