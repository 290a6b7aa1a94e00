namespace Talmoria;

// The content of restaurants, worlds and decoration areas. Once it is there, its pictures, rigs and sounds are found by their names.
public static partial class GameSetting
{
    private const string CurrentRestaurant = "CurrentBundleRes";
    private const string CurrentWorld = "CurrentBundleMap";

    private static readonly int[] Worlds = [1, 2, 3];
    private static readonly string[] OfPopups = ["feature", "social"];

    /// <summary>Loads the content of a restaurant and lets go of that of all others, but for one whose upgrades are on the screen.</summary>
    public static void CheckLoadBundleRes(int idRes)
    {
        var shown = UpgradeController.Instance?.LstItemUpgrade.FirstOrDefault()?.Restaurant;
        foreach (var other in GameConstan.lstIdRestaurant)
        {
            if (other != idRes && other != shown) Bundles.Unload($"res{other}");
        }
        LoadBundleRes(idRes);
    }

    public static void LoadBundleRes(int idRes)
    {
        if (Bundles.Load($"res{idRes}")) StoredSettings.SetInt(CurrentRestaurant, idRes);
    }

    public static void LoadBundleMap(int idMap)
    {
        if (Bundles.Load($"map{idMap}")) StoredSettings.SetInt(CurrentWorld, idMap);
    }

    public static void LoadBundleDecorate(int idbundelPack) => Bundles.Load($"deco{idbundelPack}");

    /// <summary>Lets go of all decoration content.</summary>
    public static void ClearCacheResort()
    {
        Bundles.Unload("deco");
        Bundles.Unload("deco1");
        Bundles.Unload("deco2");
    }

    /// <summary>Lets go of what only popups of the map show; it comes back with the next one of them.</summary>
    public static void ClearCachePopups()
    {
        foreach (var bundle in OfPopups) Bundles.Unload(bundle);
    }

    // What many popups share is loaded with the first picture that one of them asks for.
    [OnGameStart]
    private static void LoadOnDemand() => Pictures.BundleOf = static name => name.Split('/')[0] switch
    {
        "feature" => "feature",
        "avatar" or "frame" or "sticker" or "badge" => "social",
        "dish" => "dish",
        _ => null,
    };

    /// <summary>Lets go of the maps of all worlds, except of the one that is shown.</summary>
    public static void ClearCacheMap2()
    {
        foreach (var world in Worlds)
        {
            if (Scenes.Current.Name != $"SceneMap{world}") Bundles.Unload($"map{world}");
        }
    }
}
