namespace Talmoria;

/// <summary>Tells everybody what happens to the player's account and team.</summary>
public static class EventManager
{
    /// <summary>The player has signed in to the social network, and the server is about to learn it.</summary>
    public static event Action? onBeforeLoginEvent;

    /// <summary>The server knows the player.</summary>
    public static event Action? onAfterLoginEvent;

    /// <summary>One of two saves is about to be chosen.</summary>
    public static event Action? onBeforeChooseDataEvent;

    public static event Action? onAfterChooseDataEvent;

    /// <summary>The player has left the account, and the save begins anew.</summary>
    public static event Action? onLogoutEvent;

    /// <summary>The player's team was loaded: the one before and the one now.</summary>
    public static event Action<TeamData?, TeamData?>? onTeamDataEvent;

    /// <summary>The last messages of the team.</summary>
    public static event Action<List<MessageData>>? onGetChatCurrentMsgEvent;

    /// <summary>A message is new or has changed.</summary>
    public static event Action<MessageData>? onNewMsgRecieveEvent;

    /// <summary>The owner of a team has accepted or rejected the player.</summary>
    public static event Action<bool>? onAcceptOrRejectEvent;

    /// <summary>Requests are gone from the chat.</summary>
    public static event Action<List<int>>? onTeamHasRemoveEvent;

    /// <summary>What became of the player's help.</summary>
    public static event Action<MessageData>? onAcceptItemResultEvent;

    /// <summary>From when on the player may ask for a booster and for hearts again, and the server's time.</summary>
    public static event Action<DateTime, DateTime, DateTime>? onGetRequestTimeEvent;

    public static event Action? onTeamEditEvent;

    public static event Action? onUserChangeProfile;

    public static void RaiseBeforeLoginEvent() => onBeforeLoginEvent?.Invoke();

    public static void RaiseAfterLoginEvent() => onAfterLoginEvent?.Invoke();

    public static void RaiseBeforeChooseDataEvent() => onBeforeChooseDataEvent?.Invoke();

    public static void RaiseAfterChooseDataEvent() => onAfterChooseDataEvent?.Invoke();

    public static void RaiseLogoutEvent() => onLogoutEvent?.Invoke();

    public static void RaiseTeamDataEvent(TeamData? oldData, TeamData? newData) => onTeamDataEvent?.Invoke(oldData, newData);

    /// <summary>Hands the team's messages on as soon as the profiles of their senders are there.</summary>
    public static void RaiseGetChatCurrentMsgEvent(List<MessageData> datas)
    {
        if (onGetChatCurrentMsgEvent == null) return;
        var senders = string.Join(',', datas.Select(static message => message.user_id).Distinct());
        APIServerManager.Instance?.SendPostAPI("user_data_get_list_id", [("user_ids", $"[{senders}]")], reply =>
        {
            if (!reply.IsSucessRequest()) return;
            GameSetting.DicProfile = reply.ReadMap<int, ChangeProfileParam>();
            foreach (var message in datas)
            {
                if (!GameSetting.DicProfile.TryGetValue(message.user_id, out var sender)) continue;
                (message.avatar_id, message.avatar_frame, message.fullname, message.avatar_url) = (sender.avatar_id, sender.avatar_frame, sender.fullname, sender.avatar_url);
            }
            onGetChatCurrentMsgEvent?.Invoke(datas);
        });
    }

    public static void RaiseNewMsgRecieveEvent(MessageData datas) => onNewMsgRecieveEvent?.Invoke(datas);

    public static void RaiseAcceptOrRejectEvent(bool accept) => onAcceptOrRejectEvent?.Invoke(accept);

    public static void RaiseTeamHasRemoveEvent(List<int> datas) => onTeamHasRemoveEvent?.Invoke(datas);

    public static void RaiseAcceptItemEvent(MessageData datas) => onAcceptItemResultEvent?.Invoke(datas);

    public static void RaiseGetTimeRequestEvent(DateTime boostExpriedTime, DateTime heartExpriedTime, DateTime serverTime) => onGetRequestTimeEvent?.Invoke(boostExpriedTime, heartExpriedTime, serverTime);

    public static void RaiseOnTeamEditEvent() => onTeamEditEvent?.Invoke();

    public static void RaiseOnUserChangeProfileEvent() => onUserChangeProfile?.Invoke();

    [OnGameStart]
    private static void Reset()
    {
        onBeforeLoginEvent = onAfterLoginEvent = onBeforeChooseDataEvent = onAfterChooseDataEvent = onLogoutEvent = onTeamEditEvent = onUserChangeProfile = null;
        onTeamDataEvent = null;
        onGetChatCurrentMsgEvent = null;
        onNewMsgRecieveEvent = onAcceptItemResultEvent = null;
        onAcceptOrRejectEvent = null;
        onTeamHasRemoveEvent = null;
        onGetRequestTimeEvent = null;
    }
}
