using System.Runtime.CompilerServices;

namespace Talmoria;

// The keys of packs that no table row names. Each can be replaced by a stored setting of its name.
public static partial class GameConstan
{
    public static string IAP_StarterKit1 => PackKey("kit01");
    public static string IAP_StarterKit1_Sale => PackKey("kit01sale");
    public static string IAP_StarterKit2 => PackKey("kit02");
    public static string IAP_StarterKit2_Sale => PackKey("kit02sale");
    public static string IAP_FEATURE_PACK1_SALE => PackKey("featurepack01sale");
    public static string IAP_FEATURE_PACK2_SALE => PackKey("featurepack02sale");
    public static string IAP_FEATURE_PACK3 => PackKey("featurepack03");
    public static string IAP_FEATURE_PACK3_SALE => PackKey("featurepack03sale");
    public static string IAP_FEATURE_PACK4 => PackKey("featurepack04");
    public static string IAP_FEATURE_PACK4_SALE => PackKey("featurepack04sale");
    public static string IAP_HappyWeekend_Sale => PackKey("happyweekendsale");
    public static string IAP_BlackFriday_Sale => PackKey("blackfridaysale");
    public static string IAP_REMOVE_ADS_SALE => PackKey("removeadsale");
    public static string IAP_REMOVE_ADS_NORMAL => PackKey("removeads01");
    public static string IAP_LimatedSale => PackKey("limitedpredict");
    public static string IAP_Bundle1 => PackKey("bundle01");
    public static string IAP_Bundle1_Sale => PackKey("bundle01sale");
    public static string IAP_WELCOMEPACK => PackKey("welcomepack");
    public static string IAP_WELCOMEPACK_SALE => PackKey("welcomepacksale");
    public static string IAP_HELPER_PACK => PackKey("helperpack");
    public static string IAP_WELCOMEPACK_NEWSALE => PackKey("welcomepacknewsale");
    public static string IAP_SUPER_WELCOMEPACK_NEWSALE => PackKey("supperwelcomepacknewsale");
    public static string IAP_MEGA_WELCOMEPACK_NEWSALE => PackKey("megawelcomepacknewsale");

    /// <summary>The key of a pack of gems: 1 to 8.</summary>
    public static string IAP_GEM_PACK(int number) => PackKey($"gem0{number}", $"IAP_GEM_PACK{number}");

    /// <summary>The key of a pack of coins, gems and boosters: 1 to 6.</summary>
    public static string IAP_COMBO(int number) => PackKey($"combo0{number}", $"IAP_COMBO{number}");

    private static string PackKey(string item, [CallerMemberName] string name = "") => StoredSettings.GetText(name, "com.dozadud.talmoria." + item);
}
