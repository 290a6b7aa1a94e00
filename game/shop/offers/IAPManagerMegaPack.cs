namespace Talmoria;

/// <summary>Offers a large pack, in a level too.</summary>
public sealed class IAPManagerMegaPack() : CountdownPack(16, 48, "COUNT_DOWN_TIMER_MEGA_PACK_1_", "BUY_MEGA_PACK_")
{
    protected override Offer Offered => new(GameConstan.IAP_MEGA_WELCOMEPACK_NEWSALE, "IAP_MEGA_PACK", "IAP_MEGA_PACK", Contents);

    public override NamePopups GetNamePopup() => NamePopups.MegaPack;

    [Template("UI/Gameplay/MegaPack")]
    private static GameObject Build() => Build<IAPManagerMegaPack>("MegaPack/Title", "mega_pack", Tone.Purple, Tone.Pink);
}
