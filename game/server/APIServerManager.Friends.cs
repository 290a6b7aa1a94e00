using System.Text.Json.Nodes;

namespace Talmoria;

// The friends of the social network: the server is told who they are, and tells how far they have come.
public sealed partial class APIServerManager
{
    private const int MostFriends = 500;
    private const string FriendCount = "fb_friends_count";

    /// <summary>How many friends the network has named the last time.</summary>
    public static int GetFBFriendCount() => StoredSettings.GetInt(FriendCount);

    /// <summary>Looks up the player's friends; without an account in the social network there are none.</summary>
    public void CheckSendFriendDataToServer()
    {
        if (Services.SocialNetwork.Player == null) return;
        AppRequests.Finish();
        GetAllFBFriend("", [], ids =>
        {
            if (ids.Count == 0) return;
            var friends = Json.Write(ids);
            SendPostAPI("friend_add_facebook_friends", [("friend_fb_ids", friends)], reply =>
            {
                if (reply.IsSucessRequest()) SendAPIGetAllFriend(friends);
            });
        });
    }

    private void SendAPIGetAllFriend(string friends) => SendPostAPI("user_info_get_list_facebook", [("user_ids", friends)], static reply =>
    {
        if (!reply.IsSucessRequest()) return;
        GameSetting._lstInfoFriends = reply.ReadMap<string, InfoFriends>();
        SocialFriends.Instance?.RefreshData();
        ManageLevel.Instance?.ShowFriends();
        SocialDataManager.GetTeamDataList([.. GameSetting._lstInfoFriends.Values.Select(static friend => friend.team_id).Distinct()]);
    });

    // The network tells its friends page by page; a page that leads to no further one is the last.
    private static void GetAllFBFriend(string nextPage, List<string> ids, Action<List<string>> done) =>
        Services.SocialNetwork.Query(nextPage.Length == 0 ? "me/friends?" : $"me/friends?after={Uri.EscapeDataString(nextPage)}", answer =>
        {
            var page = APIResultBase.ParseObject(answer);
            var friends = page?["data"] as JsonArray ?? [];
            ids.AddRange(friends.Select(static friend => $"{friend?["id"]}").Where(id => id.Length > 0 && !ids.Contains(id)));
            StoredSettings.SetInt(FriendCount, ids.Count);
            var next = $"{page?["paging"]?["cursors"]?["after"]}";
            if (friends.Count == 0 || next.Length == 0 || next == nextPage || ids.Count >= MostFriends) done(ids);
            else GetAllFBFriend(next, ids, done);
        });
}
