/*
 * Builds the layer of air that three kitchen backgrounds share, with two paths and two butterflies
 * in it. The objects Fly1 and Fly2 carry the points of the paths, and each butterfly gets a
 * ButterflyEffect with its number and a picture whose wings beat in a loop.
 */
namespace Talmoria;

/// <summary>Two butterflies that find their way from the garden into a kitchen and out again, behind the customers.</summary>
public static class KitchenButterflies
{
    private const float Size = 30;
    private const float BeatTime = 0.12f;

    /// <summary>
    /// The wings narrow to 0.35 and open again to 1, 0.12 seconds each. Ending at full width lets
    /// the loop start over without a jump.
    /// </summary>
    private static readonly AnimStep[] Beat = [new(BeatTime) { ScaleX = 0.35f }, new(BeatTime) { ScaleX = 1 }];
    private static readonly Vector2[] Rightwards =
        [new(-700, 190), new(-480, 130), new(-310, 215), new(-150, 120), new(20, 190), new(170, 90), new(330, 200), new(500, 140), new(700, 240)];
    private static readonly Vector2[] Leftwards = [new(700, 120), new(460, 210), new(300, 110), new(120, 180), new(-60, 80), new(-230, 190), new(-420, 120), new(-700, 210)];

    [Template("Prefab/Restaurant/Background2")]
    [Template("Prefab/Restaurant/Background6")]
    [Template("Prefab/Restaurant/Background8")]
    internal static GameObject Build()
    {
        var air = new GameObject("Air");
        air.Add<Sorting>(static sorting => sorting.Order = 1);
        air.Area("Fly1", 0, 0, 0, 0).Add<ScenePath>(static path => path.Points = Rightwards);
        air.Area("Fly2", 0, 0, 0, 0).Add<ScenePath>(static path => path.Points = Leftwards);
        // The number picks the start as well as the ID, so butterfly 1 begins at the first point
        // of Fly1's path and butterfly 2 at that of Fly2's.
        for (var number = 1; number <= 2; number++) AddButterfly(air, number, number == 1 ? Rightwards[0] : Leftwards[0]);
        return air;
    }

    private static void AddButterfly(GameObject air, int number, Vector2 start)
    {
        var butterfly = air.Area($"Butterfly{number}", start.X, start.Y, 0, 0);
        butterfly.Add<ButterflyEffect>(flight => flight.ID = number);
        butterfly.Picture("fx/butterfly_1", 0, 0, Size).GameObject.Add<StepAnim>(static wings => (wings.Steps, wings.Loops) = (Beat, true));
    }
}
