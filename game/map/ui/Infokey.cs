namespace Talmoria;

/// <summary>Shows under the barred level how many keys of the world there are and how many it takes.</summary>
public sealed partial class Infokey : Component
{
    private static Instance<Infokey> instance;

    private Label txtCurrentKey = null!;

    public static Infokey? Instance => instance.Value;

    /// <summary>Whether a counter belongs on the map: not past the last level, nor in a world that isn't open yet.</summary>
    public static bool IsNeeded =>
        MapData.map.TryGetValue(GameSetting.IDWorldMap, out var world) && GameSetting.GetKeyUnlock() < world.maxLevelMap
        && (world.id == 1 || DataManager.GetInstance().GetDataRes(world.ResStart).UnlockRes.Length > 0);

    public void OnUpdateKey(int maxKey) => txtCurrentKey.Text = $"{KeyLock.LandedKeys}/{maxKey}";

    /// <summary>A new counter at a place of the map.</summary>
    public static Infokey Create(GameObject parent, Vector2 place)
    {
        var counter = parent.Counter("ui/reward/key", place.X, place.Y, 120, height: 36);
        return counter.Root.Add<Infokey>(info => info.txtCurrentKey = counter.Text);
    }

    protected override void OnWake() => instance.Set(this);

    protected override void OnEnable()
    {
        OnUpdateKey(GameSetting.GetKeyUnlock() - 1);
        GameObject.SetActive(IsNeeded);
    }

    protected override void OnDestroy() => instance.Clear(this);
}
