using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class CoreProgressTests : IDisposable
{
    private readonly HeadlessGame game = new();

    public CoreProgressTests() => GameSetting.GoTo(1);

    private static DataManager Data => DataManager.GetInstance();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("1.2.3", "1.2.4", true)]
    [InlineData("1.2.10", "1.2.9", false)]
    [InlineData("1.2", "1.2.0", true)]
    [InlineData("1.2.0", "1.2", false)]
    [InlineData("1.3", "1.2.9", false)]
    [InlineData("1.2", "1.2", false)]
    [InlineData("1.2", "1.new", false)]
    public void Versions_are_compared_by_their_numbers(string old, string other, bool isLater) => Assert.Equal(isLater, GameConstan.compareString(old, other));

    [Fact]
    public void Each_loss_brings_more_patient_guests_and_a_longer_clock_until_another_level_is_chosen()
    {
        const int LevelWithClock = 20;
        LevelStart.Choose(LevelWithClock);
        var (seconds, patience) = (GameSetting.CUS_NUM, LossesInRow.Patience);
        LossesInRow.Add();
        LevelStart.Choose(LevelWithClock);
        Assert.True(GameSetting.CUS_NUM > seconds && GameSetting.CUS_NUM == GameSetting.CacheTarget && LossesInRow.Patience > patience);
        LevelStart.Choose(LevelWithClock + 1);
        Assert.Equal(patience, LossesInRow.Patience);
    }

    [Theory]
    [InlineData(1, 0, 1, 1, 11)]
    [InlineData(1, 10, 1, 11, 21)]
    [InlineData(1, 61, 4, 61, 71)]
    [InlineData(2, 30, 5, 31, 41)]
    [InlineData(2, 91, 8, 91, 101)]
    public void A_level_is_counted_to_a_restaurant_and_to_ten_levels(int world, int level, int restaurant, int start, int end)
    {
        GameSetting.GoTo(world);
        GameSetting.SetLevelStartEndGroup(level);
        Assert.Equal((restaurant, start, end), (GameSetting.IDResTracking, GameSetting.LevelStartGroup, GameSetting.LevelEndGroup));
    }

    [Theory]
    [InlineData(10, 10, 10, true)]
    [InlineData(11, 19, 20, false)]
    [InlineData(20, 20, 20, true)]
    public void Keys_are_complete_at_the_end_of_their_group(int level, int keys, int end, bool isFull)
    {
        Data.GetDataWorld(1).TotalKeys = keys;
        Assert.Equal((isFull, end), (GameSetting.CheckFullKeyGroup(level), GameSetting.LevelEndGroupKey));
    }

    [Fact]
    public void A_restaurant_has_all_stars_only_in_its_own_world()
    {
        for (var level = 1; level <= 30; level++) Data.SetLevelStage(2, level, 3);
        Assert.False(GameSetting.CheckFullStarRes(5));
        GameSetting.GoTo(2);
        Assert.Equal((true, false), (GameSetting.CheckFullStarRes(5), GameSetting.CheckFullStarRes(6)));
    }

    [Theory]
    [InlineData(90, 1, 90)]
    [InlineData(91, 2, 1)]
    [InlineData(220, 2, 130)]
    public void Levels_are_counted_through_all_worlds(int counted, int world, int level)
    {
        GameData.OnSetLevelUnlock(world, level - 1);
        Assert.False(GameData.CheckUnlockLevel(counted));
        GameData.OnSetLevelUnlock(world, level + 500);
        Assert.True(GameData.CheckUnlockLevel(counted));
        Assert.Equal(MapData.map[world].maxLevelMap, GameData.OnGetLevel(world));
    }

    [Fact]
    public void The_player_is_led_to_what_is_missing_keys_before_a_barred_path_and_stars_in_a_complete_world()
    {
        foreach (var level in Enumerable.Range(1, 20).Where(static level => level is not (14 or 17))) Data.SetLevelStage(1, level, 3);
        GameSetting.SetKeyUnlock(21);
        GameData.OnSetLevelUnlock(1, 21);
        Data.GetDataWorld(1).TotalKeys = 19;
        GameSetting.SetlevelKey();
        Assert.Equal(14, GameSetting.LevelFindKey);
        foreach (var level in (int[])[14, 17]) Data.SetLevelStage(1, level, 3);
        Data.ReSetLevelStage(1, 4, 0);
        GameSetting.SetlevelKey();
        Assert.Equal(4, GameSetting.LevelFindKey);
        GameSetting.SetKeyUnlock(200);
        Assert.Equal(90, GameSetting.GetKeyUnlock());

        GameData.OnSetLevelUnlock(1, 90);
        (Data.GetDataWorld(1).TotalKeys, Data.GetDataWorld(1).RewardWorld) = (90, 1);
        foreach (var level in Enumerable.Range(1, 90)) Data.SetLevelStage(1, level, level == 33 ? 2 : 3);
        GameSetting.SetlevelKey();
        Assert.Equal(33, GameSetting.LevelFindKey);
    }
}
