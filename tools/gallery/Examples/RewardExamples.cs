namespace Talmoria.Gallery;

/// <summary>Chests and reward popups with something in them.</summary>
internal static class RewardExamples
{
    private static readonly (REWARD_TYPE Type, int Quantity)[] Rewards =
        [(REWARD_TYPE.Coins, 250), (REWARD_TYPE.Gems, 10), (REWARD_TYPE.HeartIntiny, 30), (REWARD_TYPE.SupperCook, 2), (REWARD_TYPE.Card, 1), (REWARD_TYPE.InfinityBoost6, 15), (REWARD_TYPE.HelpingHand, 1)];

    [Example(typeof(BoxReward2020), "Four")]
    [Example(typeof(GiftBoxReward), "Four")]
    private static void Chest(GameObject popup)
    {
        foreach (var (type, quantity) in Rewards.Take(4)) popup.Get<BoxReward2020>()!.CreateOneItems(type, quantity);
    }

    [Example(typeof(FoodFestReward), "A gift")]
    private static void Gift(GameObject popup) => popup.Get<FoodFestReward>()!.CreateOneItems(REWARD_TYPE.Coins, 500);

    [Example(typeof(WelcomeBack), "Five")]
    private static void Return(GameObject popup)
    {
        foreach (var (type, quantity) in Rewards.Take(3).Append((REWARD_TYPE.FastDozadud, 2)).Append((REWARD_TYPE.DoubleCoins, 2)))
        {
            popup.Get<WelcomeBack>()!.CreateOneItems(type, quantity);
        }
    }

    [Example(typeof(BoxReward2020), "A whole season")]
    private static void Season(GameObject popup)
    {
        for (var i = 0; i < 29; i++) popup.Get<BoxReward2020>()!.CreateOneItems(Rewards[i % Rewards.Length].Item1, Rewards[i % Rewards.Length].Item2);
    }

    [Example(typeof(RewardIAP2020), "Seven")]
    private static void Pack(GameObject popup)
    {
        foreach (var (type, quantity) in Rewards) popup.Get<RewardIAP2020>()!.CreateOneItems(type, quantity);
    }

    [Example(typeof(RewardIAP2020), "Three that fly")]
    private static void Flight(GameObject popup)
    {
        foreach (var (type, quantity) in Rewards.Take(3))
        {
            new RewardGrant("GALLERY").Give(type, quantity);
            popup.Get<RewardIAP2020>()!.CreateOneItems(type, quantity);
        }
        popup.Get<RewardIAP2020>()!.Delay(popup.Get<RewardIAP2020>()!.Hide, 2.5f);
    }

    [Example(typeof(MysteryGift), "Closed")]
    private static void Gifts(GameObject popup) => ConnectDB.LoadDataGiftLanmark();

    [Example(typeof(MysteryGift), "Opened")]
    private static void OpenGift(GameObject popup)
    {
        Services.Ads = new RecordedAds();
        ConnectDB.LoadDataGiftLanmark();
        popup.SetActive(true);
        popup.Get<MysteryGift>()!.Gifts[1].Claim();
    }

    [Example(typeof(PopupHeart), "None left")]
    private static void NoHearts(GameObject popup) => GameConstan.SetHeart(0);

    [Example(typeof(PopupHeart), "Full")]
    private static void FullHearts(GameObject popup) => GameConstan.SetHeart(5);
}
