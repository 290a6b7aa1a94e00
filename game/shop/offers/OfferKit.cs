namespace Talmoria;

/// <summary>Gives packs to players. They cost nothing, and can be taken as often as they are offered; see <see cref="Helping"/>.</summary>
public static class OfferKit
{
    /// <summary>Where offers are met, as reports tell it.</summary>
    public const string Map = "Scene_Map";

    /// <summary>
    /// Gives what is in a pack, lets its owner note that it was taken, and celebrates it. Nothing happens while another pack is still celebrated.
    /// Whoever ends the game now has it all the same: gifts and notes are stored together. An offer that shows something of its own first gets the celebration to begin.
    /// </summary>
    public static void Take(Offer offer, Action taken, Action? closed = null, Action<Action>? first = null)
    {
        AudioManage.instance.PlayButtonClick();
        if (RewardIAP2020.Instance is { HoldsUp: true }) return;
        offer = offer.NextHelping;
        ByteBrewTracking.TrackIAPClickBuy(offer.Tap, ByteBrewTracking._typeShow, Map);
        IAPControler.TakePack(offer.Key, () =>
        {
            var before = MyFirebaseTracking.Owned;
            var grant = new RewardGrant(offer.Source, offer.Source, offer.Source).Give(offer.Rewards);
            Helping.NoteTaken(offer.Popup);
            taken();
            MyFirebaseTracking.TrackBuyIAPRes(offer.Source, before);
            MyFirebaseTracking.BuyItemSucessfully(offer.Item, offer.Item, offer.Gems, offer.Place);
            ByteBrewTracking.TrackIAPClickBuySuccess(offer.Popup, ByteBrewTracking._typeShow, Map);
            if (first == null) Celebrate();
            else first(Celebrate);

            void Celebrate() => IAPControler.SetRewardView(grant.Given, closed);
        });
    }

    /// <summary>How much there is of something, as offers write it: minutes and hours have their letter, coins and gems stand alone.</summary>
    public static string Count(REWARD_TYPE type, int quantity) => type switch
    {
        REWARD_TYPE.Coins or REWARD_TYPE.Gems => $"{quantity}",
        REWARD_TYPE.HeartIntiny or REWARD_TYPE.InfinityBoost1 or REWARD_TYPE.InfinityBoost6 or REWARD_TYPE.InfinityBoost3 => quantity > 0 && quantity % 60 == 0 ? $"{quantity / 60}h" : $"{quantity}m",
        REWARD_TYPE.NoAds => "",
        _ => $"x{quantity}",
    };

    /// <summary>The place of what a number from 1 to 100 has drawn: the first chance takes the highest numbers. Chances that don't make 100 leave the lowest numbers without anything.</summary>
    public static int? Pick(IEnumerable<int> percent, int number)
    {
        var (left, place) = (100, 0);
        foreach (var chance in percent)
        {
            left -= chance;
            if (number > left) return place;
            place++;
        }
        return null;
    }
}
