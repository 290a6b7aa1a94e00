using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class CoreBoosterTests : IDisposable
{
    private readonly HeadlessGame game = new();

    public CoreBoosterTests() => GameSetting.GoTo(1);

    public void Dispose() => game.Dispose();

    [Fact]
    public void Only_chosen_boosters_are_spent_when_a_level_begins()
    {
        BOOST_TYPE[] all = [BOOST_TYPE.BOOST1, BOOST_TYPE.BOOST3, BOOST_TYPE.BOOST6, BOOST_TYPE.BOOST11, BOOST_TYPE.BOOST26];
        var wallet = DataManager.GetInstance().m_DataCurrency;
        var before = all.Select(wallet.GetBooster).ToArray();
        foreach (var booster in all) wallet.AddBooster(booster, 2, "", "");
        GameSetting.isNofire = GameSetting.isDoubleCoin = GameSetting.useBoost26 = true;
        GameSetting.OnUseBoostLevelscreen();
        Assert.Equal([1, 1, 2, 2, 1], all.Zip(before, (booster, count) => wallet.GetBooster(booster) - count));
    }

    [Fact]
    public void Different_boosters_score_their_task_once_in_each_level()
    {
        GameData.OnSetLevelUnlock(1, GameSetting.LevelUnlockDailyTask);
        var goal = ConnectDB._tableDailyTask[1][0].Goal;
        for (var level = 1; level <= 2; level++)
        {
            GameSetting.ResetAddScoreBoost();
            for (var booster = 1; booster <= goal + 1; booster++)
            {
                GameSetting.MarkBoostUsed(booster);
                GameSetting.MarkBoostUsed(booster);
            }
            Assert.Equal(level * goal, GameSetting.GetScoreDailyTask(DailyTaskId.DifferentBoosters));
        }
    }
}
