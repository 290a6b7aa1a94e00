/*
 * Checks that a player who has finished every level gets bonus levels through the leaderboard, and
 * that winning one changes neither the keys of world 1 nor the star total. WinEverything builds
 * the finished save, PlayFromRanking walks through the popups to an open level screen, and the
 * test takes that walk twice to see the level number move on from 31 to 32.
 */
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class BonusLevelTests : MapViewFixture
{
    private static int Stars => DataManager.GetInstance().m_DataCurrency.TotalStars;

    [Fact]
    public void Who_has_won_every_level_plays_bonus_levels_for_the_tournament()
    {
        Open(level: 90, gate: 90, change: WinEverything);
        // Read before the bonus level is played, since the win must leave both numbers as they are
        // here.
        var (keys, stars) = (DataManager.GetInstance().GetWorldMapKeys(1), Stars);
        PlayFromRanking();
        var screen = UIController.Instance!._objLevelScreen!.GameObject.Get<LevelScreen>()!;
        Assert.Equal(("Bonus level", 31, 3, false), (screen.txtLevel.Text, GameSetting.Num_Levels, GameSetting.IDRestaurant, screen.isLevelExtra));
        Taps.Press(screen.btnPlay.GameObject);
        Assert.True(Game.RunUntil(static () => GameManage.Instance != null, 20));
        Assert.True(LevelPlayer.Wins(Game));
        Assert.Equal((keys, stars), (DataManager.GetInstance().GetWorldMapKeys(1), Stars));
        Game.Load("SceneMap1");
        Game.Run(1);
        // Back on the map the bonus flag has to be off again, or ordinary levels would run as
        // bonus ones.
        Assert.False(GameSetting.IsBonusLevel);
        PlayFromRanking();
        Assert.Equal(32, GameSetting.Num_Levels);
    }

    private void PlayFromRanking()
    {
        UIController.Instance!.InitPopupLeaderBroad();
        Game.Run(1);
        EventLeaderboard.Instance!.Play();
        Game.Run(1);
        GameLoop.Find<EventLevelPlay>()!.Play();
        Game.Run(1);
        Assert.True(IsLevelScreenOpen);
    }

    private static void WinEverything()
    {
        var data = DataManager.GetInstance();
        foreach (var world in MapData.map.Values)
        {
            // Levels count from 1, so the last one, maxLevelMap, is included.
            for (var level = 1; level <= world.maxLevelMap; level++) data.SetLevelStage(world.id, level, 3);
        }
        foreach (var item in ConnectDB.GetUpgradeRes(3).Keys) data.SetItemUpgradeData(3, item, 3);
    }
}
