namespace Talmoria;

/// <summary>The last gift of a bonus pass.</summary>
public sealed class LastGiftBonusPass : PassGift
{
    private const float Width = 290;

    internal static LastGiftBonusPass Create(GameObject content, PassScreen screen, ItemBonusPass tier) =>
        content.Area("LastGift", 0, 0, 230, 330).Add<LastGiftBonusPass>(gift => gift.Draw(screen, tier.ID, tier.RewardsOf(true), Width));
}
