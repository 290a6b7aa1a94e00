namespace Talmoria;

/// <summary>Shows what the restaurant cooks to which the player is on the way. Of the dishes that are open the one comes that wasn't seen for longest, a new one first.</summary>
public sealed class RandomFoodLoading : Component
{
    // Each dish opens with its station, an item of the upgrades. A stored setting remembers that a later one was new.
    private static readonly Dictionary<int, (int Station, string Picture, string Seen)[]> Dishes = new()
    {
        [2] = [(2, "dish/eggs", ""), (3, "dish/pancakes", "key1"), (4, "dish/sundae", "key2")],
        [4] = [(2, "dish/burger", ""), (3, "dish/hotdog", "key3"), (4, "dish/fries", "key4")],
    };

    private static readonly Dictionary<int, string[]> AlwaysOpen = new()
    {
        [1] = ["feature/map/imageInfoRes1", "dish/donuts", "dish/donut_juice"],
        [3] = ["dish/crab", "dish/lobster", "feature/map/imageInfoRes3"],
        [5] = ["dish/duck", "dish/macarons", "feature/map/imageInfoRes5"],
        [6] = ["dish/ham", "dish/cakes", "feature/map/imageInfoRes6"],
        [7] = ["dish/knuckle", "dish/sausages", "feature/map/imageInfoRes7"],
        [8] = ["dish/pizza", "dish/cannoli", "feature/map/imageInfoRes8"],
    };

    private static readonly List<string> Seen = [];

    public Image icon { get; set; } = null!;

    private static int Restaurant => Math.Max(1, GameSetting.IDRestaurant);

    /// <summary>Loads the pictures before they are shown.</summary>
    public static void Prepare()
    {
        foreach (var picture in Dishes.TryGetValue(Restaurant, out var dishes) ? dishes.Select(static dish => dish.Picture) : AlwaysOpenIn(Restaurant)) Pictures.Find(picture);
    }

    protected override void OnWake()
    {
        var restaurant = Restaurant;
        icon.PictureName = Dishes.TryGetValue(restaurant, out var dishes) ? Choose(restaurant, dishes) : Next(AlwaysOpenIn(restaurant));
    }

    // A kitchen that is only data shows itself.
    private static string[] AlwaysOpenIn(int restaurant) => AlwaysOpen.GetValueOrDefault(restaurant) ?? [$"feature/map/imageInfoRes{restaurant}"];

    private static string Choose(int restaurant, (int Station, string Picture, string Seen)[] dishes)
    {
        var (stations, level) = (ConnectDB.GetUpgradeRes(restaurant), GameData.OnGetLevel(0));
        var open = dishes.Where((dish, place) => place == 0 || stations[dish.Station][0].levelUnlock <= level).ToArray();
        var isNew = open.Length > 1 && UIMapHandle.Instance != null && !StoredSettings.Has(open[^1].Seen);
        if (isNew) StoredSettings.SetInt(open[^1].Seen, 1);
        return Next(isNew ? [open[^1].Picture] : open.Select(static dish => dish.Picture));
    }

    private static string Next(IEnumerable<string> pictures)
    {
        var next = pictures.MinBy(Seen.IndexOf)!;
        Seen.Remove(next);
        Seen.Add(next);
        return next;
    }

    [OnGameStart]
    private static void Reset() => Seen.Clear();
}
