using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class TeamInvitationTests : IDisposable
{
    private readonly ServerFixture house = new();

    public void Dispose() => house.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_invitation_leads_to_the_teams_or_can_be_declined(bool isAccepted)
    {
        var game = house.Play("cook");
        ConnectDB.LoadDataGame();
        GameSetting.GoTo(1);
        GameData.OnSetLevelUnlock(1, 22);
        LessonPlayer.KnowAll();
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_SOCIAL, 0);
        house.LogIn();
        game.Load("SceneMap1");
        Assert.True(game.WaitFor(static () => GameSocketManager.Instance!.IsOpen));
        Assert.True(MoreTutorialBase.Begin(TypeMoreTutorial.TutorialSocial));
        Assert.True(game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true, Pointed: not null }, 10));
        game.Run(2);
        if (isAccepted) LessonPlayer.Follow(game);
        else game.Tap(ButtonMap.Instance!.Find("settings")!.Position);
        game.Run(1);
        Assert.Equal((false, true), (TutorialManage.Instance!.isTutorial, GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_SOCIAL)));
        Assert.Equal(isAccepted ? (int)SocialTab.Join : null, UISocialHandle.instance?.btnMenu.Selected);
    }
}
