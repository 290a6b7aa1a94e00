using System.Globalization;
using System.Text.Json.Nodes;

namespace Talmoria;

/// <summary>Hearts that friends ask each other for and send each other over the social network. Each request lies there until it is answered.</summary>
public static class AppRequests
{
    private const string Ask = "ask_lives";
    private const string Gift = "send_lives";
    private const string AskedKey = "timeask_";
    private const string Stored = "FriendHearts";

    /// <summary>Looks up what friends have asked for and sent; tells whether there was an answer.</summary>
    public static void Load(Action<bool> done) => Services.SocialNetwork.Query("me/apprequests?limit=20", answer =>
    {
        var reply = APIResultBase.ParseObject(answer);
        if (reply != null) (GameSetting.LstInfoAsk, GameSetting.LstInfoSend) = (Read(reply, Ask), Read(reply, Gift));
        done(reply != null);
    });

    /// <summary>Whether a friend was asked today already; once a day is enough.</summary>
    public static bool WasAsked(string friend) => StoredSettings.GetText(AskedKey + friend) == Today;

    /// <summary>Asks friends for hearts and tells who was reached.</summary>
    public static void AskFriends(IReadOnlyCollection<string> friends, Action<IReadOnlyList<string>> done) => Services.SocialNetwork.Ask(friends, Write(Ask), reached =>
    {
        foreach (var friend in reached) StoredSettings.SetText(AskedKey + friend, Today);
        done(reached);
    });

    /// <summary>Invites the friends who don't play yet. Whoever isn't signed in does that first.</summary>
    public static void Invite()
    {
        var network = Services.SocialNetwork;
        if (network.Player != null) Send();
        else network.SignIn((_, player) =>
        {
            if (player != null) Send();
        });

        void Send() => network.Query("me/invitable_friends", answer =>
        {
            string[] friends = [.. (APIResultBase.ParseObject(answer)?["data"] as JsonArray ?? []).Select(static friend => $"{friend?["id"]}").Where(static id => id.Length > 0)];
            if (friends.Length > 0) network.Ask(friends, "", static _ => { });
        });
    }

    /// <summary>Answers requests with a heart each and tells whether anybody was reached. The requests of those who weren't stay.</summary>
    public static void Answer(IReadOnlyCollection<RequetsInfo> asks, Action<bool> done) => Services.SocialNetwork.Ask([.. asks.Select(static ask => ask.id).Distinct()], Write(Gift), reached =>
    {
        foreach (var ask in asks.Where(ask => reached.Contains(ask.id)))
        {
            Services.SocialNetwork.Delete(ask.requetID, static _ => { });
            GameSetting.LstInfoAsk.Remove(ask.requetID);
        }
        done(reached.Count > 0);
    });

    /// <summary>
    /// Takes a heart that a friend has sent, and tells whether it has come. It is given once the network has deleted it; when the answer to that got lost, the next try finds
    /// nothing to delete and gives it all the same. So does the next try for a heart that has found no room any more.
    /// </summary>
    public static void Take(string gift, Action<bool>? done = null)
    {
        var open = Open;
        var isSecondTry = open.Contains(gift);
        if (!isSecondTry) Open = [.. open, gift];
        StoredSettings.Save();
        if (StoredSettings.Trouble == StorageTrouble.NothingStored)
        {
            done?.Invoke(false);
            return;
        }
        HeartRoom.Keep();
        Services.SocialNetwork.Delete(gift, isDeleted =>
        {
            if (!HeartRoom.Take() || isDeleted == null)
            {
                done?.Invoke(false);
                return;
            }
            var isOpen = Open.Contains(gift);
            Open = [.. Open.Where(other => other != gift)];
            GameSetting.LstInfoSend.Remove(gift);
            var hasCome = isOpen && (isDeleted.Value || isSecondTry);
            if (hasCome) GameConstan.AddHeart(1, false);
            done?.Invoke(hasCome);
        });
    }

    /// <summary>Takes the hearts that were on their way when the connection or the game ended.</summary>
    public static void Finish()
    {
        foreach (var gift in Open.Take(HeartRoom.Free)) Take(gift);
    }

    private static string Today => TimeUtils.StableLocalTime.ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);

    private static string[] Open
    {
        get => StoredSettings.GetText(Stored).Split(',', StringSplitOptions.RemoveEmptyEntries);
        set => StoredSettings.SetText(Stored, string.Join(',', value));
    }

    private static string Write(string type) => new JsonObject { ["type"] = type, ["userId"] = DataLoginUtils.SyncUserName }.ToJsonString();

    // What isn't about hearts, such as an invitation, ends the list.
    private static Dictionary<string, RequetsInfo> Read(JsonObject reply, string type)
    {
        var found = new Dictionary<string, RequetsInfo>();
        foreach (var request in reply["data"] as JsonArray ?? [])
        {
            if (APIResultBase.ParseObject($"{request?["data"]}")?["type"] is not { } kind || request?["from"] is not { } from) break;
            if ($"{kind}" == type) found.TryAdd($"{request["id"]}", new RequetsInfo($"{request["id"]}", $"{from["id"]}", $"{from["name"]}"));
        }
        return found;
    }
}
