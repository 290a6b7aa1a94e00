namespace Talmoria;

/// <summary>The street behind the window of the donut shop.</summary>
public static class DonutStreet
{
    private const string Room = "kitchen/room_res1";
    private const float CarSize = 0.55f;
    private const int Walkers = 4;

    /// <summary>How much the glass pales what is behind it, so that nobody outside looks like a guest.</summary>
    private const float GlassAlpha = 0.3f;

    /// <summary>The panes, and the bars between them, from the middle of the room.</summary>
    private static readonly Rect Panes = new(-263, -29, 526, 242);

    private static readonly Color Faded = new(1, 0.97f, 0.97f, 0.85f);

    private static readonly (float X, float Width)[] Bars = [(-96, 16), (81, 18)];

    [Template("Prefab/Restaurant/Background1")]
    private static GameObject Build()
    {
        var street = new GameObject("Street");
        street.Add<Sorting>(static sorting => sorting.Order = 1);
        var window = street.Area("Window", Panes.Center.X, Panes.Center.Y, Panes.Width, Panes.Height);
        window.Add<Clip>();
        AddPeople(window);
        var road = window.Area("Road", -Panes.Center.X, -Panes.Height / 2 - 290, 0, 0);
        road.Area("Car", 0, 0, 0, 0).Add<CarDonut>(static car =>
        {
            car.localscale = new Vector2(CarSize);
            car.GameObject.Picture("rigs/car/car_1", 0, 64).Color = Faded;
            car.wheels = [.. new[] { -62f, 62f }.Select(x => car.GameObject.Picture("rigs/car/wheel", x, 23).GameObject)];
        });
        window.Area("Glass", 0, 0, Panes.Width, Panes.Height).Add<Image>(static glass => (glass.Alpha, glass.TakesTaps) = (GlassAlpha, false));
        foreach (var (x, width) in Bars) AddBar(street, x, width);
        return street;
    }

    private static void AddPeople(GameObject window)
    {
        var pavement = window.Area("Pavement", 0, -Panes.Height / 2 - 62, 0, 0);
        var (left, right) = (pavement.Area("Left", -400, 0, 0, 0), pavement.Area("Right", 400, 0, 0, 0));
        pavement.Add<ManageAI>(people => people.LstCus = [.. Enumerable.Range(1, Walkers).Select(number =>
        {
            var walker = pavement.Area($"Walker{number}", 0, 0, 0, 0);
            walker.LocalScale = new Vector2(0.5f);
            walker.SetActive(false);
            walker.Add<Rig>(rig => (rig.StartingAnimation, rig.Color, rig.TakesTaps) = ("walk", Faded, false));
            walker.Add<CusAI>(walk => (walk.targetBegin, walk.targetEnd) = (left, right));
            return walker;
        })]);
    }

    // The bars stand before the street, so they are drawn once more.
    private static void AddBar(GameObject street, float x, float width)
    {
        var room = Pictures.Get(Room);
        var part = new Rect((x + room.Size.X / 2) / room.Size.X, 0.5f - Panes.Top / room.Size.Y, width / room.Size.X, Panes.Height / room.Size.Y);
        street.Area("Bar", x + width / 2, Panes.Center.Y, width, Panes.Height).Add<Image>(bar =>
        {
            bar.TakesTaps = false;
            bar.Picture = new Picture
            {
                Name = room.Name,
                Page = room.Page,
                Size = new Vector2(width, Panes.Height),
                Solid = new Rect(0, 0, 1, 1),
                Uv = new Rect(room.Uv.X + room.Uv.Width * part.X, room.Uv.Y + room.Uv.Height * part.Y, room.Uv.Width * part.Width, room.Uv.Height * part.Height),
            };
        });
    }
}
