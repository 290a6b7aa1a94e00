using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class LevelLoopTests : LevelFixture
{
    [Fact]
    public void A_level_begins_after_its_goal_was_shown()
    {
        Open(1);
        Assert.NotNull(GameLoop.Find<GoalController>());
        Assert.False(GameSetting.isStartGame);
        Game.Run(5);
        Assert.Null(GameLoop.Find<GoalController>());
        Assert.True(GameSetting.isStartGame);
    }
}
