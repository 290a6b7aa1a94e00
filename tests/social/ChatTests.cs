using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>What members see of each other in the social hub, without a server.</summary>
public sealed class ChatTests : PopupFixture
{
    private const int Own = 9;

    private int said;

    public ChatTests()
    {
        APIServerManager.Ensure();
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_ASKHEART, 1);
        DataLoginUtils.SyncUserId = Own;
        Join(3);
        Popups.InitPopupUISocial();
        Game.Run(1);
    }

    // The list before it ranks the members.
    private static ScrollView Messages => ChatController.instance!.GameObject.GetAll<RecyclingList>().ElementAt(1).View;

    private static bool IsAtEnd => Messages.Offset.Y > Messages.Range.Y - 1;

    [Fact]
    public void Only_who_reads_the_newest_message_is_led_to_the_next_one()
    {
        for (var i = 0; i < 30; i++) Say(1);
        Assert.True(IsAtEnd);
        Messages.JumpTo(Messages.Range / 2);
        Game.Run(0.1);
        var place = Messages.Offset.Y;
        Say(1);
        Assert.Equal(place, Messages.Offset.Y);
        Taps.Press(GameLoop.All<Button>().Single(static button => button.Name == "arrow_down" && Taps.CanPress(button.GameObject)));
        Game.Run(0.1);
        Assert.True(IsAtEnd);
        Messages.ScrollToTop();
        Say(Own);
        Assert.True(IsAtEnd);
    }

    [Fact]
    public void What_was_begun_for_one_team_is_not_there_for_the_next_one()
    {
        Say(1);
        var written = ChatController.instance!.GameObject.GetInChildren<InputField>()!;
        written.Text = "Dear Spoons";
        Join(3);
        Assert.Equal("Dear Spoons", written.Text);
        Join(4);
        Assert.Equal(("", 0f), (written.Text, Messages.Range.Y));
        Assert.Null(GameLoop.Find<ItemChat>());
    }

    [Fact]
    public void Whoever_has_infinite_hearts_is_told_so_in_place_of_asking_for_more()
    {
        GameConstan.AddInfinityHeart(30);
        Taps.Press(ChatController.instance!.btnAskHeart);
        Game.Step(3);
        Assert.Equal(Localization.Translate("Social/HEARTS_ARE_INFINITE"), GameLoop.Find<TipText>()!.txtMsg.Text);
    }

    [Fact]
    public void Waiting_hearts_and_questions_are_marked()
    {
        GameSetting.datas = [new EmailData { email_type = 1, sent_by = "Social", gift = """[{"type":13,"quantity":1}]""" }];
        Join(3, requests: 2);
        Game.Run(1.5);
        var marks = GameLoop.All<Image>()
            .Where(static image => image.PictureName == "ui/button/notice_count" && image.GameObject.ActiveInHierarchy)
            .Select(static image => image.GameObject.GetInChildren<Label>()!.Text);
        Assert.Equal(["1", "3"], marks.Order());
    }

    [Fact]
    public void Who_has_no_team_finds_the_hearts_of_former_teammates_in_the_mailbox()
    {
        GameSetting.datas = [new EmailData { email_type = 1, sent_by = "Social", gift = """[{"type":13,"quantity":1}]""" }];
        Assert.False(GameSetting.datas[0].IsListed);
        SocialDataManager.Instance!.Take(null, null);
        Assert.True(GameSetting.datas[0].IsListed);
    }

    [Fact]
    public void Who_is_removed_while_waiting_for_another_team_belongs_to_none()
    {
        SocialDataManager.Instance!.Take(new TeamData { id = 4, join_status = Membership.Waiting }, []);
        Assert.Equal(0, DataLoginUtils.SyncTeamId);
    }

    [Fact]
    public void A_short_message_begins_below_the_name()
    {
        Say(1, "Hi", "Bartholomew");
        var labels = GameLoop.Find<ItemChat>()!.GameObject.GetAll<Label>().ToList();
        Assert.Equal(Left("Bartholomew"), Left("Hi"), 1f);

        float Left(string text) => labels.Single(label => label.Text == text).GameObject is var label ? label.ToCanvas(label.Rect.At(Vector2.Zero)).X : 0;
    }

    [Fact]
    public void A_white_icon_stays_white_in_a_row_that_has_shown_another_team()
    {
        var row = Templates.Create(ItemTeamAbout.Path, Newest)!;
        foreach (var badge in (int[])[108010206, 108010200]) row.Get<ItemTeamAbout>()!.ShowItemTeam(0, new TeamData { avatar_id = badge });
        Assert.Equal(Color.White, row.GetAll<ItemBadgeController>().First().imgBadgeIcon.Color);
    }

    [Theory]
    [InlineData(1, "")]
    [InlineData(4, "avt1")]
    [InlineData(14, "avt12")]
    public void Avatars_that_were_won_move(int avatar, string animation)
    {
        var row = Templates.Create(SocialItemFriends.Path, Newest)!;
        row.SetActive(true);
        foreach (var shown in (int[])[5, avatar]) row.Get<SocialItemFriends>()!.SetData(1, new InfoFriends { id = 5, name = "Ana", avatar_id = shown });
        Game.Step(2);
        Assert.Equal(animation, row.GetAll<Rig>().FirstOrDefault(static rig => rig.GameObject.ActiveInHierarchy)?.Animation ?? "");
    }

    private static void Join(int team, int requests = 0) =>
        SocialDataManager.Instance!.Take(new TeamData { id = team, avatar_id = 1010102, join_status = Membership.Member, owner_id = Own, request = requests }, []);

    private void Say(int user, string text = "Three stars!", string name = "")
    {
        EventManager.RaiseNewMsgRecieveEvent(new MessageData { request_id = ++said, user_id = user, request_type = -1, msg = text, fullname = name });
        Game.Run(0.1);
    }
}
