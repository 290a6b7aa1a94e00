namespace Talmoria;

/// <summary>Makes a kitchen that has no classes of its own: its layout tells everything.</summary>
public sealed class DataKitchenBuilder(int restaurant) : KitchenBuilder<RestaurantHandle, ItemClickRes, ClockDozadud, StorageRes>(restaurant)
{
    private readonly int restaurant = restaurant;
    private readonly Dictionary<string, KitchenDish> dishes = KitchenLayout.ReadDishes(restaurant);

    // What refers to plates and pans is linked when all of them are there.
    private readonly List<Action> links = [];

    public GameObject Build()
    {
        var bundle = $"res{restaurant}";
        if (Bundles.Exists(bundle)) Bundles.Load(bundle);
        return Build(Finish);
    }

    protected override ItemClickBase CreateItem(KitchenPart part, GameObject made)
    {
        var tap = part.tap ?? new KitchenTap();
        ItemClickBase item = tap.by switch
        {
            nameof(ItemPanRes) => CreatePan(tap, made),
            nameof(ItemClickFood) => CreateTopping(tap, made),
            nameof(ItemClickTopingDozadud) => CreateCookedTopping(tap, made),
            nameof(TrayFood) => CreateTray(tap, made),
            _ => CreateOther(tap, made),
        };
        links.Add(() => item._itemClick ??= item);
        return item;
    }

    protected override ClockBase CreateStation(KitchenPart part, GameObject made)
    {
        var cooking = part.cooking ?? new KitchenCooking();
        return cooking.by switch
        {
            nameof(ClockPan) => made.Add<ClockPan>(pan => (pan.idItem, pan.timeAnim) = (cooking.food, cooking.length)),
            nameof(ClockMachine) => made.Add<ClockMachine>(machine => (machine.IdMachine, machine.IdFood) = (cooking.machine, cooking.food)),
            _ => made.Add<ClockDozadud>(clock =>
            {
                (clock.idCheckUpgrade, clock.idItem, clock.timeAnim, clock._name) = (cooking.machine, cooking.food, cooking.length, cooking.picture);
                (clock._typeCook, clock._typeFood) = (cooking.burns ? TypeCook.Burn : TypeCook.NoBurn, Kind<TypeFoodCook>(cooking.into));
                (clock.idStorage, clock.idFoodConfig) = (cooking.inUse, cooking.dish);
                links.Add(() => clock._storage = Plates(cooking.plates));
            }),
        };
    }

    protected override StorageBase CreatePlate(KitchenPart part, GameObject made) =>
        made.Add<StorageRes>(plate => (plate.nameFood, plate.idInit) = (part.dishes, dishes.GetValueOrDefault(part.dishes)?.first ?? 0));

    protected override StationSound CreateSound(int number, List<ClockBase> clocks, GameObject place)
    {
        var own = clocks.OfType<ClockDozadud>().ToArray();
        if (own.Length == 0) return base.CreateSound(number, clocks, place);
        var sound = place.Add<ManageSoundPan>();
        foreach (var clock in own) clock._mSoundPan = sound;
        return sound;
    }

    private static void Apply(KitchenRule rule, GameObject kitchen, Dictionary<string, GameObject> parts)
    {
        var ruled = rule.parts.Select(parts.GetValueOrDefault).OfType<GameObject>().ToList();
        switch (rule.by)
        {
            case nameof(ManagePosClose):
                foreach (var part in ruled) part.Add<ManagePosClose>();
                break;
            case nameof(CreateSoda):
                foreach (var part in ruled) part.Add<CreateSoda>(soda => soda.ImgProduct = part.GetOrAdd<Image>());
                break;
            default:
                kitchen.Add<SetPosItemGamePlay>(places =>
                {
                    (places.indexItem, places.gameObjects) = (rule.upgradeItem, ruled);
                    (places.posIndex1, places.posIndex2, places.posIndex3) = (Places(rule, 1), Places(rule, 2), Places(rule, 3));
                });
                break;
        }
    }

    private static List<Vector2> Places(KitchenRule rule, int level) =>
        [.. (rule.places.ElementAtOrDefault(level - 1) ?? []).Chunk(2).Where(static place => place.Length == 2).Select(static place => Units(place[0], -place[1]))];

    private static bool ServesByItself(ItemClickBase item) =>
        item is TrayFood { typeClick: TypeClickTrayFood.Serve } or ItemClickRes { TypePos: TypeMovePos.TRAYFOOD or TypeMovePos.TRAYDRINK };

    private void Finish(RestaurantHandle kitchen, Dictionary<string, GameObject> parts)
    {
        foreach (var link in links) link();
        foreach (var (name, kind) in dishes) kitchen.Learn(name, kind);
        foreach (var rule in KitchenLayout.ReadRules(restaurant)) Apply(rule, kitchen.GameObject, parts);
        kitchen.LstItemClickHelpingHand.AddRange(kitchen.LstItemClick.Where(ServesByItself));
        kitchen.typeJuice = kitchen.LstItemClick.OfType<ItemClickRes>().FirstOrDefault(static item => item.TypePos == TypeMovePos.TRAYDRINK)?.typeJuice ?? TypeJuice.Type1;
        if (kitchen.typeJuice == TypeJuice.Type1) kitchen.ObjClockJuice.FirstOrDefault()?.StandOver(parts);
    }

    private ItemPanRes CreatePan(KitchenTap tap, GameObject made) => made.Add<ItemPanRes>(pan =>
    {
        (pan.idItemCheckUpgrade, pan.idFoodConfig) = (tap.inUse, tap.dish);
        links.Add(() => pan._lstStorage = Plates(tap.plates));
    });

    private ItemClickFood CreateTopping(KitchenTap tap, GameObject made) => made.Add<ItemClickFood>(topping =>
    {
        (topping.idItemCheckUpgrade, topping.lstIDFoodCheck, topping.lstIDFoodConfig) = (tap.inUse, tap.from, tap.to);
        links.Add(() => topping._storageBase = Plates(tap.plates));
    });

    private ItemClickTopingDozadud CreateCookedTopping(KitchenTap tap, GameObject made) => made.Add<ItemClickTopingDozadud>(topping =>
    {
        (topping.idItemCheckUpgrade, topping.lstIDFoodCheck, topping.lstIDFoodConfig) = (tap.inUse, tap.from, tap.to);
        (topping.idItem, topping._name, topping.changeImageFood) = (tap.item, tap.picture, tap.picture.Length > 0);
        links.Add(() => (topping._storageBase, topping.imageFood) = (Plates(tap.plates), made.Find("left")?.Get<Image>()));
    });

    private TrayFood CreateTray(KitchenTap tap, GameObject made) => made.Add<TrayFood>(tray =>
    {
        (tray.idItemCheckUpgrade, tray.lstIDFoodCheck, tray.lstIDFoodConfig, tray.idFoodServe) = (tap.inUse, tap.from, tap.to, tap.dish);
        tray.typeClick = tap.dish > 0 ? TypeClickTrayFood.Serve : TypeClickTrayFood.MakeFood;
        links.Add(() => tray._storage = Plates(tap.plates));
    });

    private ItemClickRes CreateOther(KitchenTap tap, GameObject made) => made.Add<ItemClickRes>(item =>
    {
        (item.idItemCheckUpgrade, item.idFoodServe, item.idItemDrink) = (tap.inUse, tap.dish, tap.item);
        (item.typeJuice, item.PreNameJuiceEmty) = (Kind<TypeJuice>(tap.juice), tap.picture);
        links.Add(() => item.lstItemPanMainFood = [.. Group(tap.pans).Select(static pan => pan.Get<ItemClickBase>()).OfType<ItemClickBase>()]);
    });

    private StorageBase[] Plates(string group) => [.. Group(group).Select(static plate => plate.Get<StorageBase>()).OfType<StorageBase>()];
}
