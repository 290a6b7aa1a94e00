namespace Talmoria;

// The keys of the packs that open the premium rewards of the passes.
public static partial class GameConstan
{
    public static string IAP_SeasonPass => PackKey("seasonpass");
    public static string IAP_SeasonPassSale => PackKey("seasonpassale", "IAP_SeasonPass_Sale");
    public static string IAP_BonusPass => PackKey("seasonpassbonus");
}
