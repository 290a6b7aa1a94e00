/*
 * Fills a HeartPage with the friends who weren't asked today, where rows are ticked and the large
 * button asks all ticked friends at once.
 */
namespace Talmoria;

/// <summary>Asks friends for hearts, each of them once a day.</summary>
public static class AskHeartController
{
    public static void Open() => HeartPage.Open("AskHeart/Title", Tone.Pink, Create);

    internal static HeartPage Create(GameObject panel) => HeartPage.Create(panel, "AskHeart", "feature/popup/hearts", "ui/heart", Tone.Pink, static page =>
    {
        page.List = static () => GameSetting._lstInfoFriends.Values.Where(static friend => !AppRequests.WasAsked(friend.username))
            .Select(static friend => new HeartEntry(friend.username, friend.username, friend.name));
        page.WhyNobody = static () => GameSetting._lstInfoFriends.Count > 0 ? "AskHeart/Asked" : "AskHeart/ListNull";
        page.Chosen = GameSetting.LstIDFriends;
        // AskFriends notes today's date for those reached before it reports back, so the refresh
        // in TellSent drops them from the list and from the choice.
        page.Act = () => AppRequests.AskFriends([.. GameSetting.LstIDFriends], reached => page.TellSent(reached.Count > 0));
    });
}
