using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>A computer that sleeps while the game is open. Not every system counts that as running time; the clock goes on.</summary>
public sealed class SleepingComputerTests : IDisposable
{
    private readonly ServerFixture house = new();

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    public void Dispose() => house.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_night_of_sleep_the_next_day_has_begun(bool isOffline)
    {
        var game = Come();
        Wallet.TimeLoginGame = GameSetting.ConvertTimeToString(TimeUtils.StableServerTime);
        game.Run(1);
        Assert.False(DailyBonusController.IsDue);
        house.Time.Move(TimeSpan.FromDays(1));
        game.Time.UtcNow += TimeSpan.FromDays(1);
        house.IsCut = isOffline;
        game.WaitFor(static () => DailyBonusController.IsDue);
        Assert.True(DailyBonusController.IsDue);
    }

    /// <summary>By how many days the clock is wrong for one visit, also that of the server on the same machine.</summary>
    [Theory]
    [InlineData(365)]
    [InlineData(-365)]
    [InlineData(7)]
    public void One_visit_with_a_wrong_clock_takes_nothing_from_events_and_daily_bonus(int days)
    {
        Come();
        FoodFestController.ScoreEventFoodFest = 7;
        StoredSettings.SetText(PlayerPrefKey.CLAIM_BOX_FOODFEST1, "ok");
        Wallet.idEventFTPlay = Wallet.OpenPopupEvent = GameSetting.EventInfo.id;
        (Wallet.ScoreEvent, Wallet.TimeLoginGame) = (30, GameSetting.ConvertTimeToString(TimeUtils.StableServerTime.AddDays(-1)));
        StoredSettings.SetInt(PlayerPrefKey.DAILY_BONUS, 5);
        var before = Standing();

        house.Time.Move(TimeSpan.FromDays(days));
        Come();
        UIController.Instance!.InitDailyBonus();
        house.Game.Run(1);
        DailyBonusController.Instance!.OnclickBtnClaim();
        FoodFestController.ScoreEventFoodFest = 1;
        Wallet.idEventFTPlay = Wallet.OpenPopupEvent = Wallet.idEventFTClaimed = GameSetting.EventInfo.id;
        house.Time.Move(TimeSpan.FromDays(-days));
        Come();
        Assert.Equal(before, Standing());

        static (int, int, bool, bool, bool, bool, int, bool) Standing() =>
            (GameSetting.OpenFoodFest, FoodFestController.ScoreEventFoodFest, FoodFestController.IsClaimed(0), Tournament.HasJoined, Tournament.IsInvited, Tournament.IsClaimed, Wallet.ScoreEvent, DailyBonusController.IsDue);
    }

    [Fact]
    public void The_server_tells_the_day_whatever_the_devices_clock_says()
    {
        var game = house.Play("first");
        house.LogIn();
        game.Time.UtcNow += TimeSpan.FromDays(365);
        game.Run(60);
        Assert.InRange((TimeUtils.StableServerTime - house.Time.GetUtcNow().UtcDateTime).TotalMinutes, -2, 2);
    }

    [Theory]
    [InlineData("config_get_time_server")]
    [InlineData("user_login_by_device_id")]
    public void An_answer_from_before_a_sleep_doesnt_tell_the_time_after_it(string call)
    {
        var game = house.Play("first");
        house.LogIn();
        game.Run(1);
        house.Held = call;
        APIServerManager.Instance!.AskTime();
        APIServerManager.Instance.DoLogin();
        game.Run(1);
        house.Time.Move(TimeSpan.FromDays(3));
        game.Time.UtcNow += TimeSpan.FromDays(3);
        house.Held = null;
        house.LetGo();
        game.Run(6);
        Assert.InRange((TimeUtils.StableServerTime - house.Time.GetUtcNow().UtcDateTime).TotalMinutes, -2, 2);
    }

    private HeadlessGame Come()
    {
        var game = house.Play("first");
        ConnectDB.LoadDataGame();
        GameSetting.GoTo(1);
        GameData.OnSetLevelUnlock(1, 60);
        LessonPlayer.KnowAll();
        house.LogIn();
        game.Load("SceneMap1");
        game.Run(1);
        return game;
    }
}
