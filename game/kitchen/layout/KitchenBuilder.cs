namespace Talmoria;

/// <summary>Makes the objects of a kitchen from its layout, with the classes of that kitchen.</summary>
public class KitchenBuilder<TManager, TItem, TClock, TPlate>(int restaurant)
    where TManager : ManageRestarant, new()
    where TItem : ItemClickBase, new()
    where TClock : ClockBase, new()
    where TPlate : StorageBase, new()
{
    /// <summary>How far above the middle of a plate steam comes up from behind its food.</summary>
    private const float SteamHeight = 22;

    private const float LightHeight = 0.1f;

    /// <summary>The light behind a finished dish; like its height a part of the plate.</summary>
    private static readonly Vector2 LightSize = new(0.95f, 1.4f);

    /// <summary>What is told about drinks stands above what is told about their machine.</summary>
    private static readonly Vector2 AboveMachine = new(0, 50);

    private static readonly Vector2 UpperLeft = new(-Screen.NormalWidth / 2, Screen.Height / 2);

    private readonly GameObject kitchen = new($"Restaurant{restaurant}");
    private readonly SortedList<int, ItemClickBase> items = [];
    private readonly List<(ItemClickBase Item, int Machine)> servers = [];
    private readonly SortedList<int, StorageBase> plates = [];
    private readonly List<ClockJuice> drinks = [];
    private readonly Dictionary<int, List<ClockBase>> sounds = [];
    private readonly Dictionary<string, List<(int Index, GameObject Shown)>> groups = [];
    private readonly Dictionary<int, (GameObject Thing, Vector2 Light)> opened = [];
    private readonly Dictionary<string, GameObject> named = [];
    private readonly List<PlaceKeeper> keepers = [];

    /// <summary>Builds the kitchen; the callback sets what the layout doesn't tell and can look up parts by their names.</summary>
    public GameObject Build(Action<TManager, Dictionary<string, GameObject>> prepare)
    {
        kitchen.Size = new Vector2(Screen.NormalWidth, Screen.Height);
        var pixels = new GameObject("Pixels", kitchen) { LocalPosition = UpperLeft };
        foreach (var part in KitchenLayout.Read(restaurant)) Add(part, pixels, null);
        foreach (var (server, machine) in servers) (server._itemClick, server._clock) = (items[machine], items[machine]._clock);
        foreach (var (number, clocks) in sounds) AddSound(number, clocks);
        foreach (var (item, (thing, light)) in opened) EffectUpgrade.AddTo(kitchen, item, thing.ToCanvas(light));
        WatchDrinks();
        kitchen.Add<TManager>(manager =>
        {
            manager.LstItemClick.AddRange(items.Values);
            manager.lstStorage.AddRange(plates.Values);
            manager.dozadudAnim = [.. sounds.Values.SelectMany(static clocks => clocks).Select(static clock => clock.item?.Get<Rig>() ?? clock.ObjProduct).OfType<Rig>()];
            manager.ObjClockJuice = [.. drinks];
            manager.LstFood = [.. Enumerable.Range(1, opened.Keys.DefaultIfEmpty().Max()).Select(item => opened.GetValueOrDefault(item).Thing)];
            manager.LstEffect1 = AddEffects("light_yellow");
            manager.LstEffect2 = AddEffects("upgrade_done");
            manager.Keepers = keepers;
            manager.SetBin(kitchen.GetAll<ItemSpine>().FirstOrDefault(static spine => spine.itemType == FoodType.RECYCLE));
            manager.effects = new GameObject("Effects", kitchen);
            manager.effects.Add<Sorting>(sorting => (sorting.Layer, sorting.Order) = ("TableBottom", 2));
            manager.lstObjJuice = Group("juice");
            manager.LstPan1 = Group("pan1");
            manager.LstPan2 = Group("pan2");
            manager.lstStorage1 = Group("storage1");
            manager.lstStorage2 = Group("storage2");
            manager.LstTray = Group("tray");
            (manager._idMachineJuice, manager._idPan1, manager._idPan2) = (OpenerOf("juice"), OpenerOf("pan1"), OpenerOf("pan2"));
            (manager._idStorage1, manager._idStorage2, manager._idTrayFood) = (OpenerOf("storage1"), OpenerOf("storage2"), OpenerOf("tray"));
            prepare(manager, named);
            foreach (var drink in drinks) drink.TypeJuice = manager.typeJuice;
        });
        foreach (var thing in kitchen.GetAll<KitchenThing>()) thing.Restaurant = restaurant;
        return kitchen;
    }

    /// <summary>What answers the taps on a part.</summary>
    protected virtual ItemClickBase CreateItem(KitchenPart part, GameObject made) => made.Add<TItem>();

    /// <summary>The station whose dial a part is.</summary>
    protected virtual ClockBase CreateStation(KitchenPart part, GameObject made) => made.Add<TClock>();

    protected virtual StorageBase CreatePlate(KitchenPart part, GameObject made) => made.Add<TPlate>();

    /// <summary>The sounds of the stations with one number.</summary>
    protected virtual StationSound CreateSound(int number, List<ClockBase> clocks, GameObject place) => number switch
    {
        0 => place.Add<ManageSoundJuice>(sound => sound.animCook = restaurant == 3 ? RigOf("machine") : null),
        1 => place.Add<ManageSoundPan1>(sound => (sound.machine1, sound.machine2) = (RigOf("machine1"), RigOf("machine2"))),
        2 => place.Add<ManageSoundPan2>(),
        3 => place.Add<ManageSoundPan3>(),
        _ => place.Add<ManageSoundPan4>(),
    };

    /// <summary>The things of a group in their order.</summary>
    protected GameObject[] Group(string name) => [.. groups.GetValueOrDefault(name, []).OrderBy(static one => one.Index).Select(static one => one.Shown)];

    protected static T Kind<T>(string name) where T : struct, Enum
    {
        if (Enum.TryParse<T>(name, out var kind)) return kind;
        Log.Error($"there is no {typeof(T).Name} \"{name}\"");
        return default;
    }

    protected static Vector2 Units(float x, float y) => new Vector2(x, y) / Picture.PixelsPerUnit;

    private Rig? RigOf(string part) => named.GetValueOrDefault(part)?.Get<Rig>();

    // Drinks have no thing of their own: their machine lights up for them.
    private void WatchDrinks()
    {
        if (!opened.TryGetValue(OpenerOf("juice"), out var machine)) return;
        foreach (var drink in ConnectDB.GetUpgradeRes(restaurant).Keys.Except(opened.Keys)) EffectUpgrade.AddTo(kitchen, drink, machine.Thing.ToCanvas(machine.Light + AboveMachine));
    }

    private void Add(KitchenPart part, GameObject parent, ItemClickBase? around)
    {
        if (part.keeps.Any(place => ManageRestarant.IsTaken(restaurant, place.Key, place.Value))) return;
        var made = new GameObject(part.name, parent)
        {
            LocalPosition = Units(part.x, -part.y),
            LocalScale = new Vector2(part.scale),
            Size = Units(part.w, part.h),
        };
        named.TryAdd(part.name, made);
        if (part.layer.Length > 0) made.Add<Sorting>(sorting => (sorting.Layer, sorting.Order) = (part.layer, part.order));
        if (part.item.Length > 0) around = AddItem(part, made);
        if (part.picture.Length > 0) AddPicture(part, made);
        if (part.keeps.Count > 0) keepers.Add(made.Add<PlaceKeeper>(keeper => keeper.Until = part.keeps));
        if (part.rig.Length > 0 || part.spine.Length > 0) AddRig(part, made, around);
        if (part.clip.Length > 0) made.Add<ClipPlayer>(player => player.Data = Rigs.Get(part.clip));
        foreach (var inner in part.parts) Add(inner, made, around);
        if (part.dial != null) Add(part.dial, made, around);
        if (part.station.Length > 0) AddStation(part, made, around);
        if (part.plate.Length > 0) AddPlate(part, made);
        if (part.group.Length > 0) AddToGroup(part, made);
        if (part.opens > 0) opened[part.opens] = (made, Units(part.lightX, -part.lightY));
        if (part.hidden || part.opens > 0 || part.group.Length > 0) made.SetActive(false);
    }

    private static void AddPicture(KitchenPart part, GameObject made)
    {
        if (part.wide)
        {
            var picture = made.Add<WidePicture>(wide => wide.Picture = Pictures.Get(part.picture)).Picture;
            if (picture.Size.Y >= Screen.Height) made.Add<GrowingRoom>(static room => room.Foot = new Vector2(0, GrowingRoom.CounterEdge) - UpperLeft);
            return;
        }
        var image = made.Add<Image>(image =>
        {
            image.PictureName = part.picture;
            image.Alpha = part.alpha;
            image.TakesTaps = false;
        });
        if (part.w == 0) image.SetNativeSize();
    }

    private static void AddRig(KitchenPart part, GameObject made, ItemClickBase? around)
    {
        var rig = made.Add<Rig>(rig =>
        {
            rig.TakesTaps = false;
            rig.StartingAnimation = part.animation;
            rig.StartingLoop = !part.ended;
            rig.DataName = part.rig;
            if (part.ended) rig.Time = rig.Length(part.animation);
        });
        if (part.spine.Length == 0) return;
        var spine = made.Add<ItemSpine>(spine => (spine.itemEffect, spine.itemType, spine.IDItem) = (rig, Kind<FoodType>(part.spine), part.upgradeItem));
        if (around == null) return;
        around.itemSpines = [.. around.itemSpines, spine];
        around.LstSpine = [.. around.LstSpine, rig];
    }

    private ItemClickBase AddItem(KitchenPart part, GameObject made)
    {
        var effect = made.Add<ItemClickEffect>();
        var item = CreateItem(part, made);
        (item.TypePos, item._clickEffect) = (Kind<TypeMovePos>(part.item), effect);
        made.Add<TriggerItemClick>(trigger =>
        {
            trigger.itemClick = item;
            trigger.Down += item.OnClickSpineBBQ;
        });
        if (part.index >= 0) items.Add(part.index, item);
        if (part.uses >= 0) servers.Add((item, part.uses));
        return item;
    }

    private void AddPlate(KitchenPart part, GameObject made)
    {
        var effect = made.Add<ItemClickEffect>();
        var plate = CreatePlate(part, made);
        (plate._typeStorage, plate._clickEffect) = (Kind<TypeStorage>(part.plate), effect);
        plate._parentFood = made.Find("food") ?? new GameObject("food", made);
        var light = ReadyLight.AddTo(made, made.Size * LightSize, () => plate.IsAwaited).GameObject;
        (light.LocalPosition, light.Index) = (new Vector2(0, made.Size.Y * LightHeight), plate._parentFood.Index);
        plate.animation = made.Get<ClipPlayer>();
        plate.steam = made.Area("Steam", 0, SteamHeight, 0, 0);
        plate.steam.Index = plate._parentFood.Index;
        plate.steam.Add<Effect>(static steam => (steam.DataName, steam.PlaysOnEnable) = ("hot_dish", false));
        plate.steam.Add<PlaySmoke>();
        plate.steam.SetActive(false);
        made.Add<TriggerStorage>(trigger => trigger.stg = plate);
        plates.Add(part.index, plate);
    }

    private void AddStation(KitchenPart part, GameObject made, ItemClickBase? around)
    {
        var beside = made.Parent!;
        var kind = Kind<TypeClock>(part.station);
        ClockBase clock = kind <= TypeClock.NUOC3 ? made.Add<ClockJuice>() : CreateStation(part, made);
        clock._typeClock = kind;
        clock.ImgClockEmpty = AddDial(made, "face");
        clock.ImgClockFull = AddDial(made, "ring");
        (clock.ImgClockFull.Fill, clock.ImgClockFull.FillOrigin) = (FillKind.Radial, FillOrigin.Top);
        clock.ImgClock = AddDial(made, "sign");
        clock._clockEffect = made.Add<ClockEffect>();
        clock.ObjProduct = beside.Find("product")?.Get<Rig>();
        clock.ImgProduct = beside.Find("product")?.Get<Image>();
        clock.item = beside.Find("effect");
        clock.cookSmoke = beside.Find("cookSmoke");
        clock.burnSmoke = beside.Find("burnSmoke");
        clock.FriedFood = [.. named.GetValueOrDefault(part.portions, beside).Children.Where(static child => child.Name == "portion")];
        clock.LstCoffee = [.. clock.FriedFood.Select(static _ => 0)];
        foreach (var portion in clock.FriedFood) portion.Add<ItemClickEffect>();
        if (clock is not ClockJuice) BurnAlarm.AddTo(clock);
        made.SetActive(false);
        if (clock is ClockJuice drink) drinks.Add(drink);
        if (!sounds.TryGetValue(part.sound, out var watched)) sounds[part.sound] = watched = [];
        watched.Add(clock);
        if (around == null) return;
        around._clock ??= clock;
        around.Lstclock = [.. around.Lstclock, clock];
        if (beside.Find("glow") is { } glow) ReadyLight.AddTo(glow, glow.Size, () => around.IsAwaitedDrink(clock));
    }

    private static Image AddDial(GameObject clock, string name) => new GameObject(name, clock) { Size = clock.Size }.Add<Image>(image => image.TakesTaps = false);

    private void AddSound(int number, List<ClockBase> clocks) => CreateSound(number, clocks, new GameObject($"Sound{number}", kitchen)).lstClockPan.AddRange(clocks);

    // One for each thing that can open, at its middle.
    private GameObject?[] AddEffects(string name) => [.. Enumerable.Range(1, opened.Keys.DefaultIfEmpty().Max()).Select(item =>
    {
        if (opened.GetValueOrDefault(item) is not { Thing: { } thing, Light: var light }) return null;
        var effect = new GameObject(name, kitchen) { Position = thing.ToCanvas(light) };
        effect.Add<Sorting>(sorting => sorting.Layer = "TableTop");
        effect.Add<Effect>(light => light.DataName = name);
        effect.SetActive(false);
        return effect;
    })];

    private void AddToGroup(KitchenPart part, GameObject made)
    {
        if (!groups.TryGetValue(part.group, out var group)) groups[part.group] = group = [];
        group.Add((part.index, made));
    }

    // The upgrade item with which a group appears also tells how many of its things are shown.
    private int OpenerOf(string group) => Group(group) is [var first, ..] ? opened.FirstOrDefault(pair => first.IsBelow(pair.Value.Thing)).Key : 0;
}
