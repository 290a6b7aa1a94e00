using System.Text.Json.Nodes;

namespace Talmoria.Gallery;

/// <summary>The social hub as founders, members and newcomers see it.</summary>
internal static class SocialExamples
{
    private static readonly string[] Names = ["Mia", "Chef Otto", "Tomasz", "雪のゆき", "Donut Dan", "Priya", "Émile", "สมชาย", "Aydın", "שרה", "Linh", "Олег"];

    // Needs the network of a game server.
    [Example(typeof(UIPopupLoginFB), "Signed in")]
    private static void SignedIn(GameObject popup)
    {
        popup.SetActive(true);
        popup.Get<UIPopupLoginFB>()!.LoginFB();
    }

    [Example(typeof(UISocialHandle), "Found a team")]
    private static void Found(GameObject hub) => hub.SetActive(true);

    [Example(typeof(UISocialHandle), "Compose a badge")]
    private static void Badge(GameObject hub)
    {
        hub.SetActive(true);
        hub.GetInChildren<CreateTeam>()!.ChangeAvata();
    }

    [Example(typeof(UISocialHandle), "Ready badges")]
    private static void ReadyBadges(GameObject hub)
    {
        hub.SetActive(true);
        hub.GetInChildren<CreateTeam>()!.PickAvata();
    }

    [Example(typeof(UISocialHandle), "Join")]
    private static void Join(GameObject hub)
    {
        AnswerWithTeams();
        Turn(hub, SocialTab.Join);
    }

    [Example(typeof(UISocialHandle), "Find a team")]
    private static void Find(GameObject hub)
    {
        AnswerWithTeams();
        hub.SetActive(true);
        FindTeamController.Open();
        var find = hub.GetInChildren<FindTeamController>()!;
        find.GameObject.GetInChildren<InputField>()!.Text = "Spoon";
        find.OnSearchClick();
    }

    [Example(typeof(UISocialHandle), "About a team")]
    private static void About(GameObject hub)
    {
        AnswerWithTeams();
        hub.SetActive(true);
        AboutTeam.Open(1);
    }

    [Example(typeof(UISocialHandle), "Rankings")]
    private static void Rankings(GameObject hub)
    {
        AnswerWithTeams();
        Turn(hub, SocialTab.Ratings);
    }

    [Example(typeof(UISocialHandle), "Chat")]
    private static void Chat(GameObject hub) => Say(hub,
    [
        (8, -1, "ใครมีหัวใจให้ฉันบ้าง ขอบคุณมากนะทุกคน"), (4, -1, "みなさん、はじめまして！よろしくお願いします。"), (2, -1, "What a long day in the kitchen: first the oven, then the guests, and at the end the whole street wanted pancakes at the same time."), (2, -1, "Three stars on the pizza levels!"), (1, -1, "Bravo! I burnt six donuts."), (3, -1, "s"),
    ]);

    [Example(typeof(UISocialHandle), "News below")]
    private static void FurtherUp(GameObject hub)
    {
        Chat(hub);
        hub.GetInChildren<ChatController>()!.GameObject.GetAll<ScrollView>().ElementAt(1).ScrollToTop();
        EventManager.RaiseNewMsgRecieveEvent(new MessageData { request_id = 99, user_id = 2, fullname = Names[1], request_type = -1, msg = "Who is there?" });
    }

    [Example(typeof(UISocialHandle), "Requests")]
    private static void Requests(GameObject hub) => Say(hub, [(4, 6, "雪のゆき joined the team."), (5, 0, ""), (6, 1, ""), (1, 0, ""), (7, 5, "")]);

    private static void Say(GameObject hub, params ReadOnlySpan<(int User, int Kind, string Text)> said)
    {
        Belong();
        hub.SetActive(true);
        var now = TimeUtils.StableServerTime;
        for (var i = 0; i < said.Length; i++)
        {
            var (user, kind, text) = said[i];
            EventManager.RaiseNewMsgRecieveEvent(new MessageData
            {
                request_id = i + 1,
                user_id = user,
                fullname = Names[user - 1],
                avatar_id = 3 + user * 4,
                avatar_frame = 1 + user % 6,
                request_type = kind,
                msg = text,
                sticker_id = text == "s" ? 3 : 0,
                sticker_cate = text == "s" ? 1 : 0,
                object_type = 3,
                accepted_number = kind == 0 ? 1 : 0,
                time_request = GameSetting.ConvertTimeToString(now.AddMinutes(i - 40)),
                time_expired = GameSetting.ConvertTimeToString(now.AddHours(2)),
            });
        }
    }

    [Example(typeof(UISocialHandle), "My team")]
    private static void Members(GameObject hub)
    {
        Belong();
        Turn(hub, SocialTab.MyTeam);
    }

    [Example(typeof(UISocialHandle), "Edit the team")]
    private static void Edit(GameObject hub)
    {
        Members(hub);
        hub.GetInChildren<MyTeam>()!.EditTeam();
    }

    [Example(typeof(UISocialHandle), "Leave the team")]
    private static void Leave(GameObject hub)
    {
        Members(hub);
        hub.GetInChildren<MyTeam>()!.ShowWarningLeave();
    }

    [Example(typeof(UISocialHandle), "Remove a member")]
    private static void Remove(GameObject hub)
    {
        Members(hub);
        hub.GetInChildren<MyTeam>()!.GameObject.GetAll<ItemMember>().ElementAt(1).ClickTeam();
    }

    [Example(typeof(UISocialHandle), "Removed from the team")]
    private static void Removed(GameObject hub)
    {
        StoredSettings.SetText("LostTeam", "Sugar Rush");
        hub.SetActive(true);
    }

    [Example(typeof(UISocialHandle), "Too few gems")]
    private static void Poor(GameObject hub)
    {
        hub.SetActive(true);
        hub.GetInChildren<CreateTeam>()!.inputTeamName.Text = "Spoons";
        hub.GetInChildren<CreateTeam>()!.OnCreateTeam();
    }

    [Example(typeof(UISocialHandle), "Stickers")]
    private static void Stickers(GameObject hub)
    {
        Say(hub);
        hub.GetInChildren<StickerController>()!.Open();
    }

    [Example(typeof(UISocialHandle), "Ask for a booster")]
    private static void Booster(GameObject hub)
    {
        Say(hub);
        AskBoostController.Open();
    }

    [Example(typeof(UISocialHandle), "Inbox")]
    private static void Inbox(GameObject hub)
    {
        GameSetting.datas = [.. Names.Skip(1).Take(5).Select(static (name, place) => new EmailData { id = place, email_type = 1, sent_by = "Social", content = $"Here's a heart for you!   from {name}", gift = """[{"type":13,"quantity":1}]""" })];
        Say(hub);
        ChatController.instance!.ChangeTabMail();
    }

    private static void Turn(GameObject hub, SocialTab tab)
    {
        hub.SetActive(true);
        hub.Get<UISocialHandle>()!.UpdateUI(tab);
    }

    // No server is there, so its answers stand here.
    private static void AnswerWithTeams()
    {
        string[] names = ["Soup Stars", "Happy Spoons", "Los Churros", "ครัวไทย", "Nonna & Co", "お寿司の会", "Burnt Toast", "Sea Kitchen"];
        var teams = names.Select(static (name, place) => new TeamData { id = place + 1, name = name, avatar_id = 101010201 + place * 102030304, member = 30 - place * 3, score = 5230 - place * 410, owner_id = 2, description = "New cooks are welcome!", require_star = 10 }).ToArray();
        StoredSettings.SetText("SERVER_API_BASE_URL", "http://127.0.0.1:1");
        APIServerManager.Ensure();
        Services.Web = new RecordedWeb
        {
            Answer = request => WebReply.Of(new JsonObject
            {
                ["status"] = "0",
                ["data"] = request.Address.EndsWith("team_get_info", StringComparison.Ordinal) ? new JsonObject { ["team_info"] = Json.Write(teams[0]), ["mem"] = Json.Write(Members()) } : JsonNode.Parse(Json.Write(teams)),
            }.ToJsonString()),
        };
    }

    private static List<MemberData> Members() =>
        [.. Names.Select(static (name, place) => new MemberData { id = place + 1, name = name, avatar_id = 3 + place * 3, avatar_frame = 1 + place % 7, score = 640 - place * 47, Level = 88 - place * 6, map = 1, heart_point = 30 - place * 2 })];

    private static void Belong()
    {
        DataLoginUtils.SyncUserId = 1;
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_ASKHEART, 1);
        APIServerManager.Ensure();
        SocialDataManager.Instance!.Take(
            new TeamData { id = 1, name = "Sugar Rush", avatar_id = 101020608, member = Names.Length, score = 4210, owner_id = 1, description = "We help each other every day.", require_star = 20, total_help_heart = 84, join_status = 0 },
            Members());
    }
}
