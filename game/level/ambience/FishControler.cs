/*
 * Builds the wall piece for one restaurant background: a back picture, a clipped glass with scaled
 * water in it, and a front picture over both. Fill puts this component on the water, and the base
 * class then sends each fish along its Outward way, its Back way and so on while it is enabled.
 */
namespace Talmoria;

/// <summary>The small tank of the bistro, with three fish that swim ways of their own.</summary>
public sealed class FishControler : FishTank
{
    private const float TankWidth = 200;

    /// <summary>On the counter before the bookshelf.</summary>
    private static readonly Vector2 Place = new(-490, 20);

    /// <summary>
    /// Fish number n takes entry n - 1 here and in Back, so both need an entry for each fish that
    /// Fill is told to make.
    /// </summary>
    protected override Swim[] Outward =>
    [
        new(new(-341.3f, 36), [new(-255, 13.7f), new(-160, -15), new(-17, -7), new(103, 16), new(330, 36)], 10, Ease.Linear, 0),
        new(new(-320, -84), [new(-320, 135), new(-110, -15), new(320, 100)], 6, Ease.OutQuad, 0),
        new(new(-330, -18), [new(-910, 50), new(-940, 200), new(-380, 165)], 6, Ease.Linear, 1),
    ];

    protected override Swim[] Back =>
    [
        new(new(338, 36), [new(180, 2.6f), new(-40, -23), new(-340, 100)], 10, Ease.Linear, 0),
        new(new(327, -85), [new(327, -85), new(105, -38), new(-205, 66), new(-322, 112)], 6, Ease.OutQuad, 0),
        new(new(320, 0), [new(-380, 50), new(-930, 125), new(-932, 210)], 6, Ease.Linear, 0),
    ];

    protected override Vector2[][] Rises => [];

    [Template("Prefab/Restaurant/Background5")]
    private static GameObject Build()
    {
        var wall = new GameObject("Wall");
        wall.Add<Sorting>(static sorting => sorting.Order = 1);
        var tank = wall.Area("FishTank", Place.X, Place.Y, TankWidth, 0);
        // As pale as the room, so that it stays behind the customers.
        tank.Add<CanvasGroup>(static group => group.Alpha = 0.7f);
        tank.Picture("rigs/tank/back", 0, 0, TankWidth);
        var glass = tank.Area("Glass", 0, 0, TankWidth * 0.92f, TankWidth * 0.38f);
        glass.Add<Clip>();
        var water = glass.Area("Water", 0, 0, 0, 0);
        // The glass is 200 * 0.92 = 184 wide, so the scale is 184 / 680, about 0.27, and x = 340
        // lies on its edge. The third fish swims out to x = -940, where the clip hides it.
        water.LocalScale = new Vector2(glass.Size.X / Width);
        Fill<FishControler>(water, 3, 0);
        tank.Picture("rigs/tank/front", 0, 0, TankWidth);
        return wall;
    }
}
