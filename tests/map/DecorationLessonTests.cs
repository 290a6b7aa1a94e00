using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>The lesson that leads a new player into the decoration.</summary>
public sealed class DecorationLessonTests : MapViewFixture
{
    private const double ReadingTime = 2.5;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_player_is_led_from_the_map_to_the_first_fountain(bool isInterrupted)
    {
        ComeFromLevel5();
        var said = Follow(static () => DecorateController.Instance != null);
        if (isInterrupted)
        {
            said.AddRange(Follow(static () => SelectOptionController.Instance != null));
            StoredSettings.Flush();
            Game.Restart();
            ConnectDB.LoadDataGame();
            GameSetting.GoTo(1);
            Game.Load(DecorateScene.Of(1));
        }
        said.AddRange(Follow(static () => GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_DECORATE) && TutorialManage.Instance is { isTutorial: false }));
        Game.Run(2);
        Assert.Equal(5, said.Distinct().Count());
        // Who has chosen no name is called so.
        Assert.Single(said.Distinct(), static text => text.Contains("Chef", StringComparison.Ordinal));
        var fountain = MissionController.processMissions[0];
        Assert.Equal((5, 0, true, 1), (DataManager.GetInstance().m_DataCurrency.TotalCard, GameConstan.GetGem(), fountain.Builted, new[] { 1, 2, 3 }.Count(fountain.Has)));
        Assert.NotNull(DecorateController.Instance);
    }

    [Theory]
    [InlineData(960)]
    [InlineData(1280)]
    [InlineData(1600)]
    public void The_bubble_keeps_its_form_and_place_from_the_first_word_on(int width)
    {
        Game.Resize(width, 720);
        ComeFromLevel5();
        var (sentence, form, since, faults, sentences) = ("", default((Vector2, Vector2)), 0.0, new List<string>(), 0);
        Assert.True(Game.RunUntil(() =>
        {
            if (TutorialManage.Instance is { IsSpeaking: true } overlay && overlay.GameObject.Find("Conversation") is { LocalScale.X: > 0 } bubble)
            {
                var (now, place) = (bubble.GetInChildren<Label>()!.Text, (bubble.Size, bubble.AnchoredPosition));
                if (now != sentence) (sentence, form, since, sentences) = (now, place, Clock.Time, sentences + 1);
                else if (place != form) faults.Add($"{now}: from {form} to {form = place}");
                if (Clock.Time > since + ReadingTime) LessonPlayer.Tap();
            }
            else if (TutorialManage.Instance is { IsSpeaking: false, Pointed: not null })
            {
                LessonPlayer.Tap();
            }
            return GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_DECORATE) && TutorialManage.Instance is { isTutorial: false };
        }));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.Equal(5, sentences);
    }

    [Fact]
    public void A_tap_on_the_fountain_itself_opens_the_missions_as_their_button_does()
    {
        ConnectDB.LoadDataGame();
        GameSetting.GoTo(1);
        GameData.OnSetLevelUnlock(1, 6);
        GameSetting.SetTutorial("Tutorial11", 1);
        Game.Load(DecorateScene.Of(1));
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { IsSpeaking: true }, 8));
        Game.Run(1);
        var fountain = DecorateController.Instance!.ObjectOf(1).SeenOnCanvas.Center;
        Pointer.Press(fountain);
        Pointer.Release(fountain);
        Assert.True(Game.RunUntil(static () => MissionController.Instance != null, 2));
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true, Pointed: not null }, 2));
    }

    [Fact]
    public void Whoever_would_rather_play_than_see_the_garden_taps_the_next_level()
    {
        ComeFromLevel5();
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { IsSpeaking: true }, 5));
        Game.Run(1);
        Taps.Press(GameLoop.All<Button>().First(static button => button.GameObject.GetAll<Label>().Any(static label => label.Text == "Level 6")));
        Game.Run(1);
        Assert.Equal((true, false), (IsLevelScreenOpen, TutorialManage.Instance!.isTutorial));
    }

    [Fact]
    public void With_the_fountain_built_one_tap_leads_on_to_the_next_mission_whose_guests_stand_beside_the_fountain()
    {
        BuildFountain();
        Game.Run(1);
        Taps.Press(PositionTarget.btnMissionDecorate!);
        Game.Run(1);
        Assert.False(TutorialManage.Instance!.isTutorial);
        Taps.Press(MissionController.Instance!.lstItemmissionClone[0].btnDoit);
        Assert.True(Game.RunUntil(static () => SelectOptionController.Instance != null, 5));
        Game.Run(1);
        Taps.Press(SelectOptionController.Instance!.btnChoose);
        Assert.True(Game.RunUntil(static () => Guests().Count() == 2, 5));
        var fountain = DecorateController.Instance!.ObjectOf(1).Seen;
        Assert.DoesNotContain(Guests(), guest => fountain.Contains(guest.LocalPosition / Screen.UnitsPerWorld));

        static IEnumerable<GameObject> Guests() => DecorateController.Instance!.ObjectOf(1).GameObject.Parent!.Children.Where(static thing => thing.Name == "Neighbour");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void With_the_fountain_built_one_tap_leads_back_to_the_map_or_to_another_look_for_free(bool wantsAnotherLook)
    {
        BuildFountain();
        Game.Run(1);
        var fountain = MissionController.processMissions[0];
        if (wantsAnotherLook)
        {
            Taps.Press(PositionTarget.FirstMission!);
            Game.Run(1.2);
            var looks = SelectOptionController.Instance!;
            Assert.True(PopupHands.CloseOf(looks).GameObject.ActiveInHierarchy);
            Taps.Press(looks.GameObject.GetAll<Button>().ElementAt(looks.Option % 3));
            Game.Run(0.5);
            Taps.Press(looks.btnChoose);
            Game.Run(0.5);
            Assert.False(TutorialManage.Instance!.isTutorial);
        }
        else
        {
            Taps.Press(PositionTarget.btnBackMapDecorate!);
            Assert.True(Game.RunUntil(static () => ManageLevel.Instance != null, 5));
        }
        Assert.Equal((true, wantsAnotherLook ? 2 : 1, 0), (fountain.Builted, new[] { 1, 2, 3 }.Count(fountain.Has), GameConstan.GetGem()));
    }

    [Fact]
    public void Whoever_only_glances_at_the_other_looks_has_heard_everything()
    {
        BuildFountain();
        Taps.Press(PositionTarget.FirstMission!);
        Game.Run(0.2);
        SelectOptionController.Instance!.Hide();
        Game.Run(2);
        Assert.False(TutorialManage.Instance!.isTutorial);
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

    private void ComeFromLevel5(Action? change = null) => Open(level: 6, gate: 7, change: () =>
    {
        change?.Invoke();
        for (var won = 1; won < 6; won++) DataManager.GetInstance().SetLevelStage(1, won, 1);
        foreach (var key in new[] { "Tutorial11", "TUTORIAL_UPGRADE" }) DataManager.GetInstance().SetTutorial(key, 1);
        UIMapHandle.isPlayGame = true;
    });

    private void BuildFountain()
    {
        ConnectDB.LoadDataGame();
        GameSetting.GoTo(1);
        GameData.OnSetLevelUnlock(1, 6);
        GameSetting.SetTutorial("Tutorial11", 1);
        Game.Load(DecorateScene.Of(1));
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true }, 8));
        LessonPlayer.Follow(Game, until: "Tut/Decorate_4");
    }

    // Does what the cook says.
    private List<string> Follow(Func<bool> isDone)
    {
        var said = new List<string>();
        Assert.True(Game.RunUntil(() =>
        {
            if (Clock.Frame % 40 != 0 || TutorialManage.Instance is not { isTutorial: true } overlay || !overlay.IsSpeaking && overlay.Pointed == null) return isDone();
            if (overlay.IsSpeaking) said.Add(overlay.GameObject.Find("Conversation")!.GetInChildren<Label>()!.Text);
            LessonPlayer.Tap();
            return isDone();
        }), $"the lesson stands still after {string.Join(" / ", said)}");
        return said;
    }
}
