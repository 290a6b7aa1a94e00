namespace Talmoria;

public sealed partial class DataManager
{
    /// <summary>The keys that the player has found in a world.</summary>
    public int GetWorldMapKeys(int worldId) => StoredSettings.GetInt($"total_keys{worldId}");

    public void AddWorldmapKeys(int mapId, int num) => StoredSettings.SetInt($"total_keys{mapId}", GetWorldMapKeys(mapId) + num);

    public DataRestaurant GetDataRes(int id)
    {
        var restaurant = new DataRestaurant();
        restaurant.SetPrefix($"restaurant_{id}");
        return restaurant;
    }
}
