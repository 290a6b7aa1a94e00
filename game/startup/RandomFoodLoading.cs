namespace Talmoria;

/// <summary>Shows what the restaurant cooks to which the player is on the way. Two of them have a picture for each dish: one of those that are open is shown, a new one first.</summary>
public sealed class RandomFoodLoading : Component
{
    // Each dish opens with its station, an item of the upgrades. A stored setting remembers that a later one was new.
    private static readonly Dictionary<int, (int Station, string Picture, string Seen)[]> Dishes = new()
    {
        [2] = [(2, "dish/eggs", ""), (3, "dish/pancakes", "key1"), (4, "dish/sundae", "key2")],
        [4] = [(2, "dish/burger", ""), (3, "dish/hotdog", "key3"), (4, "dish/fries", "key4")],
    };

    public Image icon { get; set; } = null!;

    protected override void OnStart()
    {
        var restaurant = Math.Max(1, GameSetting.IDRestaurant);
        icon.PictureName = Dishes.TryGetValue(restaurant, out var dishes) ? Choose(restaurant, dishes) : $"feature/map/imageInfoRes{restaurant}";
    }

    private static string Choose(int restaurant, (int Station, string Picture, string Seen)[] dishes)
    {
        var (stations, level) = (ConnectDB.GetUpgradeRes(restaurant), GameData.OnGetLevel(0));
        var open = dishes.Where((dish, place) => place == 0 || stations[dish.Station][0].levelUnlock <= level).ToArray();
        var isNew = open.Length > 1 && UIMapHandle.Instance != null && !StoredSettings.Has(open[^1].Seen);
        if (isNew) StoredSettings.SetInt(open[^1].Seen, 1);
        return (isNew ? open[^1] : open[Chance.Range(0, open.Length)]).Picture;
    }
}
