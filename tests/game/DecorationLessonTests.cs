using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>The lesson that leads a new player into the decoration.</summary>
public sealed class DecorationLessonTests : MapViewFixture
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_player_is_led_from_the_map_to_the_first_fountain_and_its_next_look(bool isInterrupted)
    {
        Open(level: 6, gate: 7, change: static () =>
        {
            for (var won = 1; won < 6; won++) DataManager.GetInstance().SetLevelStage(1, won, 1);
            foreach (var key in new[] { "Tutorial11", "TUTORIAL_UPGRADE" }) DataManager.GetInstance().SetTutorial(key, 1);
        });
        var said = Follow(static () => DecorateController.Instance != null);
        if (isInterrupted)
        {
            said.AddRange(Follow(static () => SelectOptionController.Instance != null));
            StoredSettings.Flush();
            Game.Restart();
            ConnectDB.LoadDataGame();
            Game.Load(DecorateScene.Of(1));
        }
        said.AddRange(Follow(static () => GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_DECORATE) && TutorialManage.Instance is { isTutorial: false }));
        Game.Run(2);
        Assert.Equal(11, said.Distinct().Count());
        var fountain = MissionController.processMissions[0];
        Assert.Equal((5, 0, true, 2), (DataManager.GetInstance().m_DataCurrency.TotalCard, GameConstan.GetGem(), fountain.Builted, new[] { 1, 2, 3 }.Count(fountain.Has)));
        Assert.Empty(UIController.Instance!._parent.Children);
    }

    [Fact]
    public void Without_cards_for_the_fountain_nobody_is_taught_to_build_it()
    {
        ConnectDB.LoadDataGame();
        DataManager.GetInstance().m_DataCurrency.TotalCard = 0;
        Game.Load(DecorateScene.Of(1));
        Game.Run(3);
        Assert.False(TutorialManage.Instance!.isTutorial);
        Assert.NotNull(MissionController.Instance);
    }

    // Does what the cook says.
    private List<string> Follow(Func<bool> isDone)
    {
        var said = new List<string>();
        Assert.True(Game.RunUntil(() =>
        {
            if (Clock.Frame % 40 != 0 || TutorialManage.Instance is not { isTutorial: true } overlay) return isDone();
            if (overlay.GameObject.Find("Conversation") is { ActiveInHierarchy: true } bubble) said.Add(bubble.GetInChildren<Label>()!.Text);
            LessonPlayer.Tap();
            return isDone();
        }), $"the lesson stands still after {string.Join(" / ", said)}");
        return said;
    }
}
