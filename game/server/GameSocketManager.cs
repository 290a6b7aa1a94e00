using System.Text.Json.Nodes;

namespace Talmoria;

/// <summary>The player's lasting connection to the team: its chat, requests and news.</summary>
public sealed class GameSocketManager : Component
{
    private static Instance<GameSocketManager> instance;

    private EventSocket? socialSocket;

    public static GameSocketManager? Instance => instance.Value;

    /// <summary>Whether the server hears this player.</summary>
    public bool IsOpen => socialSocket is { IsOpen: true };

    /// <summary>Asks for the team's messages. What the server writes itself comes in the player's language, which may have changed since the login.</summary>
    public void EmitTeamGetCurrentMsg() => EmitSocket("team_get_current_message", new JsonObject { ["language"] = Localization.CurrentLanguage });

    public void EmitGetUserRequestTime() => EmitSocket("team_user_request_time", []);

    public void SendChatMsg(string msg) =>
        EmitSocket("team_chat_send_message", new JsonObject { ["request_type"] = -1, ["fullname"] = DataLoginUtils.SyncFullName, ["msg"] = msg });

    public void SendStickerMsg(int idsticker, int cateId) =>
        EmitSocket(
            "team_chat_send_message",
            new JsonObject { ["request_type"] = -1, ["fullname"] = DataLoginUtils.SyncFullName, ["sticker_id"] = idsticker, ["sticker_cate"] = cateId, ["msg"] = $"{idsticker}" });

    public void SendRequestHearts() => EmitSocket("team_send_request_heart", []);

    public void SendRequestBoost(int boostId) => EmitSocket("team_send_request_boost", new JsonObject { ["boost_id"] = boostId });

    public void AcceptRequestBoost(int requestId) => EmitSocket("team_accept_request_boost", new JsonObject { ["request_id"] = requestId });

    public void AcceptRequestHeart(int requestId) => EmitSocket("team_accept_request_heart", new JsonObject { ["request_id"] = requestId });

    protected override void OnWake()
    {
        instance.Set(this);
        EventManager.onAfterLoginEvent += Connect;
        EventManager.onAfterChooseDataEvent += Connect;
        EventManager.onBeforeLoginEvent += Disconnect;
        EventManager.onLogoutEvent += Disconnect;
        EventManager.onBeforeChooseDataEvent += Disconnect;
    }

    protected override void OnDestroy()
    {
        EventManager.onAfterLoginEvent -= Connect;
        EventManager.onAfterChooseDataEvent -= Connect;
        EventManager.onBeforeLoginEvent -= Disconnect;
        EventManager.onLogoutEvent -= Disconnect;
        EventManager.onBeforeChooseDataEvent -= Disconnect;
        Disconnect();
        instance.Clear(this);
    }

    private void Connect()
    {
        Disconnect();
        if (GameSetting.SERVER_API_BASE_URL.Length > 0) socialSocket = new EventSocket(Address(), () => EmitSocket("user_connect_socket", []), Receive);
    }

    private void Disconnect()
    {
        socialSocket?.Dispose();
        socialSocket = null;
    }

    private static Uri Address() => new UriBuilder(GameSetting.SERVER_API_BASE_URL)
    {
        Scheme = GameSetting.SERVER_API_BASE_URL.StartsWith("https", StringComparison.Ordinal) ? "wss" : "ws",
        Path = "/socket.io/",
        Query = $"EIO=4&transport=websocket&session={DataLoginUtils.Session}",
    }.Uri;

    // The server knows the player and the team by the session.
    private void EmitSocket(string name, JsonObject message) => socialSocket?.Emit(name, message.ToJsonString());

    private void Receive(string name, JsonNode? message)
    {
        var reply = APIResultBase.Of(message);
        // Here only the number 0 is a success.
        var isDone = message is JsonObject && message["status"]?.ToJsonString() == "0";
        switch (name)
        {
            case "user_connect_socket_result" when isDone:
                EventManager.RaiseSocketOpenEvent();
                break;
            case "team_chat_send_message_result" when isDone:
            case "team_has_request_change_result":
                if (reply.Read<MessageData>() is { } news) EventManager.RaiseNewMsgRecieveEvent(news);
                break;
            case "team_accept_request_heart_result" or "team_accept_request_boost_result":
                if (reply.Read<MessageData>() is not { } help) break;
                if (!isDone) help.msg_error = 1;
                EventManager.RaiseAcceptItemEvent(help);
                break;
            case "team_send_request_heart_result" or "team_send_request_boost_result":
                EmitGetUserRequestTime();
                break;
            case "team_get_current_message_result" when isDone:
                if (reply.Read<List<MessageData>>() is { } messages) EventManager.RaiseGetChatCurrentMsgEvent(messages);
                break;
            case "team_accept_request_join_result":
                EventManager.RaiseAcceptOrRejectEvent(true);
                break;
            case "team_reject_request_join_result":
                EventManager.RaiseAcceptOrRejectEvent(false);
                break;
            case "team_has_request_remove_result":
                if (reply.Read<List<int>>() is { } gone) EventManager.RaiseTeamHasRemoveEvent(gone);
                break;
            case "team_user_request_time_result":
                var times = APIResultBase.Of(reply.data);
                var now = Time(times, "time_server", Clock.UtcNow);
                EventManager.RaiseGetTimeRequestEvent(Time(times, "boost", now), Time(times, "heart", now), now);
                break;
            case "team_edit_result":
                EventManager.RaiseOnTeamEditEvent();
                break;
        }
    }

    private static DateTime Time(APIResultBase reply, string key, DateTime missing) => GameSetting.TryParseExactFormat(reply.Text(key), out var time) ? time : missing;
}
