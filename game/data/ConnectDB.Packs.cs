namespace Talmoria;

// The packs of the shop and of the offers.
public static partial class ConnectDB
{
    private static Dictionary<int, TableShop>? shopPacks;
    private static Dictionary<int, TableStarterKit>? starterKits;
    private static Dictionary<int, TableBundle>? bundles;
    private static Dictionary<int, IAP.IAPObject>? timedPacks;
    private static Dictionary<int, FeaturePackData.FeatureData>? featurePacks;

    public static Dictionary<int, TableShop> _tableShop => shopPacks ??= Read<Dictionary<int, TableShop>>("Shop");

    public static Dictionary<int, TableStarterKit> _tblStarterKit => starterKits ??= Read<Dictionary<int, TableStarterKit>>("StarterKitNew");

    public static Dictionary<int, TableBundle> _tableBundle => bundles ??= Read<Dictionary<int, TableBundle>>("BundleNew");

    /// <summary>The packs that are offered for a time: 1 no ads, 3 black friday, 4 happy weekend.</summary>
    public static Dictionary<int, IAP.IAPObject> _objIAP => timedPacks ??= Read<Dictionary<int, IAP.IAPObject>>("IAPPack");

    public static Dictionary<int, FeaturePackData.FeatureData> _dicFeatureData => featurePacks ??= Read<Dictionary<int, FeaturePackData.FeatureData>>("FeaturePack");

    /// <summary>Reads numbers that are separated by commas.</summary>
    internal static List<int> Numbers(string text) =>
        [.. text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(static part => int.TryParse(part, out var number) ? number : 0)];

    [OnGameStart]
    private static void ResetPacks() => (shopPacks, starterKits, bundles, timedPacks, featurePacks) = (null, null, null, null, null);
}
