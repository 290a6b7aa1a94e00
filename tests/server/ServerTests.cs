using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class ServerTests : AccountFixture
{
    [Fact]
    public void A_new_device_gets_a_player_that_only_its_secret_opens_again()
    {
        house.Play("first");
        house.LogIn();
        var player = DataLoginUtils.SyncUserId;
        house.Play("first");
        house.LogIn();
        Assert.Equal(player, DataLoginUtils.SyncUserId);

        house.Play("thief");
        StoredSettings.SetText("SyncDeviceId", "RecordedDevice");
        StoredSettings.SetInt("SyncUserId", player);
        house.LogIn();
        Assert.NotEqual(player, DataLoginUtils.SyncUserId);
    }

    [Fact]
    public void The_account_brings_the_progress_back_after_the_device_was_emptied()
    {
        house.Play("first");
        house.LogIn();
        (Wallet.Gems, Level) = (321, 9);
        DataManager.GetInstance().SetItemUpgradeData(1, 2, 3);
        DataManager.GetDataModel().achievement.AddScoreAchiment(4, 17);
        SignIn();
        house.Push();

        house.DeleteDevice("first");
        house.Play("first");
        house.LogIn();
        SignIn();
        Assert.True(house.Game.RunUntil(static () => Wallet.Gems == 321, 30));
        Assert.Equal((9, 3, 17), (Level, DataManager.GetInstance().GetItemUpgradeData(1, 2), DataManager.GetDataModel().achievement.GetScoreAchiment(4)));
    }

    [Theory]
    [InlineData(12, 12)]
    [InlineData(6, 9)]
    public void Of_two_devices_the_one_that_is_further_counts_and_the_other_save_is_kept(int levelOfFirst, int expected)
    {
        house.Play("first");
        house.LogIn();
        SignIn();
        Level = 5;
        house.Push();
        house.CopyAccount("first", "second");

        house.Play("second");
        house.LogIn();
        SignIn();
        Assert.True(house.Game.RunUntil(static () => Level == 5, 30));
        (Level, Wallet.Gems) = (9, 50);
        house.Push();

        house.Play("first");
        Level = levelOfFirst;
        house.Game.Load(1);
        house.LogIn();
        var isAsked = house.Game.RunUntil(static () => ConfirmLogin.Instance != null, 5);
        Assert.Equal(expected != levelOfFirst, isAsked);
        if (isAsked)
        {
            ConfirmLogin.Instance!.onClickConfirm();
            Assert.True(house.Game.RunUntil(static () => !APIServerManager.Instance!.IsChooseData, 5));
            Assert.Single(Directory.GetFiles(DataFolder.File("replaced")));
        }
        house.Push();
        Assert.Equal(expected, Level);

        house.Play("second");
        house.LogIn();
        house.Game.Run(20);
        Assert.Equal(expected, Level);
    }

    [Fact]
    public void A_sign_in_that_is_cut_off_leaves_the_player_as_before()
    {
        house.Play("first");
        house.LogIn();
        SignIn();
        house.Push();
        house.CopyAccount("first", "second");

        house.Play("second");
        house.LogIn();
        DataLoginUtils.SyncFullName = "Ben";
        house.OnTheWay = static (request, reply) => request.Address.EndsWith("user_login_by_cloud_username", StringComparison.Ordinal) ? WebReply.Failure("lost") : reply;
        var result = SignInResult.Done;
        APIServerManager.Instance!.LoginByFacebook(answer => result = answer);
        Assert.True(house.Game.RunUntil(() => result == SignInResult.NoAnswer, 11));
        house.Play("second");
        Assert.Equal(("Ben", 0), (DataLoginUtils.SyncFullName, DataLoginUtils.SyncLoginType));
    }

    [Fact]
    public void A_device_that_starts_goes_on_with_the_save_of_the_other_one()
    {
        house.Play("first");
        house.LogIn();
        SignIn();
        Level = 5;
        GameSetting.SetTutorial("Tutorial11", 1);
        house.Push();
        var code = "";
        Services.SocialNetwork.MakeCode(made => code = made!);
        Assert.True(house.Game.RunUntil(() => code.Length > 0, 5));

        house.Play("second");
        house.LogIn();
        SignIn(code);
        Assert.True(house.Game.RunUntil(static () => Level == 5, 30));
        GameSetting.SetTutorial("Tutorial11", 1);
        Level = 9;
        house.Push();

        house.Play("first");
        house.Game.Load(0);
        Assert.True(house.Game.RunUntil(static () => Scenes.Current.Name == "SceneMap1", 60));
        Assert.Equal((9, null), (Level, ConfirmLogin.Instance));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_leaves_the_account_begins_anew_and_finds_everything_again_after_the_next_sign_in(bool playsOnMeanwhile)
    {
        house.Play("first");
        house.LogIn();
        SignIn();
        Level = 7;
        StoredSettings.SetInt(PolycyControl.Accepted, 1);
        house.Game.Load(1);
        Wallet.Gems = playsOnMeanwhile ? 5 : 12;
        LanguageChoice.Choose("German");
        StoredSettings.SetInt(SettingControler.NotificationKey, 0);
        StoredSettings.SetText(UIPopupLoginFB.Gift, "ok");
        UIController.Instance!.InitWarningLogout();
        house.Held = playsOnMeanwhile ? "user_sync_data" : null;
        GameLoop.Find<WarningLogout>()!.btnYes();
        house.Game.Run(2);
        if (playsOnMeanwhile) Wallet.Gems = 12;
        house.Held = null;
        house.LetGo();
        Assert.True(house.Game.RunUntil(static () => GameLoop.Find<WhoPlays>() != null, 60));
        Assert.Equal((0, 12), (Wallet.Gems, GemsOnServer()));
        Assert.Equal(("German", 0, true), (Localization.CurrentLanguage, StoredSettings.GetInt(SettingControler.NotificationKey, 1), StoredSettings.Has(UIPopupLoginFB.Gift)));

        APIServerManager.Instance!.LoginByFacebook();
        Assert.True(house.Game.RunUntil(static () => Level == 7, 30));
        Assert.Equal(12, Wallet.Gems);
    }

    [Fact]
    public void Nobody_leaves_an_account_that_hasnt_got_the_save_yet()
    {
        house.Play("first");
        house.LogIn();
        Level = 7;
        house.Push();
        house.OnTheWay = static (request, reply) => request.Address.EndsWith("user_login_by_cloud_username", StringComparison.Ordinal) ? WebReply.Failure("lost") : reply;
        APIServerManager.Instance!.LoginByFacebook();
        Assert.True(house.Game.RunUntil(static () => !AccountChange.IsUnderWay, 11));
        bool? hasLeft = null;
        APIServerManager.Instance.DoLogOut(isDone => hasLeft = isDone);
        Assert.True(house.Game.RunUntil(() => hasLeft != null, 10));
        Assert.Equal((false, 7), (hasLeft, Level));
    }

    [Fact]
    public void A_server_that_has_lost_everything_gets_the_save_and_the_account_again()
    {
        house.Play("first");
        house.LogIn();
        SignIn();
        Wallet.Gems = 44;
        house.Push();
        house.StartEmptyServer();
        house.Play("first");
        house.LogIn();
        house.Push();
        Assert.Equal((44, 0), (GemsOnServer(), DataLoginUtils.SyncLoginType));
        SignIn();
        Assert.Equal(1, house.Read("SELECT count(*) FROM player WHERE account IS NOT NULL"));
    }

    [Fact]
    public void A_server_that_has_lost_the_last_push_gets_it_again()
    {
        house.Play("first");
        house.LogIn();
        Wallet.Gems = 30;
        house.Push();
        house.StopServer();
        var former = File.ReadAllBytes(house.ServerFile);
        house.StartServer();
        Wallet.Gems = 44;
        house.Push();
        house.StopServer();
        File.WriteAllBytes(house.ServerFile, former);
        house.StartServer();
        house.Play("first");
        house.LogIn();
        house.Push();
        Assert.Equal((44, 44), (Wallet.Gems, GemsOnServer()));
    }

    [Fact]
    public void Another_server_gets_the_save_but_no_secret_of_the_last_one()
    {
        house.Play("first");
        house.LogIn();
        SignIn();
        (Wallet.Gems, Level) = (55, 6);
        var (device, account) = (DataLoginUtils.GetDeviceID(), DataManager.GetInstance().m_DataSocial.fbToken);
        using var elsewhere = new ServerFixture();
        DataLoginUtils.MoveTo(elsewhere.Address);
        Assert.NotEqual((device, account), (DataLoginUtils.GetDeviceID(), DataManager.GetInstance().m_DataSocial.fbToken));
        APIServerManager.Instance!.DoLogin();
        Assert.True(house.Game.RunUntil(() => elsewhere.Read("SELECT json_extract(value, '$.pg') FROM save WHERE part = 'cr_i'") == 55, 30));
    }

    [Fact]
    public void The_passes_and_events_of_another_server_begin_anew()
    {
        var game = house.Play("cook");
        var data = DataManager.GetInstance();
        ConnectDB.LoadDataGame();
        GameSetting.GoTo(1);
        GameData.OnSetLevelUnlock(1, 60);
        LessonPlayer.KnowAll();
        var season = data.GetDataSeasonPass(1);
        (season.SSP_TIME_START, season.SSP_TIME_TO, season.SSP_POINT) = (In(-40), In(-10), 660);
        var bonus = data.GetDataBonusPass(1);
        (bonus.TIME_START, bonus.TIME_TO, bonus.OPENBONUSPASS, bonus.BONUSPASS_POINT, bonus.LevelUnlockBonusPass) = (In(-40), In(-28), 1, 300, 22);
        (data.m_DataCurrency.IDSSP, data.m_DataCurrency.IDBonusPass) = (1, 1);
        (data.m_DataCurrency.idEventFTPlay, data.m_DataCurrency.OpenPopupEvent, data.m_DataCurrency.idEventFTClaimed) = (1, 1, 1);
        (GameSetting.OpenFoodFest, GameSetting.NamedServer) = (1, "");
        StoredSettings.SetText(PlayerPrefKey.TIME_END_FOODFEST, In(-1));

        DataLoginUtils.MoveTo(house.Address);
        house.LogIn();
        game.Load("SceneMap1");
        game.Run(5);
        var isPrizeTaken = data.m_DataCurrency.idEventFTClaimed == GameSetting.EventInfo.id;
        Assert.Equal((0, 0, true, false), (data.GetCurrentSeasonPass().SSP_POINT, data.GetCurrentBonusPass().BONUSPASS_POINT, FoodFestController.IsOn, isPrizeTaken));

        static string In(double days) => GameSetting.ConvertTimeToString(TimeUtils.GetStableServerTime().AddDays(days));
    }

    private void SignIn(string code = "")
    {
        var isDone = false;
        APIServerManager.Instance!.LoginByFacebook(result => isDone = result == SignInResult.Done, code);
        Assert.True(house.Game.RunUntil(() => isDone && DataLoginUtils.SyncLoginType == 1, 10));
    }
}
