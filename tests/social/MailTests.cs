using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class MailTests : IDisposable
{
    private readonly ServerFixture house = new();

    public MailTests() => Open();

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    private static MailManage Mailbox => GameLoop.Find<MailManage>()!;

    public void Dispose() => house.Dispose();

    [Fact]
    public void A_gift_comes_once_even_if_answers_get_lost_and_the_game_is_killed()
    {
        Assert.Equal(1, GameSetting.NumMail);
        var gems = Wallet.Gems;
        house.OnTheWay = static (request, reply) => request.Address.EndsWith("email_user_claim_gift", StringComparison.Ordinal) ? WebReply.Failure("lost") : reply;
        HubPlayer.Press(house.Game, "Welcome");
        HubPlayer.Press(house.Game, "Claim");
        house.Game.Run(3);
        Assert.Equal(gems, Wallet.Gems);

        house.OnTheWay = null;
        house.Play("first", isKilled: true);
        Open();
        house.Game.WaitFor(() => Wallet.Gems > gems);
        Assert.Equal((gems + 5, true), (Wallet.Gems, GameSocketManager.Instance!.IsOpen));
        Assert.Equal(0, GameSetting.NumMail);
        MailClaims.Finish();
        house.Game.Run(1);
        Assert.Equal(gems + 5, Wallet.Gems);
    }

    [Fact]
    public void A_gift_claimed_while_nothing_can_be_stored_is_not_lost()
    {
        var gems = Wallet.Gems;
        StoredSettings.Save();
        house.Game.FailsOnErrors = false;
        // A folder in the place of a file takes no writing.
        string[] files = [DataFolder.File("settings.db"), DataFolder.File("settings-copy.db")];
        foreach (var file in files)
        {
            File.Move(file, file + ".away");
            Directory.CreateDirectory(file);
        }
        HubPlayer.Press(house.Game, "Welcome");
        HubPlayer.Press(house.Game, "Claim");
        house.Game.Run(3);
        StoredSettings.Save();
        foreach (var file in files)
        {
            Directory.Delete(file);
            File.Move(file + ".away", file);
        }
        house.Play("first", isKilled: true);
        Open();
        house.Game.Run(3);
        Assert.True(Wallet.Gems == gems + 5 || GameSetting.NumMail == 1, $"{Wallet.Gems - gems} gems have come, and {GameSetting.NumMail} mails are left");
    }

    [Theory]
    [InlineData(5, 1, false)]
    [InlineData(4, 1, true)]
    [InlineData(4, -1, false)]
    public void A_heart_is_only_taken_while_there_is_room_and_time(int hearts, int daysLeft, bool comes)
    {
        GameConstan.SetHeart(hearts);
        var mail = new EmailData { id = 9, email_type = 1, title = "Heart", gift = """[{"type":13,"quantity":1}]""", expire_time = GameSetting.ConvertTimeToString(TimeUtils.StableServerTime.AddDays(daysLeft)) };
        house.OnTheWay = static (request, reply) => request.Address.EndsWith("email_user_claim_gift", StringComparison.Ordinal) ? WebReply.Of("""{"status":"0"}""") : reply;
        GameSetting.datas = [mail];
        Mailbox.RefreshData();
        HubPlayer.Press(house.Game, "Heart");
        HubPlayer.Press(house.Game, "Claim");
        house.Game.Run(1);
        Assert.Equal(comes ? hearts + 1 : hearts, GameConstan.GetHeart());
    }

    [Fact]
    public void Coins_go_to_the_world_that_the_mail_names()
    {
        var (first, second) = (DataManager.GetInstance().GetWorldmapCoins(1), DataManager.GetInstance().GetWorldmapCoins(2));
        new RewardGrant("test").Give(REWARD_TYPE.Coins, 70, 2);
        Assert.Equal((first, second + 70), (DataManager.GetInstance().GetWorldmapCoins(1), DataManager.GetInstance().GetWorldmapCoins(2)));
    }

    private void Open()
    {
        var game = house.Play("first");
        AnyContent.Use();
        var canvas = Scenes.Current.Add("Canvas");
        canvas.Stretch();
        UIController.AddTo(canvas, STATUSGAME.SceneMap);
        house.LogIn();
        UIController.Instance!.InitUIMailbox();
        game.Run(1);
    }
}
