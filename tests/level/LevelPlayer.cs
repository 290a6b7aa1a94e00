using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

/// <summary>Plays a level to its end by taps, with its lessons.</summary>
public static class LevelPlayer
{
    private const double LongestGame = 600;

    /// <summary>Whether the level was won.</summary>
    public static bool Wins(HeadlessGame game, Skill? skill = null)
    {
        var bot = new LevelBot(skill ?? Skill.Expert);
        var nextAnswer = 0.0;
        Assert.True(game.RunUntil(() =>
        {
            if (Clock.Time >= nextAnswer && LessonPlayer.Tap()) nextAnswer = Clock.Time + 0.5;
            else if (TutorialManage.Instance is not { isTutorial: true }) bot.Step();
            return GameLoop.Find<GameWin>() != null || GameLoop.Find<LevelOffer>() != null;
        }, LongestGame), $"level {GameSetting.Num_Levels} doesn't end");
        return GameLoop.Find<GameWin>() != null;
    }
}
