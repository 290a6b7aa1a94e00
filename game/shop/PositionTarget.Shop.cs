namespace Talmoria;

// The places in the shop, and the way there.
public static partial class PositionTarget
{
    public static GameObject? ButtonShop => ButtonMap.Instance?.Find("shop");

    public static GameObject? ButtonBuyBoot => ShopController.Instance?.itemShopBoost[0].Buy;
}
