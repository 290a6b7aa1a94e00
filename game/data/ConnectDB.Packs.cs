namespace Talmoria;

// The packs of the shop and of the offers.
public static partial class ConnectDB
{
    public static Dictionary<int, TableShop> _tableShop => Table<Dictionary<int, TableShop>>("Shop");

    public static Dictionary<int, TableStarterKit> _tblStarterKit => Table<Dictionary<int, TableStarterKit>>("StarterKitNew");

    public static Dictionary<int, TableBundle> _tableBundle => Table<Dictionary<int, TableBundle>>("BundleNew");

    /// <summary>The packs that are offered for a time: 1 no ads, 3 black friday, 4 happy weekend.</summary>
    public static Dictionary<int, IAP.IAPObject> _objIAP => Table<Dictionary<int, IAP.IAPObject>>("IAPPack");

    public static Dictionary<int, FeaturePackData.FeatureData> _dicFeatureData => Table<Dictionary<int, FeaturePackData.FeatureData>>("FeaturePack");

    /// <summary>Reads numbers that are separated by commas.</summary>
    internal static List<int> Numbers(string text) =>
        [.. text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(static part => int.TryParse(part, out var number) ? number : 0)];
}
