using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class FoodFestTests : MapViewFixture
{
    private static int Score
    {
        get => FoodFestController.ScoreEventFoodFest;
        set => FoodFestController.ScoreEventFoodFest = value;
    }

    [Theory]
    [InlineData(4, 5, 0)]
    [InlineData(7, 8, 5)]
    [InlineData(24, 25, 12)]
    [InlineData(25, 25, 25)]
    public void A_win_leads_on_and_a_loss_back_to_the_last_gift(int score, int won, int lost)
    {
        Open(level: 30, gate: 31, change: static () => Begin(1));
        Score = score;
        AddScoreFoodFest.AddScore();
        Assert.Equal(won, Score);
        Score = score;
        AddScoreFoodFest.FallBack();
        Assert.Equal(lost, Score);
        Game.Time.UtcNow += TimeSpan.FromDays(8);
        AddScoreFoodFest.AddScore();
        Assert.Equal(lost, Score);
    }

    [Theory]
    [InlineData(14, 0)]
    [InlineData(15, 1)]
    public void Wins_count_from_the_level_at_which_the_fest_appears(int level, int won)
    {
        Open(level: level, gate: 31, change: static () => Begin(1));
        AddScoreFoodFest.AddScore();
        Assert.Equal(won, Score);
    }

    [Fact]
    public void The_notice_of_a_win_comes_with_what_was_reached_before()
    {
        Open(level: 30, gate: 31);
        Score = 4;
        UIController.Instance!.InitFoodFestNotice();
        Game.Run(1.4);
        Assert.Equal(3 / 5f, GameLoop.Find<FoodFestNotice>()!.GameObject.GetInChildren<ProgressBar>()!.Value);
    }

    [Fact]
    public void The_truck_is_seen_wherever_it_has_come_to()
    {
        Open(level: 30, gate: 31, change: static () => Begin(1));
        var places = new HashSet<Vector2>();
        for (Score = 0; Score <= ConnectDB.FoodFestData.Point3; Score++)
        {
            UIController.Instance!.InitFoodFest();
            Game.Run(1);
            var truck = FoodFestController.Instance!.GameObject.GetAll<Image>().Single(static image => image.PictureName == "feature/fest/truck" && image.GameObject.ActiveInHierarchy);
            Assert.True(places.Add(truck.GameObject.Position));
            FoodFestController.Instance.Hide();
            Game.Run(1);
        }
    }

    [Fact]
    public void A_gift_is_opened_once_and_only_when_it_was_reached()
    {
        Open(level: 30, gate: 31, change: static () => Begin(1));
        Score = 6;
        UIController.Instance!.InitFoodFest();
        Game.Run(2);
        var (coins, gems) = (GameConstan.GetCoin(), GameConstan.GetGem());
        var fest = FoodFestController.Instance!;
        fest.CheckReviewOrClaim(2);
        Game.Run(0.5);
        Assert.NotNull(ReviewRewardMSB.Instance);
        Assert.Equal((coins, gems), (GameConstan.GetCoin(), GameConstan.GetGem()));
        fest.ClickPlay();
        fest.CheckReviewOrClaim(0);
        Assert.Equal(coins + 500, GameConstan.GetCoin());
        Assert.True(Game.RunUntil(static () => BoxReward2020.Instance!.GameObject.Find("Tap") is { } tap && Taps.CanPress(tap), 10));
        Taps.Press(BoxReward2020.Instance!.GameObject.Find("Tap")!);
        Game.Run(3);
        fest.CheckReviewOrClaim(0);
        Assert.Equal(coins + 500, GameConstan.GetCoin());
        fest.Hide();
        Game.Run(1);
        Assert.Equal((null, false), (FoodFestController.Instance, IsLevelScreenOpen));
    }

    [Fact]
    public void It_opens_by_itself_once_and_a_gift_that_was_reached_waits_there()
    {
        Open(level: 30, gate: 31, change: static () => Begin(1));
        Assert.True(UIMapHandle.CheckInitFoodFest());
        Assert.False(UIMapHandle.CheckInitFoodFest());
        Score = 12;
        Assert.False(UIMapHandle.CheckInitFoodFest());
    }

    [Fact]
    public void Gifts_that_were_reached_are_given_after_the_end_and_the_next_fest_begins_anew()
    {
        Open(level: 30, gate: 31, change: static () =>
        {
            LessonPlayer.KnowAll();
            Begin(1);
        });
        Score = 13;
        StoredSettings.SetText(PlayerPrefKey.CLAIM_BOX_FOODFEST1, "ok");
        var coins = GameConstan.GetCoin();
        Begin(2);
        Assert.Equal((1, 13), (GameSetting.OpenFoodFest, Score));
        Game.Time.UtcNow += TimeSpan.FromDays(8);
        Begin(2);
        Assert.Equal((2, 0, coins + 1000), (GameSetting.OpenFoodFest, Score, GameConstan.GetCoin()));
        DataManager.GetInstance().m_DataCurrency.TimeLoginGame = GameSetting.ConvertTimeToString(TimeUtils.StableServerTime);
        UIMapHandle.CountWin();
        UIMapHandle.Instance!.InitAutoShowPopup();
        Assert.True(Game.RunUntil(static () => BoxReward2020.Instance != null, 5));
        Assert.False(FoodFestController.HasGift);
        Game.Restart();
        Assert.Equal((2, coins + 1000), (GameSetting.OpenFoodFest, DataManager.GetInstance().GetWorldmapCoins(1)));
    }

    [Fact]
    public void A_clock_that_was_ahead_on_the_last_day_takes_nothing_of_it()
    {
        Open(level: 30, gate: 31, change: static () => Begin(1));
        var (firstEnd, secondEnd) = (Clock.UtcNow.AddDays(7), Clock.UtcNow.AddDays(14));
        Game.Time.UtcNow += TimeSpan.FromDays(6.5);
        Score = 13;
        Game.Time.UtcNow += TimeSpan.FromDays(1);
        Begin(2, secondEnd);
        Assert.Equal((2, 0), (GameSetting.OpenFoodFest, Score));
        Game.Time.UtcNow -= TimeSpan.FromDays(1);
        Begin(1, firstEnd);
        Assert.Equal((1, 13, true), (GameSetting.OpenFoodFest, Score, FoodFestController.IsOn));
        Begin(2, secondEnd);
        Assert.Equal(1, GameSetting.OpenFoodFest);
        Game.Time.UtcNow += TimeSpan.FromDays(1);
        Begin(2, secondEnd);
        Assert.Equal((2, 0, true), (GameSetting.OpenFoodFest, Score, FoodFestController.IsOn));
    }

    private static void Begin(int id, DateTime end) => FoodFestController.Begin(new EventFoodFest { id = id, status = 1, time_to = GameSetting.ConvertTimeToString(end) });

    private static void Begin(int id) => Begin(id, Clock.UtcNow.AddDays(7));
}
