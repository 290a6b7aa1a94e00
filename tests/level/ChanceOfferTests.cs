/*
 * Tests the window that offers a second chance when a level is about to be lost, for three causes:
 * no guests left, time up or a broken rule. Break starts the level and Again brings the cause
 * about once more in the same level, both by way of End, which writes the static game state and
 * leaves the game to notice it. The tests then accept the offer with a booster, gems or an ad, or
 * decline it, and compare hearts, wallet and flags afterwards.
 */
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class ChanceOfferTests : ResultsFixture
{
    private const int PlayedLevel = 9;

    private static LevelOffer? Offer => GameLoop.Find<LevelOffer>();

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    [Theory]
    [InlineData("guests", 7)]
    [InlineData("time", 8)]
    [InlineData("rule", 9)]
    public void A_level_is_saved_by_a_booster_by_gems_or_by_an_ad_and_each_is_paid_once(string cause, int booster)
    {
        // The enum lies one below the booster's number: booster 7 is slot 6. Prices further down
        // are looked up by the number itself.
        var slot = (BOOST_TYPE)(booster - 1);
        var (hearts, coins) = (Hearts, Coins);
        Wallet.SetBooster(slot, 1);
        Break(cause);
        // Nobody is left at all.
        Assert.DoesNotContain(Offer!.GameObject.GetAll<Label>(), static label => label.Text == Localization.Translate("Gameplay/Out_of_reach"));
        var price = GameSetting.PriceBoost[booster];
        // One gem short, so a purchase can't succeed by accident while the owned booster is being
        // tested.
        Wallet.Gems = price - 1;
        Assert.False(Offer!.btnBuy1.GameObject.ActiveSelf || Offer.btnWatch.GameObject.ActiveSelf);
        // Tapped repeatedly, as a second tap before the window is gone must not pay twice.
        TapOften(Offer.btnOK);
        Check(0, price - 1);

        Again(cause);
        Assert.False(Offer!.btnOK.GameObject.ActiveSelf);
        Tap(Offer.btnBuy1);
        Assert.Equal((price - 1, true), (GameConstan.GetGem(), GameSetting.isOnPause));
        // The refused purchase has opened a popup above the offer; it is removed so that the offer
        // can be tapped again, now with just enough gems.
        Popups().Last().Destroy();
        Wallet.Gems = price;
        TapOften(Offer.btnBuy1);
        Check(0, 0);

        Again(cause);
        Game.Run(1.5);
        AssertFreeHangsAtItsButton();
        // An ad that is broken off gives nothing and leaves the offer open. It still counts as
        // shown, which is why two ads are expected below although only one was seen to its end.
        Ads.IsSeenToTheEnd = false;
        Tap(Offer!.btnWatch);
        Assert.NotNull(Offer);
        Ads.IsSeenToTheEnd = true;
        TapOften(Offer!.btnWatch);
        Check(0, 0);
        Assert.Equal((hearts, coins, 2), (Hearts, Coins, Ads.RewardedShown));

        // The index runs from 1, so boosters 7, 8 and 9 use entries 1, 2 and 3. With a quantity of
        // 1, the ad already seen uses up the allowance and the button must be gone.
        ConnectDB._tableFreeBoostAds[booster - 6].Quantity = 1;
        Again(cause);
        Assert.False(Offer!.btnWatch.GameObject.ActiveSelf);
        Tap(PopupHands.CloseOf(Offer), 2);
        // Only here is the level really lost: one heart less and a single failure window.
        Assert.Equal((hearts - 1, 1), (Hearts, GameLoop.All<LevelFailed>().Count()));

        // What has to hold after each accepted offer: the window is closed, play goes on and no
        // flag asking for help is left. Guests grow from 0 to 3; time is refilled to about 30 and
        // already running down, so up to 2 less is accepted.
        void Check(int owned, int gems)
        {
            Assert.Null(Offer);
            Assert.Equal((owned, gems, false), (Wallet.GetBooster(slot), GameConstan.GetGem(), GameSetting.isOnPause));
            Assert.False(GameSetting.isNeedCus || GameSetting.isNeedTimer || GameSetting.isNeedBoostChance);
            if (cause == "guests") Assert.Equal((3, "3"), (Level.totalCusLevel, TopBar.instance!.txtCUS_NUM.Text));
            if (cause == "time") Assert.InRange(GameSetting.CUS_NUM, 28, 30);
        }
    }

    // In the window, and on the button of which it speaks.
    private static void AssertFreeHangsAtItsButton()
    {
        var (bubble, button) = (Offer!.GameObject.GetInChildren<WatchVideoBubble>()!.GameObject.GetInChildren<Image>()!.GameObject, Offer.btnWatch.GameObject);
        // The bubble is converted into the space of the button's parent, because positions under
        // different parents can't be compared directly.
        var (place, half) = (button.Parent!.ToLocal(bubble.Position), bubble.Size / 2);
        Assert.InRange(place.X - half.X, -button.Parent.Size.X / 2, button.AnchoredPosition.X);
        Assert.InRange(place.Y - half.Y, button.AnchoredPosition.Y - half.Y, button.AnchoredPosition.Y + button.Size.Y / 2);
    }

    [Fact]
    public void A_tap_that_was_meant_for_the_kitchen_answers_no_window()
    {
        Begin(PlayedLevel, static () => GameSetting.Condition_Level = 2);
        UIGameplayManager.Instance!.onShowChance(LEVEL_TYPE.NO_BURN);
        Game.Run(0.4);
        // After 0.4 seconds the button still refuses a tap, and after 1.0 in all it takes one. A
        // tap aimed at the stove as the window appears is therefore ignored.
        Assert.False(Taps.CanPress(Offer!.btnOK.GameObject));
        Game.Run(0.6);
        Assert.True(Taps.CanPress(Offer!.btnOK.GameObject));
    }

    [Fact]
    public void A_second_chance_saves_the_food_on_the_stoves_and_calms_who_waits_for_it()
    {
        Begin(PlayedLevel, static () => GameSetting.Condition_Level = 2);
        Assert.True(Game.RunUntil(static () => GameSetting.LstCustomerCreate.Exists(static guest => guest.isOrder), 20));
        var patience = GameSetting.LstCustomerCreate.Find(static guest => guest.isOrder)!.StatusObj.TimeLest;
        // Patience is cut to 30 percent so that the value above 0.9 at the end can only come from
        // the second chance.
        patience.timeTemp = 0.3f * patience.times;
        var oven = Level.LstItemClick.First(static item => item._clock is { _typeClock: >= TypeClock.PAN1 })._clock!;
        oven.GameObject.SetActive(true);
        // Puts the clock at the end of cooking and burning together, so the food burns without the
        // test waiting for it.
        oven.time = oven.TimeCook + oven.TimeBurnt;
        Assert.True(Game.RunUntil(static () => Offer != null, 10));
        Assert.True(oven.Burn);
        Tap(Offer!.btnOK);
        Game.Run(0.5);
        // The food goes back to done rather than to raw or burnt.
        Assert.Equal((false, true, false), (oven.Burn, oven.isComplete, GameSetting.isItemFire));
        Assert.True(patience._fillAmount > 0.9f);
    }

    [Theory]
    [InlineData("tournament")]
    [InlineData("food fest")]
    public void Who_declines_hears_once_a_day_what_a_loss_costs_and_can_go_back(string stake)
    {
        GameData.OnSetLevelUnlock(1, 40);
        // Both events have to end in the future, or nothing would be at stake.
        var tomorrow = GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(1));
        Break("rule");
        if (stake == "tournament") (GameSetting.EventInfo.id, GameSetting.EventInfo.status, GameSetting.EventInfo.time_to, GameSetting.ScorePlus) = (1, 1, tomorrow, 5);
        GameSetting.OpenFoodFest = 1;
        (ConnectDB.FoodFestData.Point1, ConnectDB.FoodFestData.Point2, ConnectDB.FoodFestData.Point3) = (5, 10, 20);
        // One point above Point1, so a loss would cost something. In the tournament case both
        // stakes are open, and the tournament's warning is the one expected.
        FoodFestController.ScoreEventFoodFest = 6;
        StoredSettings.SetText(PlayerPrefKey.TIME_END_FOODFEST, tomorrow);
        var hearts = Hearts;

        Tap(PopupHands.CloseOf(Offer!), 2);
        Assert.Equal(stake == "food fest", DontGiveUp.Instance is DontGiveUpFoodFest);
        TapOften(DontGiveUp.Instance!.btnContinue);
        Assert.True(Offer is UIChanceHandle && GameSetting.isOnPause);
        Assert.Equal(hearts, Hearts);

        // Exactly on Point1 nothing of the food fest is at stake, so it can't bring up a warning
        // of its own after the tournament's has been shown.
        if (stake == "tournament") FoodFestController.ScoreEventFoodFest = 5;
        Tap(PopupHands.CloseOf(Offer!), 2);
        // The second refusal on the same day leads straight to the loss, without a warning.
        Assert.Equal((null, hearts - 1, 1), (DontGiveUp.Instance, Hearts, GameLoop.All<LevelFailed>().Count()));

        GameLoop.Find<LevelFailed>()!.GameObject.Destroy();
        // Starts a new day for the warning, which is then due again; the stakes are set once more
        // after the reset.
        GameSetting.ResetVariableNewDay();
        (GameSetting.ScorePlus, FoodFestController.ScoreEventFoodFest) = (stake == "tournament" ? 5 : 0, 6);
        UIGameplayManager.Instance!.onShowChance(LEVEL_TYPE.NONE);
        Tap(PopupHands.CloseOf(Offer!));
        // Closing the warning confirms the refusal, whereas btnContinue above led back to the
        // offer.
        Tap(DontGiveUp.Instance!.btnClose, 2);
        Assert.Equal((null, hearts - 1), (DontGiveUp.Instance, Hearts));
    }

    /// <summary>
    /// A score of 5 lies exactly on Point1 and 0 has reached nothing, so neither can be lost. The
    /// guests case has 6, above the point, and still expects no warning.
    /// </summary>
    [Theory]
    [InlineData("rule", 5)]
    [InlineData("rule", 0)]
    [InlineData("guests", 6)]
    public void Nobody_is_warned_of_a_loss_that_costs_nothing_or_is_certain(string cause, int score)
    {
        GameData.OnSetLevelUnlock(1, 40);
        Break(cause);
        (ConnectDB.FoodFestData.Point1, GameSetting.OpenFoodFest, FoodFestController.ScoreEventFoodFest) = (5, 1, score);
        StoredSettings.SetText(PlayerPrefKey.TIME_END_FOODFEST, GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(1)));
        (GameSetting.EventInfo.id, GameSetting.EventInfo.status, GameSetting.EventInfo.time_to) = (1, 1, GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(1)));
        // Points already in the wallet are no stake; ScorePlus, which was set for the tournament
        // warning, isn't set here.
        Wallet.ScoreEvent = 7;
        Tap(PopupHands.CloseOf(Offer!));
        Assert.NotNull(GameLoop.Find<LevelFailed>());
    }

    [Theory]
    [InlineData("guests")]
    [InlineData("time")]
    public void Nothing_is_offered_where_it_cant_suffice(string cause)
    {
        Begin(PlayedLevel, () => (GameSetting.Mode_Level, GameSetting.Condition_Level, GameSetting.CUS_NUM) = (cause == "time" ? 1 : 0, 0, 20));
        // With 40 of 100 the gap is too large for the extra guests or time, while the 80 used by
        // Again is close enough for an offer.
        End(cause, 40);
        Assert.True(Game.RunUntil(static () => GameLoop.Find<LevelFailed>() != null || Offer != null, 30));
        Assert.Null(Offer);
    }

    /// <summary>
    /// The small top bar shares this parent but is no popup, so it is left out.
    /// </summary>
    private static IEnumerable<GameObject> Popups() => UIController.Instance!._parent.Children.Where(static popup => popup.ActiveSelf && popup.Get<MiniTopbar>() == null);

    /// <summary>Begins a level that ends below its goal, or whose rule is broken.</summary>
    private void Break(string cause)
    {
        Begin(
            PlayedLevel,
            () => (GameSetting.Mode_Level, GameSetting.Condition_Level, GameSetting.CUS_NUM) = cause switch { "time" => (1, 0, 20), "rule" => (0, 1, 20), _ => (0, 0, 20) });
        Services.Reachability = new FixedReachability();
        Again(cause);
    }

    private void Again(string cause)
    {
        End(cause, 80);
        Assert.True(Game.RunUntil(static () => Offer != null, 30), "nothing is offered");
    }

    private void End(string cause, int percentOfGoal)
    {
        (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Current_Coins) = (1, 100, percentOfGoal);
        switch (cause)
        {
            case "guests":
                GameSetting.DestroyAllCus();
                // Both counts go to zero along with the guests in the room, or more would still
                // arrive and the level would go on.
                Level.CusNum_Level = Level.totalCusLevel = 0;
                break;
            case "time":
                // In mode 1 this number is the time left, so the level runs out by itself a moment
                // later.
                GameSetting.CUS_NUM = 1;
                break;
            default:
                // Cleared because Again raises this cause several times in one level, and a chance
                // marked as shown or used would stand in the way of the next offer.
                GameSetting.isUsedChanceBoost = GameSetting.isShowChane = false;
                GameSetting.isItemRecebin = true;
                break;
        }
    }
}
