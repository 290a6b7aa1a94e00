using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Someone who buys and exchanges at random owns more in the end only by what was celebrated as a gift.</summary>
public sealed class ShopWalkTests : MapViewFixture
{
    private const double GemWorth = 40;
    private const int FramesOfTap = 6;

    private static readonly BOOST_TYPE[] Boosters = Enum.GetValues<BOOST_TYPE>();

    private readonly HashSet<ItemRewardIAP2020> counted = [];
    private int paidForAchievements;

    private static int TapCount => LongRun.IsOn ? 100_000 : 800;

    private static DataManager Data => DataManager.GetInstance();

    [Fact]
    public void Nobody_gets_rich_by_buying_and_exchanging()
    {
        var random = new Random(7);
        Open(world: 2, level: 12, gate: 20, change: static () =>
        {
            (Data.GetDataWorld(1).UnlockState, Data.GetDataWorld(1).Coins, Data.GetDataWorld(2).Coins) = (90, 5000, 300);
            Data.GetDataWorld(2).FIRSTPLAYMAP = GameSetting.ConvertTimeToString(Clock.UtcNow.AddYears(5));
            foreach (var lesson in new[] { PlayerPrefKey.FREEBOOST_X2_COINS, PlayerPrefKey.TUTORIAL_NEW_COIN }) Data.SetTutorial(lesson, 1);
            GameSetting.GoTo(2, 5);
        });
        Action[] doors =
        [
            static () => UIController.Instance!.InitPopupShop(TAB_IAP.GEM), static () => UIController.Instance!.InitPopupShop(TAB_IAP.BOOST), static () => UIController.Instance!.InitExchangeCoinShop(),
            static () => UIController.Instance!.InitPopupHeart(), static () => UIController.Instance!.InitFreeCoins(), static () => UIController.Instance!.InitPiggyBank(),
        ];
        var (worth, bought, unseen) = (Worth(), 0, 0.0);
        for (var tap = 0; tap < TapCount; tap++)
        {
            if (tap % 50 == 0)
            {
                CloseAndRestock();
                // Free packs would soon make everything affordable.
                (Data.m_DataCurrency.Gems, Data.GetDataWorld(1).Coins) = (random.Next(60), random.Next(2000));
                worth = Worth();
            }
            UIController.Instance!._objLevelScreen!.GameObject.SetActive(false);
            var buttons = Buttons();
            if (random.Next(3) > 0 && buttons.Where(IsForSale).ToArray() is { Length: > 0 } goods) buttons = goods;
            if (buttons.Length == 0) doors[random.Next(doors.Length)]();
            else Taps.Press(buttons[random.Next(buttons.Length)]);
            Game.Step(FramesOfTap);
            var (gifts, now) = (Gifts(), Worth());
            // What is taken while the last celebration fades is seen after it.
            unseen = Math.Max(0, unseen + now - worth - gifts);
            Assert.True(unseen <= 0.01 || IsFading, $"tap {tap}: {unseen} came from nowhere, with gifts of {gifts}");
            Assert.True(GameConstan.GetGem() >= 0 && Data.GetWorldmapCoins(1) >= 0 && Data.GetWorldmapCoins(2) >= 0, $"tap {tap}: something was paid that wasn't there");
            if (now < worth) bought++;
            worth = now;
        }
        Assert.True(bought > TapCount / 200, $"only {bought} things were bought");
    }

    private static bool IsFading => RewardIAP2020.Instance is { IsClosing: true } || BoxReward2020.Instance is { IsClosing: true };

    // Without that the exchange would soon be sold out.
    private static void CloseAndRestock()
    {
        foreach (var popup in UIController.Instance!._parent.Children.Where(static popup => popup.Get<PopupBase>() is not (null or MiniTopbar or ShopController or LevelScreen)).ToArray()) popup.Destroy();
        foreach (var item in GameSetting.itemExchanceCoinDatas)
        {
            DataKey.CurrencyKey.change_key = $"{GameSetting.IDWorldMap}_{(REWARD_TYPE)item.ID}";
            Data.m_DataCurrency.ExChanged = 0;
        }
    }

    // Everything in old coins, at the lowest price for which it can be had.
    private static double Worth() =>
        Data.GetWorldmapCoins(1) + 3 * Data.GetWorldmapCoins(2) + GemWorth * GameConstan.GetGem() + 400 * Data.m_DataCurrency.TotalCard
        + Boosters.Sum(static booster => WorthOf(REWARD_TYPE.SupperCook + (int)booster) * Data.m_DataCurrency.GetBooster(booster));

    private static double WorthOf(REWARD_TYPE reward) => reward switch
    {
        REWARD_TYPE.Coins => 3,
        REWARD_TYPE.Gems => GemWorth,
        REWARD_TYPE.Card => 400,
        REWARD_TYPE.Heart or REWARD_TYPE.HeartIntiny => 0,
        _ => 100,
    };

    private static bool IsForSale(GameObject button)
    {
        for (var holder = button; holder != null; holder = holder.Parent)
        {
            if (holder.Get<ItemShopBoost>() != null || holder.Get<ItemExchanceCoin>() != null) return true;
        }
        return false;
    }

    private static GameObject[] Buttons() =>
        [.. UIController.Instance!._parent.GetAll<Button>().Where(static button => button.GameObject.ActiveInHierarchy && button.Interactable && Taps.CanPress(button.GameObject)).Select(static button => button.GameObject),
         .. UIController.Instance._parent.GetAll<PressArea>().Where(static area => area.GameObject.Parent?.Get<ItemExchanceCoin>() != null && Taps.CanPress(area.GameObject)).Select(static area => area.GameObject)];

    private double Gifts()
    {
        // Their gems fly from the list, without a card.
        var ofAchievements = ConnectDB._tableAchievement.Sum(static row => row.Value.Rewards.Take(Data.GetDataAchievement().GetLevelDoneAchiment(row.Key)).Sum());
        var gifts = (ofAchievements - paidForAchievements) * GemWorth;
        paidForAchievements = ofAchievements;
        return gifts + UIController.Instance!._parent.GetAll<ItemRewardIAP2020>().Where(counted.Add).Sum(static card => card.Quantity * WorthOf(card.Type));
    }
}
