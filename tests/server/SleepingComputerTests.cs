namespace Talmoria.Tests;

/// <summary>A computer that sleeps while the game is open. Not every system counts that as running time; the clock goes on.</summary>
public sealed class SleepingComputerTests : IDisposable
{
    private readonly ServerFixture house = new();

    public void Dispose() => house.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_night_of_sleep_the_next_day_has_begun(bool isOffline)
    {
        var game = house.Play("first");
        ConnectDB.LoadDataGame();
        GameSetting.GoTo(1);
        GameData.OnSetLevelUnlock(1, 20);
        LessonPlayer.KnowAll();
        house.LogIn();
        game.Load("SceneMap1");
        DataManager.GetInstance().m_DataCurrency.TimeLoginGame = GameSetting.ConvertTimeToString(TimeUtils.StableServerTime);
        game.Run(1);
        Assert.False(DailyBonusController.IsDue);
        house.Time.Move(TimeSpan.FromDays(1));
        game.Time.UtcNow += TimeSpan.FromDays(1);
        house.IsCut = isOffline;
        game.WaitFor(static () => DailyBonusController.IsDue);
        Assert.True(DailyBonusController.IsDue);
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
}
