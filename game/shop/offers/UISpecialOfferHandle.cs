namespace Talmoria;

/// <summary>Offers a special pack.</summary>
public sealed class UISpecialOfferHandle() : CountdownPack(14, 48, "COUNT_DOWN_TIMER_SPECIAL_OFFER_1_", "BUY_SPECIAL_OFFER_")
{
    protected override Offer Offered => new(GameConstan.IAP_SUPER_WELCOMEPACK_NEWSALE, "IAP_SPECIAL_OFFER", "IAP_SUPER_WELCOMEPACK_SALE", Contents);

    public override NamePopups GetNamePopup() => NamePopups.SuperWelcomePack;

    [Template("Prefabs/SuperWelcomePack")]
    private static GameObject Build() => Build<UISpecialOfferHandle>("WelcomePack/Title", "welcome_pack", Tone.Orange, Tone.Blue);
}
