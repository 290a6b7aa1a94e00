namespace Talmoria;

/// <summary>One tier of the season pass.</summary>
public sealed class SeasonPassItem : PassRow
{
    private const int FrameOfPremium = 27;
    private const int FrameOfSpecial = 28;
    private const float SlotWidth = 122;

    internal static SeasonPassItem Create(GameObject content, PassScreen screen, SeasonPassItemData tier) => content.Area($"Tier{tier.ID}", 0, 0, PassStrip.OfSeason.Distance, 330).Add<SeasonPassItem>(item =>
    {
        var (free, premium) = (ConnectDB.Season.RewardsOf(tier.ID, false), ConnectDB.Season.RewardsOf(tier.ID, true));
        item.Buy = PassSlot.Create(
            item.GameObject, screen, tier.ID, true, premium, FrameOf(tier.TypeFameBuy),
            tier.ID == 0 ? PassArt.Folder + "ic-SSP0" : ChestOf(tier), PassStrip.OfSeason.PremiumY, SlotWidth);
        item.Free = PassSlot.Create(item.GameObject, screen, tier.ID, false, free, FrameOf(tier.TypeFameFree), ChestOf(tier), PassStrip.OfSeason.FreeY, SlotWidth);
        item.Number(tier.ID, PassStrip.OfSeason.LineY, 41);
    });

    /// <summary>What several rewards look like: the chest that will open for them.</summary>
    internal static string ChestOf(SeasonPassItemData tier) => $"ui/chest/{tier.Chest switch { >= 3 => "gold", 2 => "silver", _ => "wood" }}_closed";

    private static string FrameOf(int kind) => PassArt.Folder + kind switch { FrameOfSpecial => "slot_special", FrameOfPremium => "slot_premium", _ => "slot_free" };
}
