namespace Talmoria;

/// <summary>The sign before the first restaurant of a world. A world that the game lacks can be fetched here.</summary>
public static class ItemSeparateWorld
{
    public const float Width = 250;

    public static void Create(GameObject list, int world, float left)
    {
        var sign = list.Area($"World{world}", left + Width / 2, 0, Width, 300);
        sign.Picture($"feature/map/world_{world}", 0, 24, 240);
        sign.Term(WorldMap.TermOf(world), 0, -112, Width, 50, 32, "Gold");
        if (ContentPack.OfWorld(world) is { IsThere: false }) sign.RoundButton("ui/button/arrow_down", 0, -172, 62, () => DownBundleMap(world));
    }

    private static void DownBundleMap(int world)
    {
        AudioManage.instance.PlayButtonNormalClick();
        WorldMap.Instance?.Hide();
        UIController.Instance?.InitDownloadBundle();
        DownloadBundleMap.Instance?.StartDownloadMap("Navigation", world);
    }
}
