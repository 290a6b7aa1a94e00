namespace Talmoria;

/// <summary>What the player has reached and taken in a season.</summary>
public sealed class SeasonBook(DataSeasonPass season, SeasonTables tables) : PassBook
{
    public override bool HasPremium => season.SSP_PURCHASE == "OK";

    public override int Tier => tables.TierAt(season.SSP_POINT);

    public override string Hints => "SSP/info_item_";

    /// <summary>The points that were earned behind the last tier. The last gift costs its price twice.</summary>
    public int PointsForGift => season.SSP_POINT - tables.Tiers.Values.Where(static tier => tier.ID > 0).Sum(static tier => tier.Point);

    public override bool IsReached(int tier) => tier < tables.Tiers.Count ? tier <= Tier : PointsForGift >= 2 * tables.Gifts[0].Point;

    public override bool IsTaken(int tier, bool isPremium) => season.IsTaken(tier, isPremium);

    protected override void NoteTaken(int tier, bool isPremium) => season.NoteTaken(tier, isPremium);

    protected override RewardGrant NewGrant() => new("SEASON_PASS_CLAIM", "Reward_SSPClaim") { RaisesMostHearts = true };
}
