using System.Globalization;
using Talmoria.Engine;
using Xunit.Abstractions;

namespace Talmoria.Tests;

/// <summary>What somebody new meets between two rounds, and how long that takes who reads all of it.</summary>
public sealed class NewcomerPaceTests(ITestOutputHelper output) : IDisposable
{
    private const int LastLevel = 31;
    private const double LongestRound = 900;
    private const double LongestWay = 12;
    private const double LongestLesson = 28;

    /// <summary>It opens with the lesson about what is in it.</summary>
    private const string GiftBox = nameof(GiftBoxReward);

    private readonly ServerFixture house = new(hasPeople: true);
    private readonly ReadingPlayer player = new() { IsPatient = true };
    private int dishes;
    private double lastDish;

    private static int Learned => MoreTutorialBase.All.Count(static lesson => lesson.Moment != LessonMoment.Level && GameSetting.HasTutorial(lesson.Key));

    public void Dispose() => house.Dispose();

    [Fact]
    public void From_the_last_dish_to_the_next_order_there_is_one_window_or_lesson_at_most()
    {
        var game = house.Play("cook");
        StoredSettings.SetInt(PolycyControl.Accepted, 1);
        game.Load(0);
        while (GameData.OnGetLevel(1) < LastLevel)
        {
            Assert.True(game.RunUntil(Cooks, LongestRound), $"level {GameSetting.Num_Levels} isn't won");
            var (won, learned) = (GameSetting.Num_Levels, Learned);
            Assert.True(game.RunUntil(GoesOn, LongestRound), $"level {won} leads nowhere after {string.Join(", ", player.Met)}");
            var (seconds, lessons) = (Clock.RealTime - lastDish, Learned - learned);
            var way = string.Create(
                CultureInfo.InvariantCulture,
                $"{won} to {GameSetting.Num_Levels}: {seconds:0.0} s, {player.Taps} taps, {lessons} lessons, {string.Join(" / ", player.Met)}");
            output.WriteLine(way);
            Assert.True(lessons + player.Met.Count(static met => !met.StartsWith('"') && met != GiftBox) <= 1, way);
            Assert.True(seconds < (player.Met.Count + lessons == 0 ? LongestWay : LongestLesson), way);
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
