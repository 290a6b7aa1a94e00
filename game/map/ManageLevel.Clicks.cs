namespace Talmoria;

public sealed partial class ManageLevel
{
    /// <summary>The level's place on the map; null when the map doesn't have it.</summary>
    public GameObject? NodeOf(int level) => Nodes.GetValueOrDefault(level);

    /// <summary>The places of all levels.</summary>
    public Dictionary<int, GameObject> Nodes { get; } = [];

    /// <summary>All else on the map that follows the player's progress.</summary>
    public List<MapSight> Sights { get; } = [];

    /// <summary>What bars the path.</summary>
    public GateSight Gate { get; set; } = null!;

    /// <summary>What waits where the path is barred: the restaurant or the landmark that opens there, else the bar itself.</summary>
    public MapSight BehindGate =>
        Sights.Find(static sight => sight is ResMap house && KeyLock.RestaurantAt(KeyLock.Level)?.id == house.id || sight is Landmark landmark && landmark.Level == KeyLock.Level)
            ?? Gate;

    /// <summary>Shows the player's progress as it is now.</summary>
    public void ReUpdateUI() => ReUpdateUI(int.MaxValue);

    /// <summary>Does so for all but the levels from one on, which still have to open.</summary>
    public void ReUpdateUI(int firstClosed)
    {
        PlaceCook();
        foreach (var (level, node) in Nodes)
        {
            if (level < firstClosed) node.Get<DragSelectLevel>()?.UpdateLevelStatus();
        }
        foreach (var sight in Sights) sight.Refresh();
    }

    /// <summary>Opens what stands before a level; false when the map doesn't have it.</summary>
    public bool ClickLevel(int level)
    {
        if (NodeOf(level)?.Get<DragSelectLevel>() is not { } node) return false;
        node.ClickButton();
        return true;
    }

    public Vector2 PlaceOf(int level) => NodeOf(level)?.Position ?? Vector2.Zero;
}
