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

    /// <summary>The server hears the player and tells what happens, at first or again after a break in which anything may have changed.</summary>
    public static event Action? onSocketOpenEvent;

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

    public static void RaiseSocketOpenEvent() => onSocketOpenEvent?.Invoke();

    public static void RaiseTeamDataEvent(TeamData? oldData, TeamData? newData) => onTeamDataEvent?.Invoke(oldData, newData);

    public static void RaiseGetChatCurrentMsgEvent(List<MessageData> datas) => onGetChatCurrentMsgEvent?.Invoke(datas);

    public static void RaiseNewMsgRecieveEvent(MessageData datas) => onNewMsgRecieveEvent?.Invoke(datas);

    public static void RaiseAcceptOrRejectEvent(bool accept) => onAcceptOrRejectEvent?.Invoke(accept);

    public static void RaiseTeamHasRemoveEvent(List<int> datas) => onTeamHasRemoveEvent?.Invoke(datas);

    public static void RaiseAcceptItemEvent(MessageData datas) => onAcceptItemResultEvent?.Invoke(datas);

    public static void RaiseGetTimeRequestEvent(DateTime boostExpriedTime, DateTime heartExpriedTime, DateTime serverTime) =>
        onGetRequestTimeEvent?.Invoke(boostExpriedTime, heartExpriedTime, serverTime);

    public static void RaiseOnTeamEditEvent() => onTeamEditEvent?.Invoke();

    public static void RaiseOnUserChangeProfileEvent() => onUserChangeProfile?.Invoke();

    [OnGameStart]
    private static void Reset()
    {
        onBeforeLoginEvent = onAfterLoginEvent = onBeforeChooseDataEvent = onAfterChooseDataEvent = onLogoutEvent = onSocketOpenEvent = onTeamEditEvent = onUserChangeProfile = null;
        onTeamDataEvent = null;
        onGetChatCurrentMsgEvent = null;
        onNewMsgRecieveEvent = onAcceptItemResultEvent = null;
        onAcceptOrRejectEvent = null;
        onTeamHasRemoveEvent = null;
        onGetRequestTimeEvent = null;
    }
}
