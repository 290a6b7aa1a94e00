/*
 * Shows a window with four tabs: a ranking of friends and three heart pages for sending, accepting
 * and asking. On opening, it shows what GameSetting already holds, then asks the social network
 * for newer requests if the player is signed in, and refreshes the count and the visible page when
 * the answer comes. The heart pages report each refresh through Refreshed, which keeps the count
 * on the accept tab in step with the lists.
 */
namespace Talmoria;

/// <summary>The friends in a window of their own: how far they have come, and the hearts that they send each other.</summary>
public sealed class MyFriends : PopupBase
{
    private const float TabWidth = 250;
    private const float LeftX = -386;

    // Shows how far one can come.
    private static readonly InfoFriends TopChef = new() { id = -1, name = "Top Chef", map = 3, level = "90" };

    private static Instance<MyFriends> instance;

    private readonly List<HeartPage> pages = [];
    private List<InfoFriends> friends = [];
    private RecyclingList lstItemFriends = null!;
    private Label txtNumInbox = null!;

    public static MyFriends? Instance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.MyFriends;

    /// <summary>Ranks the friends and the player by their levels.</summary>
    public void InitFriends()
    {
        // TopChef stays outside the sorting and takes index 0, so the best real player gets rank
        // 1. World is compared before level: world 2, level 5 stands above world 1, level 90. The
        // sorting is stable and the player is appended last, so friends with equal progress come
        // first.
        friends = [TopChef, .. GameSetting._lstInfoFriends.Values.Append(SocialFriends.Own).OrderByDescending(FriendsItem.ProgressOf)];
        lstItemFriends.SetCount(friends.Count);
        lstItemFriends.RefreshRows();
    }

    /// <summary>Shows how many hearts and requests wait.</summary>
    public void SetNotiInbox(int send, int ask)
    {
        // The parent is the badge behind the number, so both vanish at zero; 2 hearts and 3
        // requests show 5.
        txtNumInbox.GameObject.Parent!.SetActive(send + ask > 0);
        txtNumInbox.Text = $"{send + ask}";
    }

    public void OnClose() => Hide();

    protected override void OnWake() => lstItemFriends.Begin(0, index =>
    {
        var row = lstItemFriends.Take(FriendsItem.Path);
        // The index serves as the rank too, so the order of the list is all that decides the
        // medal.
        row?.Get<FriendsItem>()!.SetData(index, friends[index]);
        return row;
    });

    protected override void OnEnable()
    {
        instance.Set(this);
        InitFriends();
        ShowWaiting();
        // The result is ignored because a failed load leaves the earlier lists in place, and
        // showing those again does no harm.
        if (Services.SocialNetwork.Player != null) AppRequests.Load(_ => ShowLoaded());
    }

    protected override void OnDisable() => instance.Clear(this);

    private void ShowWaiting() => SetNotiInbox(GameSetting.LstInfoSend.Count, GameSetting.LstInfoAsk.Count);

    private void ShowLoaded()
    {
        // The answer may come after the window is gone.
        if (!Alive(this)) return;
        ShowWaiting();
        // Finds nothing while the ranking is open. Hidden heart pages need no refresh here, as
        // each reads its list again in its own OnEnable.
        pages.Find(static page => page.GameObject.ActiveInHierarchy)?.RefreshData();
    }

    [Template("Prefabs/MyFriends")]
    private static GameObject Build() => Popup.Window<MyFriends>("MyFriends", HeartPage.Width, HeartPage.Height, static (window, popup) =>
    {
        Pictures.Load("feature");
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -30);
        var tabs = window.Tabs(-2 * TabWidth - 40);
        tabs.Add("UISocial/TabFriends", TabWidth, popup.BuildRanking(panel));
        tabs.Add("SocialFriends/Send", TabWidth, popup.BuildPage(panel, SendHeartController.Create));
        var inbox = tabs.Add("SocialFriends/Accept", TabWidth, popup.BuildPage(panel, AcceptHeartController.Create));
        tabs.Add("Social/ASK_HEART", TabWidth, popup.BuildPage(panel, AskHeartController.Create));
        popup.txtNumInbox = inbox.GameObject.Picture("ui/button/notice_count", TabWidth / 2 - 20, 26, 40).GameObject.Text("", 0, 1, 34, 30, 20, "Red");
        window.Close(popup.OnClose);
    });

    private GameObject BuildRanking(GameObject panel)
    {
        var page = panel.Area("Ranking", 0, 0, 1, 1);
        page.Rays(LeftX, 60, 280, 0.6f);
        page.Picture("feature/title/friends", LeftX, 60, 370);
        page.Term("SocialFriends/Text", LeftX, -100, 340, 76, 25);
        lstItemFriends = page.Fill("ui/panel/board", 178, -22, 780, 486).GameObject.List(0, 0, 700, 412, FriendRow.Height);
        lstItemFriends.Padding = 4;
        return page;
    }

    private GameObject BuildPage(GameObject panel, Func<GameObject, HeartPage> create)
    {
        var page = create(panel.Area("Hearts", 0, 0, 1, 1));
        // Taking or answering a heart shortens a list and refreshes the page, and this carries the
        // new total to the badge.
        page.Refreshed = ShowWaiting;
        pages.Add(page);
        return page.GameObject;
    }
}
