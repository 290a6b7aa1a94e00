using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class LevelPassTests : LevelFixture
{
    // W a won play, L a lost one, - one that was broken off.
    [Theory]
    [InlineData("W", "normal", 5)]
    [InlineData("WW", "normal", 5)]
    [InlineData("LW", "normal", 1)]
    [InlineData("LW", "hard", 3)]
    [InlineData("-W", "super", 4)]
    [InlineData("LLW", "normal", 0)]
    [InlineData("LWW", "normal", 1)]
    public void A_level_brings_season_points_once(string plays, string difficulty, int points)
    {
        OpenSeason();
        foreach (var play in plays) Play(play, difficulty);
        Assert.Equal(points, PointSeasonPass.Point);
    }

    [Fact]
    public void An_extra_job_brings_season_points_each_time_also_when_the_win_closes_the_game()
    {
        OpenSeason();
        for (var job = 1; job <= 2; job++)
        {
            Begin(1, static () => (GameSetting.isPlayLevelExtra, GameSetting.PointPlusTag, GameSetting.GOAL) = (true, 5, 1));
            GameSetting.Current_Coins = GameSetting.Current_Dishes = 1;
            Game.Restart();
            GameSetting.GoTo(1);
            Assert.Equal(5 * job, PointSeasonPass.Point);
        }
    }

    [Fact]
    public void A_loss_tells_by_how_much_less_the_next_win_brings()
    {
        OpenSeason();
        foreach (var isLessLeft in new[] { true, true, false })
        {
            Play('L', "normal");
            Assert.Equal(
                isLessLeft,
                GameLoop.Find<LevelFailed>()!.GameObject.GetAll<Image>().Any(static sign => sign.IsRunning && sign.PictureName == EventSign.SeasonPass.Picture));
        }
    }

    [Fact]
    public void Nothing_counts_after_the_season_or_before_it_is_open_to_the_player()
    {
        OpenSeason();
        Game.Time.Advance(TimeSpan.FromDays(40).TotalSeconds);
        Play('W', "normal");
        GameData.OnSetLevelUnlock(1, 14);
        OpenSeason();
        Play('W', "normal");
        Assert.Equal(0, PointSeasonPass.Point);
    }

    [Fact]
    public void The_bonus_pass_gives_less_for_a_level_that_was_lost()
    {
        GameData.OnSetLevelUnlock(1, 20);
        var pass = DataManager.GetInstance().GetCurrentBonusPass();
        pass.TIME_START = GameSetting.ConvertTimeToString(Clock.UtcNow);
        pass.TIME_TO = GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(7));
        Play('L', "normal");
        Play('W', "hard");
        Assert.Equal(1 + 2, pass.BONUSPASS_POINT);
        Assert.Equal(3, GameWin.PointSSPWin);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_level_left_or_restarted_in_the_pause_counts_as_lost_for_the_season(bool isRestarted)
    {
        OpenSeason();
        Action leave = isRestarted ? static () => UIGameplayManager.Instance!._uiGamePause!.Get<PauseGameControll>()!.ResetGame() : PauseGameControll.BackWorldMap;
        foreach (var end in (Action[])[leave, static () => Level.InitGameLose(1), static () => Level.InitGameWin()])
        {
            Open(1, static () => GameSetting.PointPlusTag = 5);
            end();
            DataManager.GetInstance().ReSetLevelStage(1, 1, 0);
        }
        // Only the first two plays bring any.
        Assert.Equal(0, PointSeasonPass.Point);
    }

    private static void OpenSeason()
    {
        if (GameData.OnGetLevel(1) <= 1) GameData.OnSetLevelUnlock(1, 20);
        DataManager.GetInstance().GetCurrentSeasonPass().SSP_TIME_START = GameSetting.ConvertTimeToString(Clock.UtcNow);
    }

    // The stars stay as they are: only then the same stage is played again.
    private void Play(char result, string difficulty)
    {
        Open(1, () => (GameSetting.isHardLevel, GameSetting.isSuperHard, GameSetting.PointPlusTag) = (difficulty == "hard", difficulty == "super", 5));
        var (before, (_, atStake)) = (PointSeasonPass.Point, Level.CheckLevelPoint());
        if (result == 'W')
        {
            Level.InitGameWin();
            if (GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_SSP && DataManager.GetInstance().GetCurrentSeasonPass().IsRunning)
            {
                Assert.Equal(PointSeasonPass.Point > before, atStake > 0);
            }
        }
        if (result == 'L') Level.InitGameLose(1);
        if (result == '-') GameManage.InteractFirstPlay = "";
        DataManager.GetInstance().ReSetLevelStage(1, 1, 0);
    }
}
