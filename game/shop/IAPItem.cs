namespace Talmoria;

/// <summary>A button that gives one fixed pack of the table "Shop", or the kitchen bundle.</summary>
public sealed class IAPItem : Component
{
    private const int StarterRow = 13;

    public IAPType iapType { get; set; }

    /// <summary>Gives the pack.</summary>
    public void ButtonClick()
    {
        if (Pack is { } pack) OfferKit.Take(pack, Note, ClosePopup);
        else AudioManage.instance.PlayButtonNormalClick();
    }

    private Offer? Pack => iapType switch
    {
        <= IAPType.IAP_GEMPACK6 => GemPack((int)iapType + 1, (int)iapType + 1),
        IAPType.IAP_GEMPACK7 => GemPack(7, 17),
        IAPType.IAP_GEMPACK8 => GemPack(8, 18),
        IAPType.IAP_COMBO1 => Combo(1),
        IAPType.IAP_COMBO2 or IAPType.IAP_COMBO3 or IAPType.IAP_COMBO4 => Combo(iapType - IAPType.IAP_COMBO2 + 2),
        IAPType.IAP_COMBO5 or IAPType.IAP_COMBO6 => Combo(iapType - IAPType.IAP_COMBO5 + 5),
        IAPType.IAP_STARTERPARK => new Offer(GameConstan.IAP_WELCOMEPACK, "IAP_STARTERPARK", "Welcomepack", ContentsOf(StarterRow)),
        IAPType.IAP_STARTERPARK_SALESOFF => new Offer(GameConstan.IAP_WELCOMEPACK_SALE, "IAP_STARTERPARK_SALESOFF", "WelcomepackSale", ContentsOf(StarterRow)),
        IAPType.IAP_BundlePack1 or IAPType.IAP_Limited_Sale => Bundle(GameConstan.IAP_LimatedSale, "IAP_LimatedSale"),
        IAPType.IAP_BundlePack1_Sale => Bundle(GameConstan.IAP_Bundle1_Sale, "IAP_Bundle1_Sale"),
        _ => null,
    };

    private static Offer GemPack(int number, int row) => new(GameConstan.IAP_GEM_PACK(number), $"BUY_GEM_SINGLE_0{number}", $"IAP_GEMPACK{number}", ContentsOf(row));

    private static Offer Combo(int number) => new(GameConstan.IAP_COMBO(number), $"IAP_COMBO{number}", $"Combo{number}", ContentsOf(number + 6));

    private static Offer Bundle(string key, string name) => new(key, name, name, Offer.Contents(ConnectDB._tableBundle.GetValueOrDefault(1) ?? new TableBundle()));

    private static IReadOnlyList<(REWARD_TYPE Type, int Quantity)> ContentsOf(int row)
    {
        var pack = ConnectDB._tableShop.GetValueOrDefault(row) ?? new TableShop();
        return [.. Offer.Contents(pack), (REWARD_TYPE.HeartIntiny, pack.IH)];
    }

    private void Note()
    {
        switch (iapType)
        {
            case IAPType.IAP_STARTERPARK or IAPType.IAP_STARTERPARK_SALESOFF:
                StoredSettings.SetText("BUY_STARTER_PACK", "OK");
                break;
            case IAPType.IAP_BundlePack1 or IAPType.IAP_BundlePack1_Sale or IAPType.IAP_Limited_Sale:
                StoredSettings.SetText("BuyBundle1_Sale", "Ok");
                StoredSettings.SetInt("OpenOffer", 1);
                break;
            default:
                ShopAI.Instance?.BuySuccess();
                break;
        }
    }

    private void ClosePopup()
    {
        if (iapType is IAPType.IAP_STARTERPARK or IAPType.IAP_STARTERPARK_SALESOFF) GameLoop.Find<IAPManagerStarterPack>()?.ClosePopup();
    }
}
