/*
 * Builds the wall piece for another restaurant background: a clipped glass whose water holds five
 * fish and five bubbles, and a leaping thing beside it. Fill puts this component on the water, and
 * the base class reads the ways below by index when it is enabled and again at each turn. Fish
 * places pass through Depth first, while bubble places are used as they stand.
 */
namespace Talmoria;

/// <summary>The tank on the wall of the seafood restaurant: five fish swim to and fro, and bubbles rise.</summary>
public sealed class FishTankControl : FishTank
{
    /// <summary>
    /// Depth squeezes heights to a quarter and lifts them by 64: y = -84 becomes 64 - 21 = 43, and
    /// y = 100 becomes 89. The ways below can therefore keep their full heights and still end up in
    /// a narrow band near the top.
    /// </summary>
    private const float Surface = 64;
    private const float Spread = 0.25f;

    /// <summary>
    /// The entries follow the fish numbers, as in Back. Each way starts with a jump to its Start,
    /// so a Start far from where the other list ends shows as a jump, unless it lies beyond the
    /// glass edge at x = 340 or -340.
    /// </summary>
    protected override Swim[] Outward =>
    [
        new(new(-341.3f, 36), [new(-255, 13.7f), new(-160, -21), new(-17, -7), new(103, 16), new(330, 36)], 10, Ease.Linear, 0),
        new(new(-320, -84), [new(-320, -84), new(-110, -47), new(320, 100)], 6, Ease.OutQuad, 0),
        new(new(-330, -18), [new(-330, 18), new(-28, 50), new(320, 0)], 6, Ease.Linear, 1),
        new(new(-330, -18), [new(-360, -40), new(81, 10), new(365, 42)], 8, Ease.Linear, 2),
        new(new(-330, -18), [new(-320, -54), new(-110, -7), new(320, -50)], 10, Ease.Linear, 2),
    ];

    protected override Swim[] Back =>
    [
        new(new(338, 36), [new(180, 2.6f), new(-40, -23), new(-340, 54)], 10, Ease.Linear, 0),
        new(new(327, -85), [new(327, -85), new(105, -38), new(-205, 66), new(-322, 60)], 6, Ease.OutQuad, 0),
        new(new(320, 0), [new(320, 0), new(-8, 46), new(-325, 34)], 6, Ease.Linear, 0),
        new(new(366, -42), [new(366, -42), new(70, 71), new(-108, -37), new(-362, 87)], 10, Ease.Linear, 0),
        new(new(366, -42), [new(327, -35), new(105, 28), new(-205, 26), new(-322, 10)], 12, Ease.Linear, 0),
    ];

    /// <summary>
    /// One way for each bubble, which must hold at least one point, since the bubble is put on the
    /// first before it rises.
    /// </summary>
    protected override Vector2[][] Rises =>
    [
        [new(-291, -77), new(-270, -60), new(-285.7f, -40), new(-254.3f, -11.8f), new(-275.8f, 16.3f), new(-253.7f, 50), new(-285.3f, 78.4f), new(-250, 119)],
        [new(-283.6f, -57.8f), new(-251.9f, -30.4f), new(-284.2f, 2.5f), new(-242.1f, 36.7f), new(-261, 59.3f), new(-237.2f, 83.1f), new(-278.1f, 116)],
        [new(224.3f, -119.6f), new(197.9f, -80.3f), new(211.4f, -46), new(199.2f, -5), new(236.4f, 38.6f), new(219.6f, 59.1f), new(202, 85.4f), new(219.6f, 122)],
        [new(207.1f, -132.9f), new(254.5f, -71.7f), new(222.4f, -36.5f), new(247.6f, -2.1f), new(232.3f, 19.3f), new(259.1f, 48.4f), new(248.4f, 79), new(269.3f, 113)],
        [new(220.8f, -132.2f), new(226, -92.9f), new(206.8f, -60.7f), new(237.3f, -30.2f), new(219.8f, -6.6f), new(232.9f, 20.5f), new(213.7f, 51.9f), new(246.9f, 113.8f)],
    ];

    // Above the customers' heads, on which a fish would look like a hat.
    protected override Vector2 Depth(Vector2 place) => new(place.X, Surface + Spread * place.Y);

    [Template("Prefab/Restaurant/Background3")]
    private static GameObject Build()
    {
        var wall = new GameObject("Wall");
        wall.Add<Sorting>(static sorting => sorting.Order = 1);
        var glass = wall.Area("FishTank", 0, 162, 514, 190);
        glass.Add<Clip>();
        var water = glass.Area("Water", 0, 0, 0, 0);
        // 514 / 680 is about 0.76, so the 190 high glass shows heights of about -126 to 126 in
        // water units. A bubble that starts at -132.9 comes in from below the edge.
        water.LocalScale = new Vector2(glass.Size.X / Width);
        Fill<FishTankControl>(water, 5, 5);
        AddLeaps(wall);
        return wall;
    }

    // Out in the sea, which is seen through the left porthole: they stay below its horizon.
    private static void AddLeaps(GameObject wall)
    {
        var leaps = Templates.Create<AnimFishFlyController>(wall);
        (leaps.GameObject.LocalPosition, leaps.GameObject.LocalScale) = (new Vector2(-478, 122), new Vector2(0.45f));
        (leaps.vec1, leaps.vec2) = (Vector2.Zero, new Vector2(20, -16));
        leaps.GameObject.SetActive(true);
    }
}
