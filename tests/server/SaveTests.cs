using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class SaveTests : IDisposable
{
    private readonly HeadlessGame game = new();

    public SaveTests() => GameSetting.GoTo(1);

    private static DataManager Data => DataManager.GetInstance();

    private static DataCurrency Wallet => Data.m_DataCurrency;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_value_is_stored_in_its_part_and_a_default_with_its_first_reading()
    {
        Assert.Equal((0, 3, 0), (Wallet.Gems, Wallet.Boost7, Wallet.Boost1));
        Assert.Equal("""{"boost7":3,"boost1":0}""", StoredSettings.GetText("cr_i"));
        Data.SetLevelStage(1, 5, 3);
        Data.SetLevelStage(1, 5, 2);
        Data.GetDataRes(2).UnlockRes = "ok";
        Data.SetItemUpgradeData(2, 4, 5);
        Assert.Equal("""{"5":3}""", StoredSettings.GetText("lvlstg_world1_i"));
        Assert.Equal("""{"unlockstate":"ok"}""", StoredSettings.GetText("res2_s"));
        Assert.Equal("""{"4":{"id":4,"lvl":5,"eff":0,"effgp":0}}""", StoredSettings.GetText("upgr_res2"));
        Assert.Equal((3, 1), (Data.GetItemUpgradeData(2, 4), Data.GetItemUpgradeData(2, 5)));
    }

    [Theory]
    [InlineData("""{"pg":120,"boost7":99999999999,"boost1":2}""", 120, 2, false)]
    [InlineData("""{"pg":120,"boo""", 0, 0, true)]
    [InlineData("", 0, 0, false)]
    public void What_cannot_be_read_takes_nothing_else_with_it(string stored, int gems, int booster, bool isKeptAside)
    {
        StoredSettings.SetText("cr_i", stored);
        Assert.Equal((gems, booster), (Wallet.Gems, Wallet.Boost1));
        Wallet.Gems++;
        Assert.Equal(isKeptAside ? stored : "", StoredSettings.GetText("cr_i_unreadable"));
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(int.MaxValue, 3)]
    public void A_level_with_impossible_stars_can_still_be_played(int stored, int stars)
    {
        DataManager.GetInstance().SetNewLevelStage(1, 9, stored);
        Assert.Equal(stars, DataManager.GetInstance().GetLevelStage(1, 9));
        LevelStart.Choose(9, 1);
        Data.SetTutorial(PlayerPrefKey.TUT_NOCUSLEAVE, 1);
        game.Load(6);
        Assert.True(game.RunUntil(static () => GameSetting.LstCustomerCreate.Count > 0, 20));
    }

    [Fact]
    public void An_upgrade_or_achievement_that_cannot_be_read_takes_no_other_with_it()
    {
        StoredSettings.SetText("upgr_res1", """{"2":{"id":2,"lvl":3},"4":{"id":4,"lvl":"many"},"x":{"id":5,"lvl":2}}""");
        StoredSettings.SetText("achi", """{"2":{"id":2,"score":8,"levelDone":1},"3":null}""");
        Data.SetItemUpgradeData(1, 1, 2);
        Data.GetDataAchievement().AddScoreAchiment(AchievementId.Orders, 1);
        game.Restart();
        Assert.Equal((2, 3, 1), (Data.GetItemUpgradeData(1, 1), Data.GetItemUpgradeData(1, 2), Data.GetItemUpgradeData(1, 4)));
        Assert.Equal((8, 1), (Data.GetDataAchievement().GetScoreAchiment(AchievementId.Likes), Data.GetDataAchievement().GetScoreAchiment(AchievementId.Orders)));
        StoredSettings.SetText("upgr_res2", "{\"2\":");
        Data.SetItemUpgradeData(2, 1, 2);
        Assert.Equal("{\"2\":", StoredSettings.GetText("upgr_res2_unreadable"));
    }

    [Fact]
    public void A_replaced_save_is_read_again()
    {
        Data.GetDataWorld(1).TotalKeys = 7;
        Data.GetDataAchievement().AddScoreAchiment(AchievementId.Likes, 5);
        StoredSettings.SetText("world1_i", """{"total_keys":9}""");
        StoredSettings.SetText("achi", """{"2":{"id":2,"score":8,"levelDone":1}}""");
        DataSyncUtils.ReloadGameDatas();
        Assert.Equal((9, 8), (Data.GetWorldMapKeys(1), Data.GetDataAchievement().GetScoreAchiment(AchievementId.Likes)));
    }

    [Fact]
    public void A_killed_game_loses_no_more_than_its_last_moments_and_tears_nothing_apart()
    {
        var safe = 0;
        for (var round = 1; round <= 30; round++)
        {
            Wallet.Gems = round;
            Data.GetDataWorld(1).TotalKeys = round;
            Data.SetTutorial("round", round);
            Data.SetItemUpgradeData(1, 2, round);
            if (round % 3 == 0) safe = StoreNow(round);
            game.Step(round % 4);
            game.Restart(killed: true);
            var found = Wallet.Gems;
            Assert.InRange(found, safe, round);
            Assert.Equal((found, found, found), (Data.GetWorldMapKeys(1), Data.GetTutorial("round"), Data.GetDataRes(1).dataUpgrade.GetUpgradeData(2).lvl));
        }
    }

    [Fact]
    public void A_flipped_bit_anywhere_in_the_file_costs_nothing()
    {
        (Wallet.Gems, Wallet.TimeHeart) = (1234, "2030/01/02 12:00:00");
        for (var level = 1; level <= 90; level++) Data.SetLevelStage(1, level, level % 3 + 1);
        game.Restart();
        game.FailsOnErrors = false;
        var file = DataFolder.File("settings.db");
        var content = File.ReadAllBytes(file);
        for (var place = 0; place < content.Length; place += 61)
        {
            var flipped = (byte[])content.Clone();
            flipped[place] ^= (byte)(1 << place % 8);
            File.WriteAllBytes(file, flipped);
            game.Restart(killed: true);
            Assert.True((Wallet.Gems, Wallet.TimeHeart) == (1234, "2030/01/02 12:00:00"), $"byte {place}");
            for (var level = 1; level <= 90; level++) Assert.Equal(level % 3 + 1, Data.GetLevelStage(1, level));
        }
    }

    [Fact]
    public void Every_world_has_its_own_coins_and_gems_never_fall_below_nothing()
    {
        GameConstan.AddCoin("Spent", "", "", -250, false);
        GameConstan.AddCoin("Earned", "", "", 30, false, true, 2);
        GameConstan.AddGem("Spent", "", "", -5, false);
        Assert.Equal((-50, 30, 0), (GameConstan.GetCoin(), GameConstan.GetCoin(true, 2), GameConstan.GetGem()));
    }

    [Fact]
    public void Free_hearts_and_boosters_are_lengthened_while_they_last_and_begin_anew_afterwards()
    {
        GameConstan.AddInfinityHeart(10);
        GameConstan.AddInfinityBoost3(10);
        game.Time.Advance(5 * 60);
        GameConstan.AddInfinityHeart(10);
        GameConstan.AddInfinityBoost3(10);
        game.Time.Advance(14 * 60);
        Assert.True(GameSetting.CheckImmortalHeart());
        Assert.Equal(GameSetting.ConvertTimeToString(Clock.UtcNow.AddMinutes(1)), Wallet.InfinityBoost3);
        game.Time.Advance(60 * 60);
        GameConstan.AddInfinityHeart(10);
        game.Time.Advance(9 * 60);
        Assert.True(GameSetting.CheckImmortalHeart());
        game.Time.Advance(60);
        Assert.False(GameSetting.CheckImmortalHeart());
    }

    [Fact]
    public void Used_hearts_start_their_refill_and_rewards_make_room_for_more()
    {
        GameConstan.AddHeart(-1, false);
        Assert.Equal((4, GameSetting.ConvertTimeToString(Clock.UtcNow)), (GameConstan.GetHeart(), Wallet.TimeHeart));
        ConnectDB.Reward((int)REWARD_TYPE.Heart, 9);
        Assert.Equal(8, GameConstan.GetHeart());
        StoredSettings.SetInt("PlayerHeart", -3);
        Assert.Equal(0, GameConstan.GetHeart());
    }

    [Theory]
    [InlineData("""{"2":[2,3,0,2],"5":{"id":5,"lvl":2,"eff":0,"effgp":0}}""", """{"2":{"id":2,"lvl":3,"eff":0,"effgp":2},"5":{"id":5,"lvl":2,"eff":0,"effgp":0}}""")]
    [InlineData("""{"9":[7,3,0,3],"3":[3,2,0],"4":["x",1,0,0],"5":null}""", """{"7":{"id":7,"lvl":3,"eff":0,"effgp":3}}""")]
    [InlineData("""{"2":[2,3,""", null)]
    public void Upgrades_from_the_cloud_are_stored_as_far_as_they_can_be_read(string received, string? stored) =>
        Assert.Equal(stored, DataSyncUtils.GetUpgradeNewDataJson("upgr_res1", received));

    private int StoreNow(int round)
    {
        StoredSettings.Flush();
        game.Step();
        return round;
    }

    [Fact]
    public void A_save_from_before_the_five_new_levels_moves_on_by_five()
    {
        StoredSettings.SetText("cr_i", """{"pg":3}""");
        StoredSettings.SetText("world1_i", """{"unlock":14,"total_keys":20}""");
        StoredSettings.SetText("lvlstg_world1_i", """{"11":2,"13":1}""");
        StoredSettings.SetText("cr_s", """{"Avt_SSP_2":"owned"}""");
        ConnectDB.RewardBox();
        for (var start = 0; start < 2; start++)
        {
            game.Load(1);
            game.Step(3);
            Assert.Equal((19, 25), (Data.GetDataWorld(1).UnlockState, Data.GetDataWorld(1).TotalKeys));
            Assert.Equal([3, 3, 2, 1], new[] { 11, 15, 16, 18 }.Select(static level => Data.GetLevelStage(1, level)));
            Assert.Equal(("owned", ""), (Wallet.GetDataAvt(5), Wallet.GetDataAvt(2)));
        }
    }

    [Fact]
    public void A_damaged_part_of_the_save_moves_nobody_to_another_level()
    {
        game.FailsOnErrors = false;
        game.Load(1);
        Data.GetDataWorld(1).UnlockState = 20;
        StoredSettings.SetText("cr_s", """{"ForceD""");
        game.Restart();
        ConnectDB.RewardBox();
        game.Load(1);
        game.Step(3);
        Assert.Equal(20, Data.GetDataWorld(1).UnlockState);
    }
}
