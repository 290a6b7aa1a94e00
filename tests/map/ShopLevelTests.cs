using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>The ways from a level into the shop and back.</summary>
public sealed class ShopLevelTests : ResultsFixture
{
    private const int PlayedLevel = 9;

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    [Fact]
    public void Gems_that_a_prompt_lacks_can_be_fetched_and_the_prompt_waits()
    {
        Begin(PlayedLevel, static () => (GameSetting.Mode_Level, GameSetting.Condition_Level) = (0, 1));
        Wallet.SetBooster(BOOST_TYPE.BOOST9, 0);
        Wallet.Gems = 1;
        GameSetting.isItemRecebin = true;
        Assert.True(Game.RunUntil(static () => GameLoop.Find<LevelOffer>() != null, 30));
        var offer = GameLoop.Find<LevelOffer>()!;
        Tap(offer.btnBuy1);
        Assert.Contains(ShopAI.Instance!.GameObject.GetAll<Label>(), static text => text.Text == $"{GameSetting.PriceBoost_9 - 1}");
        Tap(ShopAI.Instance.GameObject.GetInChildren<ItemShopGem>()!.GameObject.GetInChildren<Button>()!);
        Game.Celebrate();
        Assert.True(GameSetting.isOnPause && Alive(offer) && ShopAI.Instance != null);
        Tap(PopupHands.CloseOf(ShopAI.Instance!));
        Tap(offer.btnBuy1);
        Assert.Equal((13 - GameSetting.PriceBoost_9, false, null), (GameConstan.GetGem(), GameSetting.isOnPause, GameLoop.Find<LevelOffer>()));
    }

    [Fact]
    public void Who_shops_in_a_lost_level_finds_it_again_when_the_shop_has_closed()
    {
        GameData.OnSetLevelUnlock(1, 20);
        DataManager.GetInstance().SetTutorial(PlayerPrefKey.TUTORIAL_DAILY_GIFT, 1);
        Begin(PlayedLevel);
        Level.TestButton(2);
        Game.Step();
        Tap(GameLoop.Find<LevelFailed>()!.btnBoosters);
        Tap(GameLost.Instance!.LstBoost[2].Get<Button>()!);
        Tap(ShopController.Instance!.TabButtons[(int)TAB_IAP.GEM].Get<Button>()!);
        Tap(ShopController.Instance.GameObject.GetInChildren<ItemShopGem>()!.GameObject.GetInChildren<Button>()!);
        Game.Celebrate();
        Assert.False(GameLost.Instance is { GameObject.ActiveInHierarchy: true });
        Tap(PopupHands.CloseOf(ShopController.Instance!));
        Assert.True(GameLost.Instance is { GameObject.ActiveInHierarchy: true });
        Assert.False(GameSetting.isBuyBosster);
    }
}
