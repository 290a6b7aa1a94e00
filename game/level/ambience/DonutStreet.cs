/*
 * Builds the view behind the kitchen of restaurant 1, with walkers on a pavement and a car on a
 * road. The walkers are added to the window's view before the road, and the glass and the closing
 * of the window come last. CarDonut drives the car, while ManageAI and CusAI get the walkers and
 * their two ends.
 */
namespace Talmoria;

/// <summary>The street behind the window of the donut shop.</summary>
public static class DonutStreet
{
    private const float CarSize = 0.55f;
    private const float WalkerSize = 0.34f;
    private const float WalkerAlpha = 0.5f;
    private const int Walkers = 4;

    private static readonly Rect Panes = new(-263, -29, 526, 242);

    [Template("Prefab/Restaurant/Background1")]
    private static GameObject Build()
    {
        var street = new GameObject("Street");
        var window = new KitchenWindow(street, "kitchen/room_res1", Panes);
        AddPeople(window.View);
        // CarDonut drives at a height of 295, so the road lies far below: -121 - 290 = -411, and
        // the car ends up at -116, just above the lower edge of the panes.
        var road = window.View.Area("Road", -Panes.Center.X, -Panes.Height / 2 - 290, 0, 0);
        road.Area("Car", 0, 0, 0, 0).Add<CarDonut>(static car =>
        {
            // The size goes into localscale because CarDonut overwrites the object's own scale at
            // each drive.
            car.localscale = new Vector2(CarSize);
            car.GameObject.Picture("rigs/car/car_1", 0, 64).Color = KitchenWindow.Faded;
            car.wheels = [.. new[] { -62f, 62f }.Select(x => car.GameObject.Picture("rigs/car/wheel", x, 23).GameObject)];
        });
        window.AddGlass();
        window.Close((-96, 16), (81, 18));
        return street;
    }

    private static void AddPeople(GameObject window)
    {
        var pavement = window.Area("Pavement", 0, -Panes.Height / 2 - 26, 0, 0);
        // The ends at 400 to either side lie beyond the panes, which reach only 263, so walkers
        // turn up and vanish out of sight.
        var (left, right) = (pavement.Area("Left", -400, 0, 0, 0), pavement.Area("Right", 400, 0, 0, 0));
        pavement.Add<ManageAI>(people => people.LstCus = [.. Enumerable.Range(1, Walkers).Select(number =>
        {
            var walker = pavement.Area($"Walker{number}", 0, 0, 0, 0);
            walker.LocalScale = new Vector2(WalkerSize);
            walker.SetActive(false);
            walker.Add<Rig>(rig => (rig.StartingAnimation, rig.Color, rig.TakesTaps) = ("walk", KitchenWindow.Faded.WithAlpha(WalkerAlpha), false));
            walker.Add<CusAI>(walk => (walk.targetBegin, walk.targetEnd) = (left, right));
            return walker;
        })]);
    }
}
