namespace Talmoria.Gallery;

/// <summary>The social hub as founders, members and newcomers see it.</summary>
internal static class SocialExamples
{
    private static readonly string[] Names = ["Mia", "Chef Otto", "Tomasz", "雪のゆき", "Donut Dan", "Priya", "Émile", "สมชาย", "Aydın", "שרה", "Linh", "Олег"];

    [Example("Prefabs/UISocial", "Found a team")]
    private static void Found(GameObject hub) => hub.SetActive(true);

    [Example("Prefabs/UISocial", "Join")]
    private static void Join(GameObject hub) => Turn(hub, SocialTab.Join);

    [Example("Prefabs/UISocial", "Chat")]
    private static void Chat(GameObject hub) => Say(hub,
    [
        (8, -1, "ใครมีหัวใจให้ฉันบ้าง ขอบคุณมากนะทุกคน"), (4, -1, "みなさん、はじめまして！よろしくお願いします。"), (2, -1, "What a long day in the kitchen: first the oven, then the guests, and at the end the whole street wanted pancakes at the same time."), (2, -1, "Three stars on the pizza levels!"), (1, -1, "Bravo! I burnt six donuts."), (3, -1, "s"),
    ]);

    [Example("Prefabs/UISocial", "Requests")]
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
                request_id = i + 1, user_id = user, fullname = Names[user - 1], avatar_id = 3 + user * 4, avatar_frame = 1 + user % 6, request_type = kind, msg = text, sticker_id = text == "s" ? 3 : 0, sticker_cate = text == "s" ? 1 : 0,
                object_type = 3, accepted_number = kind == 0 ? 1 : 0, time_request = GameSetting.ConvertTimeToString(now.AddMinutes(i - 40)), time_expired = GameSetting.ConvertTimeToString(now.AddHours(2)),
            });
        }
    }

    [Example("Prefabs/UISocial", "My team")]
    private static void Members(GameObject hub)
    {
        Belong();
        Turn(hub, SocialTab.MyTeam);
    }

    private static void Turn(GameObject hub, SocialTab tab)
    {
        hub.SetActive(true);
        hub.Get<UISocialHandle>()!.UpdateUI(tab);
    }

    private static void Belong()
    {
        DataLoginUtils.SyncUserId = 1;
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_ASKHEART, 1);
        APIServerManager.Ensure();
        SocialDataManager.Instance!.Take(
            new TeamData { id = 1, name = "Sugar Rush", avatar_id = 101020608, member = Names.Length, score = 4210, owner_id = 1, description = "We help each other every day.", require_star = 20, total_help_heart = 84, join_status = 0 },
            [.. Names.Select(static (name, place) => new MemberData { id = place + 1, name = name, avatar_id = 3 + place * 3, avatar_frame = 1 + place % 7, score = 640 - place * 47, star = 640 - place * 47, Level = 88 - place * 6, map = 1, heart_point = 30 - place * 2 })]);
    }
}
