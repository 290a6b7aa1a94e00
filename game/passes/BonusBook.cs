/*
 * Answers PassBook's questions straight from the saved bonus pass and keeps no state besides it,
 * so a claim noted here shows at once in IsTaken.
 */
namespace Talmoria;

/// <summary>What the player has reached and taken in a bonus pass.</summary>
public sealed class BonusBook(DataBonusPass pass) : PassBook
{
    public override bool HasPremium => pass.BONUSPASS_PURCHASE == "OK";

    /// <summary>
    /// One less than the stored level: a stored 1 gives tier 0.
    /// </summary>
    public override int Tier => pass.LevelUnlockBonusPass - 1;

    public override string Hints => "BonusPass/info_item_";

    public override bool IsTaken(int tier, bool isPremium) => isPremium ? pass.BONUSPASS_CLAIM_BUY(tier) : pass.BONUSPASS_CLAIM_FREE(tier);

    protected override void NoteTaken(int tier, bool isPremium)
    {
        if (isPremium) pass.SET_BONUSPASS_CLAIM_BUY(tier);
        else pass.SET_BONUSPASS_CLAIM_FREE(tier);
    }

    protected override RewardGrant NewGrant() => new("BONUS_PASS_CLAIM", "BONUS_PASS_CLAIM", "BONUS_PASS_CLAIM") { RaisesMostHearts = true };
}
