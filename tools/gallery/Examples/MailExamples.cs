namespace Talmoria.Gallery;

/// <summary>Mailbox, profile and friends with something in them.</summary>
internal static class MailExamples
{
    private static readonly string[] Names = ["Mia", "Tomasz", "雪のゆき", "Grandpa Joe", "Émile", "สมชาย", "Priya"];

    [Example(typeof(MailManage), "Mails")]
    private static void Mails(GameObject mailbox)
    {
        FillMailbox();
        mailbox.SetActive(true);
    }

    [Example(typeof(MailManage), "A gift")]
    private static void Gift(GameObject mailbox)
    {
        Mails(mailbox);
        mailbox.Get<MailManage>()!.Select(GameSetting.datas[0]);
    }

    [Example(typeof(ChangeProfile), "Many avatars")]
    private static void Avatars(GameObject editor)
    {
        Own();
        editor.SetActive(true);
        editor.GetInChildren<TabBar>()!.Select(1);
    }

    [Example(typeof(ChangeProfile), "Many frames")]
    private static void Frames(GameObject editor)
    {
        Own();
        editor.SetActive(true);
    }

    [Example(typeof(UISocialHandle), "Friends")]
    private static void Friends(GameObject hub)
    {
        SignIn();
        hub.SetActive(true);
        hub.Get<UISocialHandle>()!.UpdateUI(SocialTab.Friends);
    }

    [Example(typeof(UISocialHandle), "Friends, signed out")]
    private static void SignedOut(GameObject hub)
    {
        GameSetting.OpenLoginFb = 1;
        hub.SetActive(true);
        hub.Get<UISocialHandle>()!.UpdateUI(SocialTab.Friends);
    }

    [Example(typeof(MyFriends), "Levels")]
    private static void Levels(GameObject popup)
    {
        SignIn();
        GameSetting.LstInfoSend = Requests();
        popup.SetActive(true);
    }

    [Example(typeof(MyFriends), "Hearts")]
    private static void Hearts(GameObject popup)
    {
        Levels(popup);
        popup.GetInChildren<TabBar>()!.Select(2);
    }

    [Example(typeof(UISocialHandle), "Ask friends for hearts")]
    private static void Ask(GameObject hub)
    {
        Friends(hub);
        GameSetting.LstIDFriends.AddRange(["1", "2"]);
        AskHeartController.Open();
    }

    [Example(typeof(UISocialHandle), "Send hearts to friends")]
    private static void Send(GameObject hub)
    {
        Friends(hub);
        GameSetting.LstInfoAsk = Requests();
        SendHeartController.Open();
    }

    [Example(typeof(UISocialHandle), "Hearts from friends")]
    private static void Accept(GameObject hub)
    {
        Friends(hub);
        GameSetting.LstInfoSend = Requests();
        AcceptHeartController.Open();
    }

    [Example(typeof(WhoPlays), "A family")]
    private static void Family(GameObject window) => Share(window, 5);

    [Example(typeof(WhoPlays), "One player")]
    private static void Alone(GameObject window) => Share(window, 1);

    private static void Share(GameObject window, int players)
    {
        var avatar = 4;
        foreach (var name in Names.Take(players))
        {
            (DataLoginUtils.SyncFullName, DataManager.GetInstance().m_DataSocial.avatarId) = (name, avatar++);
            DataSyncUtils.PutAside(name);
        }
        Services.SocialNetwork = new RecordedSocialNetwork { Known = [.. Names.Take(players).Select(static name => new SocialPlayer(name, name, "", ""))] };
        window.SetActive(true);
    }

    private static Dictionary<string, RequetsInfo> Requests() =>
        Names.Take(3).Index().ToDictionary(static one => $"{one.Index}", static one => new RequetsInfo($"{one.Index}", $"{one.Index}", one.Item));

    private static void SignIn()
    {
        DataLoginUtils.SyncFullName = "Chef Otto";
        Services.SocialNetwork = new RecordedSocialNetwork { Next = new SocialPlayer("7", "Otto", "", "") };
        Services.SocialNetwork.SignIn(static (_, _) => { });
        SocialDataManager.dictTeamDatas[1] = new TeamData { id = 1, name = "Sugar Rush", avatar_id = 101020608 };
        SocialDataManager.dictTeamDatas[2] = new TeamData { id = 2, name = "Night Owls", avatar_id = 507030112 };
        GameSetting._lstInfoFriends = Names.Index().ToDictionary(static one => $"{one.Index}", static one => new InfoFriends { username = $"{one.Index}", id = one.Index + 10, name = one.Item, avatar_id = 4 + one.Index * 4, avatar_frame = 1 + one.Index, star = 212 - one.Index * 30, map = 2 - one.Index % 2, level = $"{70 - one.Index * 9}", team_id = one.Index % 3 });
    }

    private static void Own()
    {
        DataLoginUtils.SyncFullName = "Chef Mia";
        ConnectDB.LoadDataAvatarFrame();
        var wallet = DataManager.GetInstance().m_DataCurrency;
        for (var id = 4; id <= 24; id += 2) wallet.SetDataAvt(id);
        for (var id = 2; id <= 12; id++) wallet.SetDataFrame(id);
    }

    private static void FillMailbox() => GameSetting.datas =
    [
        new EmailData
        {
            id = 4, email_type = 1, title = "A present for you", sent_by = "Chef Mila", time_send = "2026/12/23 15:02:10", expire_time = "2027/01/20 15:02:10",
            content = "Dear Chef, your guests can't stop talking about your donuts. Here is something for the next rush hour. See you in the kitchen!",
            gift = """[{"type":14,"quantity":200,"map_id":1},{"type":15,"quantity":10},{"type":0,"quantity":30},{"type":10,"quantity":2},{"type":17,"quantity":1}]""",
        },
        new EmailData { id = 3, title = "New dishes at the Seafood Bar", sent_by = "Talmoria", time_send = "2026/12/20 08:00:00", content = "Come and taste them!" },
        new EmailData { id = 2, email_type = 1, title = "Danke fürs Kochen!", sent_by = "Das Küchenteam", time_send = "2026/12/12 08:00:00", gift = """[{"type":13,"quantity":1}]""", is_read = 1 },
        new EmailData { id = 1, title = "はじめまして！よろしくお願いします。", sent_by = "シェフのミラ", time_send = "2026/12/09 08:00:00" },
        new EmailData { id = 5, title = "สวัสดี", sent_by = "เชฟ", time_send = "2026/12/08 08:00:00" },
    ];
}
