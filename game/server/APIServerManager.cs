using System.Globalization;

namespace Talmoria;

/// <summary>Talks with the game server: who the player is, what the cloud save holds, and everything that players share.</summary>
public sealed partial class APIServerManager : Component
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);
    private static readonly float[] RetryAfter = [5, 7, 10, 14];

    private static Instance<APIServerManager> instance;

    private int openQuestions;

    /// <summary>Counts how often somebody else has begun to play.</summary>
    private int players;

    /// <summary>The one of this game; null before the title is shown.</summary>
    public static APIServerManager? Instance => instance.Value;

    /// <summary>Makes the one of this game, unless it is there.</summary>
    public static void Ensure()
    {
        if (Instance != null) return;
        var server = Scenes.Kept.Add("GameServer");
        server.Add<APIServerManager>();
        server.Add<GameSocketManager>();
        server.Add<SocialDataManager>();
        server.Add<VersionFile>();
    }

    /// <summary>Asks the server. The device comes first, then who the player is, unless left out, then the fields of the question. Without a session it is somebody else who asks.</summary>
    public void SendPostAPI(
        string protocol, IEnumerable<(string Name, object Value)> fields, Action<APIResultBase>? onSuccess, Action<long>? onFailed = null,
        bool withPlayer = true, string? session = null)
    {
        if (GameSetting.SERVER_API_BASE_URL.Length == 0)
        {
            GameLoop.Post(() => onFailed?.Invoke(0));
            return;
        }
        var form = new List<KeyValuePair<string, string>> { new("device_id", DataLoginUtils.GetDeviceID()) };
        if (withPlayer)
        {
            form.Add(new("user_id", $"{DataLoginUtils.SyncUserId}"));
            form.Add(new("username", DataLoginUtils.SyncUserName));
            form.Add(new("login_type", $"{DataLoginUtils.SyncLoginType}"));
        }
        form.AddRange(fields.Select(static field => KeyValuePair.Create(field.Name, Convert.ToString(field.Value, CultureInfo.InvariantCulture) ?? "")));
        var request = new WebRequest(GameSetting.SERVER_API_BASE_URL + protocol)
        {
            Method = WebMethod.Post,
            Fields = form,
            Headers = [new("Accept", "application/json"), new("X-Session", session ?? DataLoginUtils.Session)],
            Timeout = Patience,
        };
        openQuestions++;
        var asker = players;
        Services.Web.Send(request, reply =>
        {
            openQuestions--;
            // What comes too late for one player isn't the next one's.
            if (asker == players && reply is { IsSuccess: true, Status: 200, Content.Length: > 0 }) onSuccess?.Invoke(APIResultBase.Parse(reply.Text));
            else onFailed?.Invoke(reply.Status);
        });
    }

    /// <summary>Asks something that needs no fields.</summary>
    public void SendPostAPI(string protocol, Action<APIResultBase>? onSuccess, Action<long>? onFailed = null) => SendPostAPI(protocol, [], onSuccess, onFailed);

    protected override void OnWake()
    {
        instance.Set(this);
        DataSyncUtils.BringCountsOn();
        // Nobody knows any more what the last game didn't bring to the server.
        if (DataSyncUtils.HasUnsent()) DataLoginUtils.SyncAllDatas = 1;
    }

    protected override void OnDestroy() => instance.Clear(this);
}
