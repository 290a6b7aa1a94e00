using System.Text.Json;

namespace Talmoria;

// Tables can give packs other keys. Each is stored under the name by which the game asks for it, and stays until a table has another one.
public static partial class ConnectDB
{
    private static readonly Dictionary<string, string> PackKeys = new()
    {
        ["Combo01"] = "IAP_COMBO1",
        ["Combo02"] = "IAP_COMBO2",
        ["Combo03"] = "IAP_COMBO3",
        ["Combo04"] = "IAP_COMBO4",
        ["Combo05"] = "IAP_COMBO5",
        ["Combo06"] = "IAP_COMBO6",
        ["Gem01"] = "IAP_GEM_PACK1",
        ["Gem02"] = "IAP_GEM_PACK2",
        ["Gem03"] = "IAP_GEM_PACK3",
        ["Gem04"] = "IAP_GEM_PACK4",
        ["Gem05"] = "IAP_GEM_PACK5",
        ["Gem06"] = "IAP_GEM_PACK6",
        ["Gem07"] = "IAP_GEM_PACK7",
        ["Gem08"] = "IAP_GEM_PACK8",
        ["Kit01"] = "IAP_StarterKit1",
        ["Kit01Sale"] = "IAP_StarterKit1_Sale",
        ["Kit02"] = "IAP_StarterKit2",
        ["Kit02Sale"] = "IAP_StarterKit2_Sale",
        ["SeasonPass"] = "IAP_SeasonPass",
        ["SeasonPassSale"] = "IAP_SeasonPass_Sale",
        ["Pigy"] = "IAP_PiggyBank",
        ["WelcomePack"] = "IAP_WELCOMEPACK",
        ["WelcomepackSale"] = "IAP_WELCOMEPACK_SALE",
        ["Superwelcomepack"] = "IAP_SUPER_WELCOMEPACK",
        ["SuperwelcomepackSale"] = "IAP_SUPER_WELCOMEPACK_SALE",
        ["Megawelcompack"] = "IAP_MEGA_WELCOMEPACK",
        ["MegawelcompackSale"] = "IAP_MEGA_WELCOMEPACK_SALE",
        ["FeaturePack1"] = "IAP_FEATURE_PACK1",
        ["FeaturePack1Sale"] = "IAP_FEATURE_PACK1_SALE",
        ["FeaturePack2"] = "IAP_FEATURE_PACK2",
        ["FeaturePack2Sale"] = "IAP_FEATURE_PACK2_SALE",
        ["FeaturePack3"] = "IAP_FEATURE_PACK3",
        ["FeaturePack3Sale"] = "IAP_FEATURE_PACK3_SALE",
        ["FeaturePack4"] = "IAP_FEATURE_PACK4",
        ["FeaturePack4Sale"] = "IAP_FEATURE_PACK4_SALE",
        ["NoAds"] = "IAP_REMOVE_ADS",
        ["NoAdsSale"] = "IAP_REMOVE_ADS_SALE",
        ["NoAdsNormal"] = "IAP_REMOVE_ADS_NORMAL",
        ["StarterPack"] = "IAP_StaterPack",
        ["StarterpackSale"] = "IAP_StaterPack_Sale",
        ["BlackFriday"] = "IAP_BlackFriday",
        ["BlackFridaySale"] = "IAP_BlackFriday_Sale",
        ["HappyWeekend"] = "IAP_HappyWeekend",
        ["HappyWeekendSale"] = "IAP_HappyWeekend_Sale",
    };

    public static void LoadPackKeys()
    {
        foreach (var (column, key) in ((string[])["KeysIAPGem", "KeysIAPBundle"]).SelectMany(static table => ReadWith<Dictionary<string, JsonElement>>(1, table)[1]))
        {
            if (PackKeys.TryGetValue(column, out var name) && key.ValueKind == JsonValueKind.String && key.GetString() is { Length: > 0 } text) StoredSettings.SetText(name, text);
        }
    }
}
