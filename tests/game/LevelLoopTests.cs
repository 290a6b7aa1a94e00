using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class LevelLoopTests : LevelFixture
{
    [Fact]
    public void The_first_level_is_won_by_taps_and_leads_to_the_second()
    {
        Game.Load(0);
        AnyContent.Use();
        Assert.True(Game.RunUntil(static () => GameManage.Instance != null, 5));
        Assert.Equal(1, GameSetting.Num_Levels);
        Assert.True(new LevelBot(Game).PlayUntil(static () => GameLoop.Find<GameWin>() != null));
        Assert.True(GameSetting.Current_Coins >= GameSetting.GOAL);
        Assert.Equal(0, GameManage.Instance!.totalCusLevel);
    }
}
