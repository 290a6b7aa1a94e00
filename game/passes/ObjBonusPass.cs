namespace Talmoria;

/// <summary>One tier of the bonus pass.</summary>
public sealed class ObjBonusPass : PassRow
{
    private const string Parcel = "ui/chest/silver_closed";
    private const float SlotWidth = 138;

    internal static ObjBonusPass Create(GameObject content, PassScreen screen, ItemBonusPass tier) => content.Area($"Tier{tier.ID}", 0, 0, PassStrip.OfBonus.Distance, 360).Add<ObjBonusPass>(item =>
    {
        item.Free = PassSlot.Create(item.GameObject, screen, tier.ID, false, tier.RewardsOf(false), PassArt.OfBonus + "slot_free", Parcel, PassStrip.OfBonus.FreeY, SlotWidth);
        item.Buy = PassSlot.Create(item.GameObject, screen, tier.ID, true, tier.RewardsOf(true), PassArt.OfBonus + "slot_premium", Parcel, PassStrip.OfBonus.PremiumY, SlotWidth);
        item.Number(tier.ID, PassStrip.OfBonus.LineY, 46);
    });
}
