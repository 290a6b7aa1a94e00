namespace Talmoria;

/// <summary>The street behind the window of the donut shop.</summary>
public static class DonutStreet
{
    private const string Room = "kitchen/room_res1";
    private const float CarSize = 0.55f;

    /// <summary>The panes, and the bars between them, from the middle of the room.</summary>
    private static readonly Rect Panes = new(-263, -29, 526, 242);

    private static readonly (float X, float Width)[] Bars = [(-96, 16), (81, 18)];

    [Template("Prefab/Restaurant/Street1")]
    private static GameObject Build()
    {
        var street = new GameObject("Street");
        street.Add<Sorting>(static sorting => sorting.Order = 1);
        var window = street.Area("Window", Panes.Center.X, Panes.Center.Y, Panes.Width, Panes.Height);
        window.Add<Clip>();
        var road = window.Area("Road", -Panes.Center.X, -Panes.Height / 2 - 290, 0, 0);
        road.Area("Car", 0, 0, 0, 0).Add<CarDonut>(static car =>
        {
            car.localscale = new Vector2(CarSize);
            car.GameObject.Picture("rigs/car/car_1", 0, 64).Color = new Color(1, 0.97f, 0.97f, 0.75f);
            car.wheels = [.. new[] { -62f, 62f }.Select(x => car.GameObject.Picture("rigs/car/wheel", x, 23).GameObject)];
        });
        foreach (var (x, width) in Bars) AddBar(street, x, width);
        return street;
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
