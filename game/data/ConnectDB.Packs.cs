namespace Talmoria;

// The packs of the shop and of the offers.
public static partial class ConnectDB
{
    public static Dictionary<int, TableShop> _tableShop { get; private set; } = null!;

    public static Dictionary<int, TableStarterKit> _tblStarterKit { get; private set; } = null!;

    public static Dictionary<int, TableBundle> _tableBundle { get; private set; } = null!;

    /// <summary>The packs that are offered for a time: 1 no ads, 3 black friday, 4 happy weekend.</summary>
    public static Dictionary<int, IAP.IAPObject> _objIAP { get; private set; } = null!;

    public static Dictionary<int, FeaturePackData.FeatureData> _dicFeatureData { get; private set; } = null!;

    public static void LoadDataShop()
    {
        if (_tableShop.Count == 0) _tableShop = Read<Dictionary<int, TableShop>>("Shop");
    }

    public static void LoadStaterKit(int idPack)
    {
        if (_tblStarterKit.Count == 0) _tblStarterKit = Read<Dictionary<int, TableStarterKit>>("StarterKitNew");
    }

    public static void LoadBundle()
    {
        if (_tableBundle.Count == 0) _tableBundle = Read<Dictionary<int, TableBundle>>("BundleNew");
    }

    public static void LoadDailyOffer()
    {
        DailyOfferController.dicPack = Read<Dictionary<int, DailyOfferItem>>("DailyOffer");
        DailyOfferController.dicStage = Read<Dictionary<int, DailyOfferStage>>("DailyOfferStage");
    }

    public static void LoadPiggy() => PiggyBankManage.dicPiggy = Read<Dictionary<int, PiggyData>>("PiggyData");

    public static void LoadNoAds() => _objIAP = Read<Dictionary<int, IAP.IAPObject>>("IAPPack");

    public static void LoadFeaturePack()
    {
        if (_dicFeatureData.Count == 0) _dicFeatureData = Read<Dictionary<int, FeaturePackData.FeatureData>>("FeaturePack");
    }

    public static void FlashSale() => FlashSaleManager.dicFlashSale = Read<Dictionary<int, FlashSaleItem>>("FlashSale");

    public static void StarterPack() => IAPStaterPack.dicItem = Read<Dictionary<int, PackItem>>("StarterPack");

    public static void LoadDataIAPCombo() => ShopController.dicCombo = Read<Dictionary<int, PackItem>>("IAP_Combo");

    public static void LoadDataIAPGem() => ShopController.dicGems = Read<Dictionary<int, PackItem>>("IAP_Gem");

    public static void LoadDataZoneOffer() => IAPWelcomePack.dicItem = Read<Dictionary<int, PackItem>>("ZoneOffer");

    /// <summary>Reads numbers that are separated by commas.</summary>
    internal static List<int> Numbers(string text) =>
        [.. text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(static part => int.TryParse(part, out var number) ? number : 0)];

    [OnGameStart]
    private static void ResetPacks() => (_tableShop, _tblStarterKit, _tableBundle, _objIAP, _dicFeatureData) = ([], [], [], [], []);
}
