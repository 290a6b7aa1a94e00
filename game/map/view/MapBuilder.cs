/*
 * Builds the map of one world under a single ground object, over many frames. Build creates the
 * surface, the ground and its camera at once and returns the routine Fill, whose steps run only as
 * the caller advances it. Fill goes from back to front: sky, ground tiles, standing things, the
 * path with levels and gate, balloons, foreground. On the way it hands nodes, sights, cook and
 * gate to ManageLevel, arrows and sign to ObjectMap, and figures to MapCulling, which switches
 * them off out of sight. Places from the land data pass through MapLand.At, which turns pixels
 * with y downwards into map space with y upwards.
 */
namespace Talmoria;

/// <summary>Puts the land of a world together: ground, scenery, figures and what belongs to the player's progress.</summary>
public sealed class MapBuilder
{
    /// <summary>
    /// Keyed by the name of the rig. Move looks here last, after birds, cars and swans; a figure
    /// that matches nothing stays where it was placed.
    /// </summary>
    private static readonly Dictionary<string, (float Speed, float Reach, float Wave)> Habits = new()
    {
        ["map/duck"] = (11, 26, 0),
        ["map/boat_sail"] = (7, 70, 0),
        ["map/boat_fish"] = (9, 80, 0),
        ["map/boat_tour"] = (12, 130, 0),
        ["map/boat_row"] = (5, 26, 0),
        ["map/gondola"] = (8, 50, 0),
        ["map/crab"] = (10, 22, 0),
    };

    private const float CloudDistance = 520f;
    /// <summary>
    /// Comes on top of the 260 units that MapCulling grants anyway, so the snow runs while its
    /// middle is within 790 units of the view.
    /// </summary>
    private const float SnowReach = 530;
    private const float SnowScale = 0.8f;

    private readonly int world;
    private readonly MapLand land;
    private readonly GameObject ground;
    private readonly ManageLevel levels;
    private readonly MapCulling culling;
    /// <summary>
    /// Still things gather in this Scenery until a figure or a sight sets it to null. Tree, tree,
    /// duck, tree thus give two Sceneries with the duck between them, which keeps the order of
    /// depth.
    /// </summary>
    private Scenery? run;

    private MapBuilder(int world, MapLand land, GameObject ground, ManageLevel levels)
    {
        this.world = world;
        this.land = land;
        this.levels = levels;
        this.ground = ground;
        culling = ground.Add<MapCulling>();
    }

    /// <summary>Builds the land of a world as something that the player drags, one thing after the other.</summary>
    public static IEnumerator<Wait> Build(GameObject parent, int world, ManageLevel levels, ObjectMap objects)
    {
        var land = MapLand.Of(world);
        var surface = new GameObject("Map", parent);
        surface.Stretch();
        surface.Add<Toucher>();
        var ground = new GameObject("Main Camera", surface);
        var camera = ground.Add<CameraMapManager>(camera => camera.Land = land.Area);
        return new MapBuilder(world, land, ground, levels).Fill(camera, objects);
    }

    private IEnumerator<Wait> Fill(CameraMapManager camera, ObjectMap objects)
    {
        var back = new GameObject("Back", ground);
        AddTiles(back.Add<Scenery>(), land.back.tiles);
        yield return Wait.Frame;
        AddClouds(back);
        yield return Wait.Frame;
        AddTiles(new GameObject("Ground", ground).Add<Scenery>(), land.tiles);
        yield return Wait.Frame;
        // A smaller y lies further back, so it is added first and later things cover it. The sort
        // is stable: at equal y, props come before restaurants and restaurants before landmarks.
        foreach (var (thing, add) in Standing().OrderBy(static standing => standing.Thing.y))
        {
            add(thing);
            yield return Wait.Frame;
        }
        var path = new GameObject("Path", ground);
        levels.Cook = MCMap.Create(path).GameObject;
        foreach (var level in land.levels)
        {
            levels.Nodes[level.level] = DragSelectLevel.Create(path, level.level, land.At(level), land.nodeScale).GameObject;
            yield return Wait.Frame;
        }
        // The gate takes its place from the node of its level, and its Refresh gives up when there
        // is none, so the nodes come first. Unlike the restaurants and landmarks, it is not handed
        // to the culling.
        levels.Gate = GateSight.Create(path);
        levels.Sights.Add(levels.Gate);
        yield return Wait.Frame;
        AddWaysOut(path, objects);
        yield return Wait.Frame;
        AdsCustomer.Create(path);
        new GameObject("Balloons", ground).Add<ManageAdsButtonMap>();
        yield return Wait.Frame;
        var front = new GameObject("Front", ground);
        var plants = front.Add<Scenery>();
        foreach (var plant in land.front.items) AddPicture(plants, plant);
        if (land.snow is { } quarter) AddSnow(quarter);
        camera.AddLayer(back, land.back.factor);
        camera.AddLayer(front, land.front.factor);
    }

    private void AddSnow(MapPlace quarter)
    {
        var snow = new GameObject("Snow", ground) { LocalPosition = land.At(quarter), LocalScale = new Vector2(SnowScale) };
        culling.Add(snow.Add<Effect>(static snow => (snow.DataName, snow.Rate) = ("snow", 0.6f)), SnowReach);
    }

    private void AddWaysOut(GameObject path, ObjectMap objects)
    {
        objects.manageLevel = levels;
        objects.btnNextWorld = Arrow(path, "NextWorld", land.At(land.nextWorld), 1);
        objects.animHandNewWord = objects.btnNextWorld.GameObject.PointingHand(new Vector2(14, -16)).GameObject;
        if (land.previousWorld is { } previous) objects.btnPreviousWorld = Arrow(path, "PreviousWorld", land.At(previous), -1);
        var sign = path.Picture(MapThing.NameOf(land.comingSoon.svg), 0, 0);
        (sign.GameObject.Pivot, sign.GameObject.LocalPosition) = (new Vector2(0.5f, 0), land.At(land.comingSoon));
        sign.MakeButton(AnimComingSoon.ClickbtnCom);
        AnimComingSoon.AddTo(sign.GameObject.Area("Air", 0, 120, 0, 0));
        objects.objComingSoon = sign.GameObject;
        AddFigure(land.car);
        // AddFigure has just put the car at the end of the ground's children; anything added to
        // the ground in between would be taken for it.
        if (world == 1) objects.AnimCar = ground.Children[^1];
    }

    private static Button Arrow(GameObject path, string name, Vector2 place, int side)
    {
        var arrow = path.Picture("map/arrow_world", 0, 0).MakeButton();
        (arrow.GameObject.Name, arrow.GameObject.LocalPosition, arrow.GameObject.LocalScale) = (name, place, new Vector2(side, 1));
        return arrow;
    }

    private IEnumerable<(MapThing Thing, Action<MapThing> Add)> Standing() =>
        land.props.Select(prop => (prop, (Action<MapThing>)(prop.rig.Length > 0 ? AddFigure : AddStill)))
            .Concat(land.restaurants.Select(restaurant => (restaurant, (Action<MapThing>)AddRestaurant)))
            .Concat(land.landmarks.Select(landmark => (landmark, (Action<MapThing>)AddLandmark)));

    private void AddTiles(Scenery scenery, List<string> tiles)
    {
        var corner = land.At(0, 0);
        foreach (var tile in tiles)
        {
            var picture = Pictures.Get(MapThing.NameOf(tile));
            // The corner is at the top left and y grows upwards, so the rectangle starts one
            // picture height lower. Each tile begins where the last one ended: with an origin of
            // 100 and tiles 500 wide, at -100, 400 and 900.
            scenery.Add(picture, new Rect(corner.X, corner.Y - picture.Size.Y, picture.Size.X, picture.Size.Y));
            corner.X += picture.Size.X;
        }
    }

    private void AddClouds(GameObject sky)
    {
        // A slower layer passes less of itself by the view: at a factor of 0.5, land 4000 wide
        // needs 2000 units of sky plus the width of a screen.
        var area = land.Area with { Width = land.Area.Width * land.back.factor + Screen.NormalWidth };
        for (var x = area.X; x < area.Right; x += CloudDistance)
        {
            var place = new Vector2(x + Chance.Range(0, CloudDistance), area.Top - Chance.Range(75f, 190f));
            var cloud = new GameObject("Cloud", sky) { LocalPosition = place, LocalScale = new Vector2(Chance.Range(0.55f, 0.95f)) };
            cloud.Add<Image>(static image => (image.PictureName, image.TakesTaps) = (Chance.Range(0, 2) == 0 ? "map/cloud_1" : "map/cloud_2", false)).SetNativeSize();
            Roam(cloud, Chance.Range(4f, 9f), 2, area);
        }
    }

    // Still things between two figures are drawn together.
    private void AddStill(MapThing thing) => AddPicture(run ??= new GameObject("Scenery", ground).Add<Scenery>(), thing);

    private void AddPicture(Scenery scenery, MapThing thing)
    {
        var picture = Pictures.Get(MapThing.NameOf(thing.svg));
        var size = picture.Size * thing.s;
        var (foot, side) = (land.At(thing), thing.flip ? -1 : 1);
        // A flipped picture gets a negative width, and its foot stays put. With the foot at 100, a
        // width of 40 and px 0.25, it spans 90 to 130 unflipped, and 110 back to 70 flipped. py
        // counts from the top, so 1 puts the lower edge on the foot.
        scenery.Add(picture, new Rect(foot.X - side * thing.px * size.X, foot.Y - (1 - thing.py) * size.Y, side * size.X, size.Y));
    }

    private void AddFigure(MapThing thing)
    {
        var figure = Place(thing);
        var rig = figure.Add<Rig>(rig => (rig.DataName, rig.StartingAnimation, rig.TakesTaps) = (MapThing.NameOf(thing.rig), thing.anim, false));
        // A random start keeps figures of the same kind from moving in step.
        rig.Time = Chance.Range(0f, 3f);
        culling.Add(rig);
        Move(figure, rig.DataName);
    }

    private void AddRestaurant(MapThing thing) => AddSight(ResMap.Create(ground, thing, land.At(thing)));

    private void AddLandmark(MapThing thing) => AddSight(Landmark.Create(ground, thing, land.At(thing)));

    private void AddSight(MapSight sight)
    {
        run = null;
        culling.Add(sight.Figure);
        levels.Sights.Add(sight);
    }

    private GameObject Place(MapThing thing)
    {
        run = null;
        var scale = new Vector2(thing.flip ? -thing.s : thing.s, thing.s);
        return new GameObject(System.IO.Path.GetFileNameWithoutExtension(thing.rig), ground) { LocalPosition = land.At(thing), LocalScale = scale };
    }

    private void Move(GameObject figure, string kind)
    {
        if (kind is "map/gull" or "map/bird") Roam(figure, Chance.Range(26f, 44f), 9, land.Area);
        else if (kind.StartsWith("map/car_", StringComparison.Ordinal)) Roam(figure, 34, 0, Street());
        else if (kind == "map/swan")
        {
            // It swims to the left of where it begins; its place is in the middle.
            figure.LocalPosition += new Vector2(thiennga.Way / 2, 0);
            figure.Add<thiennga>();
        }
        else if (Habits.TryGetValue(kind, out var habit)) figure.Add<Roaming>(roaming => (roaming.Speed, roaming.Reach, roaming.Wave) = habit);
    }

    private static void Roam(GameObject figure, float speed, float wave, Rect area) =>
        figure.Add<Roaming>(roaming => (roaming.Speed, roaming.Wave, roaming.Stretch) = (speed, wave, (area.X, area.Right)));

    // Cars keep to the district through which their street leads.
    private Rect Street()
    {
        // The street begins 500 pixels left of the leftmost car among the props and ends 60 units
        // past the land. Min throws on an empty sequence, so the props must hold a car whenever
        // this is called.
        var start = land.At(land.props.Where(static prop => prop.rig.StartsWith("map/car_", StringComparison.Ordinal)).Min(static car => car.x) - 500, 0).X;
        return new Rect(start, 0, land.Area.Right + 60 - start, 0);
    }
}
