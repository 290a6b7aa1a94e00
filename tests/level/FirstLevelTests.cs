using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class FirstLevelTests : MapViewFixture
{
    private static readonly Vector2 Edge = new(0, -265);

    [Theory]
    [InlineData(2, 1, 5)]
    [InlineData(2, 31, 6)]
    [InlineData(2, 61, 7)]
    [InlineData(2, 91, 8)]
    public void The_map_opens_a_restaurant_whose_first_level_a_newcomer_wins(int world, int level, int restaurant)
    {
        Open(world, level);
        Assert.True(Game.RunUntil(() =>
        {
            Game.Run(0.5);
            if (MapCourse.IsPopupOpen) Game.Strike(Key.Escape);
            else if (!LessonPlayer.Tap()) Follow(level);
            return GameManage.Instance != null;
        }, 60));
        Assert.Equal((restaurant, level), (GameSetting.IDRestaurant, GameSetting.Num_Levels));
        Assert.True(LevelPlayer.Wins(Game));
    }

    private static void Follow(int level)
    {
        var next = GameLoop.Find<LevelScreen>() is { GameObject.ActiveInHierarchy: true } screen ? screen.btnPlay.GameObject : ManageLevel.Instance?.NodeOf(level);
        if (next != null && Taps.CanPress(next)) Taps.Press(next);
        else
        {
            Pointer.Press(Edge);
            Pointer.Release(Edge);
        }
    }
}
