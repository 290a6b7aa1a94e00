using Talmoria.Engine;

namespace Talmoria.Speed;

/// <summary>The chat of a full team with a hundred messages, a sticker or a request among them now and then.</summary>
internal sealed class ChatSpeed() : ListSpeed("chat")
{
    private const int Cooks = 30;
    private const int Messages = 100;
    private const int Plain = -1;
    private const string Text = "What a long day in the kitchen: first the oven, then the customers, and at the end the whole street wanted pancakes.";

    protected override ScrollView OpenList()
    {
        DataLoginUtils.SyncUserId = 1;
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_ASKHEART, 1);
        APIServerManager.Ensure();
        SocialDataManager.Instance!.Take(
            new TeamData { id = 1, name = "Sugar Rush", member = Cooks, owner_id = 1, join_status = Membership.Member },
            [.. Enumerable.Range(1, Cooks).Select(static cook => new MemberData { id = cook, name = $"Cook {cook}", avatar_id = cook })]);
        UIController.Instance!.InitPopupUISocial();
        EventManager.RaiseGetChatCurrentMsgEvent([.. Enumerable.Range(1, Messages).Select(MessageOf)]);
        return GameLoop.Find<MessageItemBase>()!.GameObject.GetInParents<ScrollView>()!;
    }

    private static MessageData MessageOf(int number)
    {
        var cook = 1 + number * 7 % Cooks;
        var (sticker, kind) = (number % 9 == 0, number % 11 == 0 ? MessageData.AskHearts : Plain);
        return new MessageData
        {
            request_id = number,
            user_id = cook,
            fullname = $"Cook {cook}",
            avatar_id = cook,
            avatar_frame = 1 + cook % 16,
            request_type = kind,
            msg = Text[..(10 + number * 13 % (Text.Length - 10))],
            sticker_id = sticker ? 3 : 0,
            sticker_cate = sticker ? 1 : 0,
            time_request = GameSetting.ConvertTimeToString(TimeUtils.StableServerTime.AddMinutes(number - Messages)),
            time_expired = GameSetting.ConvertTimeToString(TimeUtils.StableServerTime.AddHours(2)),
        };
    }
}
