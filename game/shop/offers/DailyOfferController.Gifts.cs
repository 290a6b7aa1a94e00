namespace Talmoria;

// The free gifts of the day: every video draws some of them, none twice.
public sealed partial class DailyOfferController
{
    private const int MostTries = 200;

    // Counts a video and gives what it has drawn.
    private static List<(REWARD_TYPE Type, int Quantity)> DrawGifts()
    {
        var (pack, drawn) = (FreePack, DataClaimOfferFree);
        var gifts = pack.Gifts;
        var grant = new RewardGrant("DAILY_OFFER_REWARD", "DAILY_OFFER_REWARD", "DAILY_OFFER_REWARD");
        for (var i = 0; i < pack.NumRewardRandom; i++)
        {
            if (Draw(pack.Percent, drawn) is not { } gift || gift >= gifts.Count) continue;
            drawn.Add(gift);
            grant.Give([gifts[gift]]);
        }
        (DataClaimOfferFree, CountAds) = (drawn, CountAds + 1);
        VideoOffer.CountForTasks();
        StoredSettings.Flush();
        return grant.Given;
    }

    // Chances that don't make 100 leave some numbers without a gift.
    private static int? Draw(List<int> percent, List<int> drawn)
    {
        for (var tries = 0; tries < MostTries && drawn.Count < percent.Count; tries++)
        {
            if (OfferKit.Pick(percent, Chance.Range(1, 101)) is not { } gift) return null;
            if (!drawn.Contains(gift)) return gift;
        }
        return null;
    }
}
