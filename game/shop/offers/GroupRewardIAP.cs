namespace Talmoria;

/// <summary>Shows in a chest what a kind of pack holds, and closes the offer below it at the end. It gives nothing itself.</summary>
public sealed class GroupRewardIAP : BoxReward2020
{
    public override NamePopups GetNamePopup() => NamePopups.GroupRewardIAP;

    /// <summary>Fills the chest; kinds that aren't offered leave it empty, and then it closes at once.</summary>
    public void setValue(PACK_IAP pack)
    {
        foreach (var (type, quantity) in ContentsOf(pack).Where(static reward => reward.Quantity > 0)) CreateOneItems(type, quantity);
        Closed += static () => GameLoop.Find<IAPBase>()?.ClosePopup();
    }

    private static IReadOnlyList<(REWARD_TYPE Type, int Quantity)> ContentsOf(PACK_IAP pack) => pack switch
    {
        <= PACK_IAP.GEMS_PACK6 => OfShop((int)pack + 1),
        PACK_IAP.STARTERPACK => OfShop(13),
        PACK_IAP.SPECIAL_OFFER => OfShop(14),
        <= PACK_IAP.COMBO_PACK4 => OfShop(pack - PACK_IAP.COMBO_PACK1 + 7),
        PACK_IAP.STARTERKIT1 or PACK_IAP.STARTERKIT2 => Offer.Contents(ConnectDB._tblStarterKit[pack - PACK_IAP.STARTERKIT1 + 1]),
        PACK_IAP.BUNDLE1 => Offer.Contents(ConnectDB._tableBundle[1]),
        PACK_IAP.HELPERPACK => HelperPack.Contents,
        PACK_IAP.COMBO_PACK5 or PACK_IAP.COMBO_PACK6 => OfShop(pack - PACK_IAP.COMBO_PACK5 + 11),
        _ => [],
    };

    private static IReadOnlyList<(REWARD_TYPE Type, int Quantity)> OfShop(int row) => Offer.Contents(ConnectDB._tableShop[row]);

    [Template("Prefabs/GroupRewardIAP")]
    private static GameObject Build() => Build<GroupRewardIAP>("Reward/Title", "ui/chest/chest");
}
