namespace Talmoria;

/// <summary>The sign before the first restaurant of a world.</summary>
public static class ItemSeparateWorld
{
    public const float Width = 132;

    public static void Create(GameObject list, int world, float left)
    {
        var sign = list.Area($"World{world}", left + Width / 2, 0, Width, 300);
        sign.Picture("map/arrow_world", 0, 30, 92);
        sign.Term(WorldMap.TermOf(world), 0, -48, Width, 66, 27, "Gold");
    }
}
