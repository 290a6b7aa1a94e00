namespace Talmoria;

/// <summary>Offers coins and gems to new players.</summary>
public sealed class IAPManagerStarterPack() : CountdownPack(13, 24, "COUNT_DOWN_TIMER_STARTERPACK_1_", "BUY_STARTER_PACK_")
{
    protected override Offer Offered => new(GameConstan.IAP_WELCOMEPACK_NEWSALE, "IAP_WELCOME_PACK", "IAP_WELCOMEPACK_SALE",
        [.. Contents.Where(static reward => reward.Type is REWARD_TYPE.Coins or REWARD_TYPE.Gems)]);

    public override NamePopups GetNamePopup() => NamePopups.WelcomePack;

    [Template("Prefabs/IAPManagerStarterPack")]
    private static GameObject Build() => Build<IAPManagerStarterPack>("StaterPack/Title", "starter_pack_2", Tone.Blue, Tone.Pink);
}
