using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class LessonTests : LevelFixture
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(9)]
    [InlineData(10)]
    public void Every_lesson_of_a_level_can_be_followed_to_its_end(int level)
    {
        GameSetting.LoadJsonTutorials();
        GameData.OnSetLevelUnlock(1, level);
        DataManager.GetInstance().m_DataCurrency.AddBooster(BOOST_TYPE.BOOST10, 3, "", "");
        Open(level, () =>
        {
            foreach (var key in MoreTutorialBase.KeysInLevels) DataManager.GetInstance().SetTutorial(key, 0);
        });
        var served = GameSetting.Current_Dishes;
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true }, 12), "no lesson begins");
        for (var taps = 0; TutorialManage.Instance!.isTutorial; taps++)
        {
            Assert.InRange(taps, 0, 60);
            LessonPlayer.Tap();
            Game.Run(0.7);
        }
        Assert.True(GameSetting.HasTutorial(BaseTutorial.Key));
        if (level != 10) Assert.True(GameSetting.Current_Dishes > served || Game.RunUntil(() => GameSetting.Current_Dishes > served, 3));
        Assert.Null(GameLoop.Find<BaseTutorial>());
        Assert.True(Game.RunUntil(static () => Taps.CanPress(Level.LstItemClick[5].GameObject), 5), "taps are still held back");
    }

    [Fact]
    public void A_second_lesson_waits_for_the_first()
    {
        Begin(1);
        foreach (var key in (string[])["tut_noburn", MoreTutorialBase.MaxCombo]) DataManager.GetInstance().SetTutorial(key, 0);
        GameSetting.Condition_Level = 2;
        TopBar.instance!.objLevelCondition.SetActive(true);
        var holder = UIGameplayManager.Instance!.ObjectTut;
        holder.Add<MoreTutorialBase>().InitStep(TypeMoreTutorial.TutorialCondition);
        holder.Add<MoreTutorialBase>().InitStep(TypeMoreTutorial.TutorialCondition);
        Game.Run(2);
        LessonPlayer.Tap();
        Game.Run(2);
        Assert.True(GameSetting.HasTutorial("tut_noburn"));
        Assert.False(TutorialManage.Instance!.isTutorial);
        Assert.Null(GameLoop.Find<MoreTutorialBase>());
    }
}
