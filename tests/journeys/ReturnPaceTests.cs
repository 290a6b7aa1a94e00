using System.Globalization;
using Talmoria.Engine;
using Xunit.Abstractions;

namespace Talmoria.Tests;

/// <summary>What stands between somebody who comes back after some days and the kitchen, and what comes between the rounds of that day.</summary>
public sealed class ReturnPaceTests(ITestOutputHelper output) : IDisposable
{
    private const double LongestRound = 300;
    private const double LongestWay = 60;

    private static readonly int[] pauses = LongRun.IsOn ? [0, 1, 1, 7, 30] : [0, 1, 7];
    private static readonly int rounds = LongRun.IsOn ? 3 : 1;

    private readonly ServerFixture house = new(hasPeople: true);
    private ReadingPlayer player = new();

    public void Dispose() => house.Dispose();

    [Theory]
    [InlineData(1, 5)]
    [InlineData(1, 15)]
    [InlineData(1, 30)]
    [InlineData(1, 60)]
    [InlineData(2, 2)]
    [InlineData(2, 60)]
    public void Whoever_comes_back_soon_cooks(int world, int level)
    {
        foreach (var days in pauses)
        {
            house.Time.Move(TimeSpan.FromDays(days));
            var game = house.Play("cook");
            player = new ReadingPlayer();
            if (days == 0) ComeTo(world, level);
            game.Load(0);
            for (var round = 0; round < rounds; round++)
            {
                player.Forget();
                var start = Clock.RealTime;
                Assert.True(
                    game.RunUntil(() => Step(GameManage.Instance != null && GameWin.Instance == null), LongestWay),
                    $"nothing leads on after {string.Join(" / ", player.Met)}");
                var seconds = Clock.RealTime - start;
                var way = string.Create(
                    CultureInfo.InvariantCulture,
                    $"{world}/{level} after {days} days, round {round + 1}, level {GameSetting.Num_Levels}: {seconds:0.0} s, {player.Taps} taps, {string.Join(" / ", player.Met)}");
                output.WriteLine(way);
                // After a month there is also what was left in a season.
                if (round == 0) Assert.True(player.Taps <= (days < 30 ? 4 : 5) && seconds <= 12, way);
                // One dish is enough to win.
                (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Condition_Level) = (2, 1, 0);
                Assert.True(game.RunUntil(() => Step(GameWin.Instance != null), LongestRound), $"level {GameSetting.Num_Levels} isn't won");
            }
        }
    }

    private bool Step(bool isDone)
    {
        if (!isDone) player.Step();
        return isDone;
    }

    // Has a good kitchen and knows what is taught until there.
    private static void ComeTo(int world, int level)
    {
        ConnectDB.LoadDataGame();
        StoredSettings.SetInt("WorldMap", world);
        GameSetting.GoTo(world);
        GameConstan.SetHeart(5);
        var data = DataManager.GetInstance();
        for (var number = 1; number <= world; number++)
        {
            var (save, isWon) = (data.GetDataWorld(number), number < world);
            var open = isWon ? MapData.map[number].maxLevelMap : level;
            (save.UnlockState, save.KeyUnlock, save.TotalKeys, save.RewardWorld) = (open, isWon ? open : (open / 10 + 1) * 10 + 1, isWon ? open : open - 1, isWon ? 1 : 0);
            for (var won = 1; won < open + (isWon ? 1 : 0); won++) data.SetLevelStage(number, won, 1);
            foreach (var restaurant in MapData.RestaurantsOf(number).Where(restaurant => restaurant.LevelStart <= open))
            {
                data.GetDataRes(restaurant.id).UnlockRes = "ok";
                foreach (var item in ConnectDB.GetUpgradeRes(restaurant.id).Keys) data.SetItemUpgradeData(restaurant.id, item, 3);
            }
        }
        LessonPlayer.KnowAll();
    }
}
