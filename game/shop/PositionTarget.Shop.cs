namespace Talmoria;

// The places in the shop, and the way there.
public static partial class PositionTarget
{
    public static GameObject? ButtonShop => ButtonMap.Instance?.Find("shop");

    public static GameObject? ButtonBoot => ShopController.Instance?.TabButtons[(int)TAB_IAP.BOOST];

    public static GameObject? ButtonBuyBoot => ShopController.Instance?.itemShopBoost[0].Buy;

    public static GameObject? ButtonTapGem => ShopController.Instance?.TabButtons[(int)TAB_IAP.BUNDLES];
}
