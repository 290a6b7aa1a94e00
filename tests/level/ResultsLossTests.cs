using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class ResultsLossTests : ResultsFixture
{
    [Fact]
    public void A_pack_taken_in_a_level_leaves_the_level_running()
    {
        Begin(9);
        UIGameplayManager.Instance!.onShowMegaPack();
        Game.Run(1.5);
        GameLoop.Find<IAPManagerMegaPack>()!.buyIAPs();
        Game.Step(3);
        Game.Celebrate();
        Game.Run(5);
        Assert.NotNull(GameManage.Instance);
    }

    private const int ReplayedLevel = 9;
    private const int LevelOfPlainDonuts = 1;
    private const int CoinsCount = 1;
    private const int DishesCount = 2;

    private static LevelFailed Failed => GameLoop.Find<LevelFailed>()!;

    private static string[] ShownTexts => [.. Failed.GameObject.GetAll<Label>().Where(static label => label.GameObject.ActiveInHierarchy).Select(static label => label.Text)];

    private static GameLost Again => GameLost.Instance!;

    private static PopupPause Warning => PopupPause.Instance!;

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    [Fact]
    public void A_loss_takes_one_heart_leaves_the_coins_and_can_be_played_again()
    {
        var (coins, hearts) = (Coins, Hearts);
        Lose(60);
        UIGameplayManager.Instance!.onShowLevelFail();
        GameLoop.All<LevelFailed>().Last().Hide();
        Assert.Equal((coins + 60, hearts - 1), (Coins, Hearts));
        var level = Level;
        (GameSetting.isNofire, Wallet.Boost1) = (true, 2);
        TapOften(Failed.btnRetry);
        WaitForWayOut(level);
        Assert.Equal((ReplayedLevel, coins + 60, hearts - 1, 0), (GameSetting.Num_Levels, Coins, Hearts, Stars(ReplayedLevel)));
        Assert.False(GameSetting.isGameLose || GameSetting.isOnPause);
        Assert.Equal((false, 2), (GameSetting.isNofire, Wallet.Boost1));
    }

    [Fact]
    public void Guests_wait_longer_after_each_loss_of_the_same_star()
    {
        var patience = new List<float>();
        foreach (var level in new[] { ReplayedLevel, ReplayedLevel, ReplayedLevel, ReplayedLevel - 1, ReplayedLevel })
        {
            Begin(level);
            patience.Add(GameData.OnGetTimeWait() / GameSetting.TIME_CUS);
            Level.TestButton(2);
            Game.Step();
        }
        Assert.True(patience[0] == 1 && patience[1] > 1 && patience[2] > patience[1], string.Join(' ', patience));
        Assert.Equal([1, 1], patience[3..]);
    }

    [Fact]
    public void A_loss_tells_how_much_was_missing_and_how_many_guests_left_hungry()
    {
        Begin(ReplayedLevel, static () => GameSetting.Type_Level = CoinsCount);
        (GameSetting.GOAL, GameSetting.Current_Coins) = (100, 63);
        Assert.True(Game.RunUntil(static () => GameSetting.LostGuests == 2, 200));
        var missing = GameSetting.GOAL - GameManage.Score;
        Level.TestButton(2);
        Game.Step();
        Assert.Contains($"{missing}", ShownTexts);
        Assert.Contains("2", ShownTexts);
    }

    [Theory]
    [InlineData(30, 0, 100_000, "Gameplay/Combo_tip")]
    [InlineData(4, 1, 100_000, "Tips/Tip11")]
    [InlineData(4, 0, 0, "Gameplay/Combo_tip")]
    [InlineData(4, 3, 100_000, "Result/Lacking")]
    public void Who_misses_some_coins_though_nearly_everybody_was_served_reads_what_brings_more(int dishes, int lostGuests, int wallet, string term)
    {
        GameData.OnSetLevelUnlock(1, 20);
        GameConstan.AddCoin("", "", "", wallet - Coins, true);
        Begin(ReplayedLevel, static () => GameSetting.Type_Level = CoinsCount);
        (GameSetting.GOAL, GameSetting.Current_Coins, GameSetting.Current_Dishes, GameSetting.LostGuests) = (100, 95, dishes, lostGuests);
        GameConstan.AddCoin("", "", "", -GameSetting.Current_Coins, true);
        Level.TestButton(2);
        Game.Step();
        Assert.Contains(Localization.Translate(term), ShownTexts);
    }

    [Fact]
    public void Hearts_that_cost_nothing_are_not_taken()
    {
        Wallet.TimeHeartInfinity = GameSetting.ConvertTimeToString(Clock.UtcNow);
        StoredSettings.SetInt("TIME_INFINITY_HEART", 30);
        var hearts = Hearts;
        Lose(0);
        Assert.Equal(hearts, Hearts);
    }

    [Fact]
    public void What_has_arrived_meanwhile_stands_in_the_kitchen_that_is_looked_at_after_a_loss()
    {
        GameData.OnSetLevelUnlock(1, 20);
        Lose(0);
        var (item, rows) = ConnectDB.GetUpgradeRes(1).First(static thing => thing.Value.Count > 1);
        var level = DataManager.GetInstance().GetItemUpgradeData(1, item);
        Deliveries.Order(1, item, rows[1]);
        Game.Time.Advance(rows[1].TimeWait + 1);
        // Before the level the kitchen was looked at from the map.
        UpgradeController.InitFromIconMap = true;
        Tap(Failed.btnUpgrade);
        Assert.True(Game.RunUntil(static () => UpgradeController.Instance != null));
        Assert.False(UpgradeController.InitFromIconMap);
        Assert.Equal((level + 1, null), (DataManager.GetInstance().GetItemUpgradeData(1, item), Deliveries.TimeLeft(1, item)));
    }

    [Theory]
    [InlineData(CoinsCount, 0, false, 0, "Tips/Tip2")]
    [InlineData(CoinsCount, 100_000, false, 0, "Upgrade/Res1Item2")]
    [InlineData(CoinsCount, 100_000, true, 0, "Upgrade/Res1Item4")]
    [InlineData(DishesCount, 100_000, false, 0, "Upgrade/Res1Item2")]
    [InlineData(DishesCount, 100_000, false, 1, "Upgrade/Res1Item1_141")]
    [InlineData(DishesCount, 100_000, true, 1, "Tips/Tip7")]
    public void A_loss_names_what_the_player_can_make_better_now_or_do_better(int goal, int coins, bool hasBestMachines, int missed, string term)
    {
        GameData.OnSetLevelUnlock(1, 20);
        GameConstan.AddCoin("", "", "", coins - Coins, true);
        Begin(ReplayedLevel, () => GameSetting.Type_Level = goal);
        foreach (var (item, rows) in ConnectDB.GetUpgradeRes(1).Where(thing => hasBestMachines && thing.Value[0].Type == 1))
        {
            foreach (var _ in rows.Skip(1)) ManageUpgrade.UpgradeRes(item, 1);
        }
        if (missed > 0) GameSetting.MissedDishes.Add(missed);
        Level.TestButton(2);
        Game.Step();
        Assert.Contains(Localization.Translate(term), ShownTexts);
    }

    [Theory]
    [InlineData(4, "Upgrade/Res1Item4")]
    [InlineData(20, "Upgrade/Res1Item2")]
    public void Where_all_guests_together_cant_pay_the_goal_a_loss_names_the_dishes(int guests, string term)
    {
        GameData.OnSetLevelUnlock(1, 20);
        GameConstan.AddCoin("", "", "", 100_000, true);
        // After the last order the second one comes again.
        Begin(ReplayedLevel, () =>
        {
            ConnectDB.SetOrders([new() { IdFood1 = 2 }, new() { IdFood1 = 2 }]);
            (GameSetting.Type_Level, GameSetting.Mode_Level, GameSetting.GOAL, GameSetting.CUS_NUM, GameSetting.CacheTarget) = (CoinsCount, 0, 100, guests, guests);
        });
        Level.TestButton(2);
        Game.Step();
        Assert.Contains(Localization.Translate(term), ShownTexts);
    }

    [Theory]
    [InlineData(false, "Tips/Tip3")]
    [InlineData(true, "Gameplay/Ordered_tip")]
    public void Who_let_food_burn_reads_what_helps_with_free_or_full_plates(bool areFull, string term)
    {
        Begin(ReplayedLevel);
        GameSetting.isItemFire = true;
        foreach (var plate in Level.lstStorage) plate.isFull = areFull;
        Level.TestButton(2);
        Game.Step();
        Assert.Contains(Localization.Translate(term), ShownTexts);
    }

    [Fact]
    public void A_loss_advises_no_machine_with_which_the_level_doesnt_cook()
    {
        GameData.OnSetLevelUnlock(1, 20);
        GameConstan.AddCoin("", "", "", 100_000, true);
        Begin(LevelOfPlainDonuts, static () => GameSetting.Type_Level = LevelGoal.Combos);
        int[] used = [.. Recipes.StationsOf(1, 2)];
        foreach (var item in used)
        {
            foreach (var _ in ConnectDB.GetUpgradeRes(1)[item].Skip(1)) ManageUpgrade.UpgradeRes(item, 1);
        }
        Assert.Contains(ItemUpgradeHandlde.AffordableIn(1), static thing => thing.Next.Type == 1);
        Level.TestButton(2);
        Game.Step();
        Assert.Contains(Localization.Translate("Tips/Tip1"), ShownTexts);
    }

    [Fact]
    public void Who_gets_more_time_for_the_next_try_reads_how_much()
    {
        DataManager.GetInstance().SetLevelStage(1, LevelOfPlainDonuts, 2);
        Begin(LevelOfPlainDonuts);
        var (level, seconds) = (Level, GameSetting.CacheTarget);
        Level.TestButton(2);
        Game.Step();
        var told = ShownTexts.Single(static text => text.EndsWith(" more seconds", StringComparison.Ordinal));
        TapOften(Failed.btnRetry);
        WaitForWayOut(level);
        Assert.True(GameSetting.CacheTarget > seconds);
        Assert.Equal($"{GameSetting.CacheTarget - seconds} more seconds", told);
    }

    [Theory]
    [InlineData("failed")]
    [InlineData("again")]
    [InlineData("warning")]
    public void Every_screen_after_a_loss_has_a_way_out(string screen)
    {
        GameData.OnSetLevelUnlock(1, 20);
        Lose(0);
        var level = Level;
        if (screen == "again") TapOften(Failed.btnBoosters);
        if (screen == "warning")
        {
            GameConstan.AddHeart(-5, false);
            TapOften(Failed.btnRetry);
        }
        TapOften(screen switch { "failed" => Failed.btnClose, "again" => Again.btnClose, _ => Warning.btnClose! });
        WaitForWayOut(level);
    }

    [Theory]
    [InlineData(1799, false)]
    [InlineData(1800, true)]
    public void Half_an_hour_after_the_last_heart_there_is_a_new_one(int seconds, bool isBack)
    {
        LoseLastHeart();
        Wallet.TimeHeart = GameSetting.ConvertTimeToString(Clock.UtcNow.AddSeconds(-seconds));
        LostLevel.Replay();
        Assert.Equal(isBack ? 1 : 0, Hearts);
        Assert.Equal(isBack, PopupPause.Instance == null);
    }

    [Fact]
    public void A_heart_is_sold_once_and_only_for_all_of_its_price()
    {
        LoseLastHeart();
        TapOften(Failed.btnRetry);
        var level = Level;
        var buy = Warning.txtPriceHeart!.GameObject.Parent!.Get<Button>()!;
        Wallet.Gems = GameSetting.priceBuyHeart - 1;
        Tap(buy);
        Assert.Equal((0, GameSetting.priceBuyHeart - 1), (Hearts, GameConstan.GetGem()));
        CloseNewest();
        Wallet.Gems = 2 * GameSetting.priceBuyHeart;
        TapOften(buy);
        WaitForWayOut(level);
        Assert.Equal((1, GameSetting.priceBuyHeart), (Hearts, GameConstan.GetGem()));
    }

    [Fact]
    public void An_ad_gives_one_heart_and_then_not_for_a_while()
    {
        LoseLastHeart();
        TapOften(Failed.btnRetry);
        var level = Level;
        Ads.IsSeenToTheEnd = false;
        Tap(Warning.btnWatchAds!);
        Assert.Equal(0, Hearts);
        Ads.IsSeenToTheEnd = true;
        TapOften(Warning.btnWatchAds!);
        WaitForWayOut(level);
        Assert.Equal((2, 1), (Ads.RewardedShown, Hearts));

        LoseLastHeart();
        TapOften(Failed.btnRetry);
        Assert.False(Warning.btnWatchAds!.GameObject.ActiveSelf);
        Assert.True(Warning.buttonNo!.ActiveSelf);
    }

    [Fact]
    public void Leaving_a_running_level_is_asked_about_and_costs_one_heart()
    {
        Begin(ReplayedLevel);
        var (level, hearts, coins) = (Level, Hearts, Coins);
        UIGameplayManager.Instance!.onShowGamePause();
        var pause = GameLoop.Find<PauseGameControll>()!;
        TapOften(ButtonOf(pause, "home"));
        TapOften(ButtonOf(Warning, Kit.CloseName));
        Assert.True(pause.GameObject.ActiveInHierarchy);
        Assert.Equal(hearts, Hearts);
        TapOften(ButtonOf(pause, "home"));
        TapOften(Warning.GameObject.GetAll<Button>().First(static button => button.GameObject.GetInChildren<Localize>()?.Term == "Result/Leave"));
        WaitForWayOut(level);
        Assert.Equal((hearts - 1, coins, 0), (Hearts, Coins, Stars(ReplayedLevel)));
    }

    [Fact]
    public void A_missing_booster_leads_to_the_shop_and_back()
    {
        Wallet.Boost1 = 1;
        Wallet.Boost3 = 0;
        GameData.OnSetLevelUnlock(1, 20);
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_DAILY_GIFT, 1);
        Lose(0);
        TapOften(Failed.btnBoosters);
        Tap(Booster(0));
        Assert.True(GameSetting.isNofire);
        Tap(Booster(0));
        Assert.False(GameSetting.isNofire);
        Tap(Booster(2));
        Assert.False(Again.GameObject.ActiveSelf);
        CloseNewest();
        Assert.True(Again.GameObject.ActiveInHierarchy);
    }

    private static Button Booster(int place) => Again.LstBoost[place].Get<Button>()!;

    private static Button ButtonOf(Component popup, string name) => popup.GameObject.GetAll<Button>().First(button => button.Name == name);

    private void Lose(int coins)
    {
        Begin(ReplayedLevel);
        GameSetting.Current_Coins = coins;
        Level.TestButton(2);
        Game.Step();
    }

    private void LoseLastHeart()
    {
        GameConstan.AddHeart(1 - Hearts, false);
        Lose(0);
    }

    private void CloseNewest() =>
        Tap(UIController.Instance!._parent.GetAll<Button>().Last(static button => button.Name == Kit.CloseName && button.GameObject.ActiveInHierarchy));
}
