using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class HeartLessonTests : MapViewFixture
{
    /// <summary>A team can only be asked every few hours.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(2, true)]
    public void Only_who_lacks_hearts_is_led_to_ask_the_team_for_some(int missing, bool isLed)
    {
        Open(level: 30, gate: 31, change: static () =>
        {
            LessonPlayer.KnowAll();
            GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_ASKHEART, 0);
        });
        GameConstan.AddHeart(-missing, false);
        APIServerManager.Ensure();
        DataLoginUtils.SyncUserId = 9;
        SocialDataManager.Instance!.Take(new TeamData { id = 3, avatar_id = 1010102, join_status = Membership.Member, owner_id = 9 }, []);
        UIController.Instance!.InitPopupUISocial();
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true, IsSpeaking: true }, 10));
        Assert.Equal(isLed, TutorialManage.Instance!.Pointed != null);
        Game.Run(2);
        LessonPlayer.Follow(Game);
        Assert.True(GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_ASKHEART));
    }
}
