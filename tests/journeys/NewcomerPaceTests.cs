using System.Globalization;
using Talmoria.Engine;
using Xunit.Abstractions;

namespace Talmoria.Tests;

/// <summary>What somebody new meets between two rounds, and how long that takes who reads all of it.</summary>
public sealed class NewcomerPaceTests(ITestOutputHelper output) : IDisposable
{
    private const int LastLevel = 14;
    private const double LongestRound = 900;
    private const double LongestWay = 10;
    private const double LongestLesson = 28;

    /// <summary>What belongs to its level may open beside the lessons.</summary>
    private static readonly string[] Expected = ["GiftBoxReward", "NewRestaurant", "Rate", "DailyBonus"];

    private static readonly string[] Offers = ["starter_kit", "starter_pack", "daily_offer", "piggy_bank"];

    private readonly HeadlessGame game = new();
    private readonly ReadingPlayer player = new();
    private int dishes;
    private double lastDish;

    private static int Learned => MoreTutorialBase.All.Count(static lesson => lesson.Moment != LessonMoment.Level && GameSetting.HasTutorial(lesson.Key));

    public void Dispose() => game.Dispose();

    [Fact]
    public void From_the_last_dish_to_the_next_order_there_is_one_lesson_at_most_and_no_offer()
    {
        game.Load(0);
        while (GameData.OnGetLevel(1) < LastLevel)
        {
            Assert.True(game.RunUntil(Cooks, LongestRound), $"level {GameSetting.Num_Levels} isn't won");
            var (won, learned) = (GameSetting.Num_Levels, Learned);
            Assert.True(game.RunUntil(GoesOn, LongestRound), $"level {won} leads nowhere after {string.Join(", ", player.Met)}");
            var (seconds, lessons) = (Clock.RealTime - lastDish, Learned - learned);
            var way = string.Create(CultureInfo.InvariantCulture, $"{won} to {GameSetting.Num_Levels}: {seconds:0.0} s, {player.Taps} taps, {lessons} lessons, {string.Join(" / ", player.Met)}");
            output.WriteLine(way);
            Assert.True(lessons <= 1 && seconds < (player.Met.Count + lessons == 0 ? LongestWay : LongestLesson), way);
            Assert.True(player.Met.Count(static met => !met.StartsWith('"')) <= 1, way);
            Assert.All(player.Met, static met => Assert.True(met.StartsWith('"') || Expected.Contains(met), met));
            Assert.InRange(Offers.Count(static offer => StoredSettings.Has($"MapButton_{offer}")), 0, Math.Max(1, GameData.OnGetLevel(1) - 10));
        }
    }

    // Until the level is won, however well that goes.
    private bool Cooks()
    {
        GameSetting.GOAL = 1;
        player.Step();
        if (GameSetting.Current_Dishes != dishes) (dishes, lastDish) = (GameSetting.Current_Dishes, Clock.RealTime);
        player.Forget();
        return GameWin.Instance != null;
    }

    private bool GoesOn()
    {
        player.Step();
        return GameManage.Instance != null && GameWin.Instance == null && GameSetting.LstCustomerCreate.Exists(static guest => guest.isOrder);
    }
}
