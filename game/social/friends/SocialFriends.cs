namespace Talmoria;

/// <summary>The friends of the social network who play too, the best one first, and the hearts that they send each other.</summary>
public sealed class SocialFriends : Component
{
    public const string Path = "Prefabs/SocialFriends";

    private const float LookAgain = 20;
    private const float LeftX = -386;

    private static Instance<SocialFriends> instance;

    private List<InfoFriends> friends = [];
    private GameObject objLogin = null!;
    private GameObject _groupButton = null!;
    private RecyclingList rows = null!;
    private CountMark asks = null!;
    private CountMark gifts = null!;

    public static SocialFriends? Instance => instance.Value;

    /// <summary>Shows the friends as they are known now, or the way to them.</summary>
    public void RefreshData()
    {
        var isSignedIn = Services.SocialNetwork.Player != null;
        objLogin.SetActive(!isSignedIn);
        _groupButton.SetActive(isSignedIn);
        if (!isSignedIn) return;
        friends = [.. GameSetting._lstInfoFriends.Values.Append(Own).OrderByDescending(static friend => friend.star)];
        rows.SetCount(friends.Count);
        rows.RefreshRows();
    }

    public void ConnectFB()
    {
        AudioManage.instance.PlayButtonClick();
        ConnectDB.LoadRewardLoginFB();
        UIController.Instance?.InitPopupFaceBook();
    }

    protected override void OnWake() => rows.Begin(0, index =>
    {
        var row = rows.Take(SocialItemFriends.Path);
        row?.Get<SocialItemFriends>()!.SetData(index + 1, friends[index]);
        return row;
    });

    protected override void OnEnable()
    {
        instance.Set(this);
        EventManager.onAfterLoginEvent += Load;
        NotificationCenter2.DefaultInstance.AddObserver(this, NotificationCenterEvent.TEAM_DATA_LOAD, RefreshData);
        Load();
        Repeat(LoadRequests, LookAgain, LookAgain);
    }

    protected override void OnDisable()
    {
        EventManager.onAfterLoginEvent -= Load;
        NotificationCenter2.DefaultInstance.RemoveObserver(this, NotificationCenterEvent.TEAM_DATA_LOAD);
        Cancel(LoadRequests);
        instance.Clear(this);
    }

    /// <summary>The player among the friends.</summary>
    internal static InfoFriends Own => new()
    {
        id = DataLoginUtils.SyncUserId,
        name = DataLoginUtils.SyncFullName is { Length: > 0 } name ? name : $"Chef{DataLoginUtils.SyncUserId}",
        star = DataManager.GetInstance().m_DataCurrency.TotalStars,
        map = GameSetting.IDWorldMap,
        level = $"{GameData.OnGetLevel(0)}",
        team_id = DataLoginUtils.SyncTeamId,
    };

    private void Load()
    {
        RefreshData();
        ShowCounts();
        if (Services.SocialNetwork.Player == null) return;
        APIServerManager.Instance?.CheckSendFriendDataToServer();
        LoadRequests();
    }

    private void LoadRequests()
    {
        if (Services.SocialNetwork.Player != null) AppRequests.Load(_ => ShowCounts());
    }

    private void ShowCounts()
    {
        if (!Alive(this)) return;
        asks.Show(GameSetting.LstInfoAsk.Count);
        gifts.Show(GameSetting.LstInfoSend.Count);
    }

    // What has come in the meantime counts too.
    private static void OpenLoaded(Action open)
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (UIController.RequireInternet()) AppRequests.Load(isLoaded =>
        {
            if (Instance == null) return;
            if (isLoaded) open();
            else TipText.CreateSocialError(null, TipDirection.Up, "Social/UNEXPECTED_ERROR_MSG");
        });
    }

    private static void AskFriends()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (UIController.RequireInternet()) AskHeartController.Open();
    }

    [Template(Path)]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        var page = new GameObject("SocialFriends");
        return page.Add<SocialFriends>(tab =>
        {
            tab.BuildLogin(page);
            tab.BuildFriends(page);
        }).GameObject;
    }

    private void BuildLogin(GameObject page)
    {
        objLogin = page.Area("Login", 0, 0, 1, 1);
        objLogin.Rays(0, 70, 460, 0.6f);
        objLogin.Picture("feature/title/friends", 0, 70, 520);
        objLogin.Term("SocialFriends/Login", 0, -126, 700, 50, 30);
        objLogin.WideButton("Setting/Login", 0, -204, 300, Tone.Blue, click: ConnectFB);
    }

    private void BuildFriends(GameObject page)
    {
        _groupButton = page.Area("Friends", 0, 0, 1, 1);
        _groupButton.Rays(LeftX, 150, 240, 0.6f);
        _groupButton.Picture("feature/title/friends", LeftX, 156, 370);
        _groupButton.Term("SocialFriends/Text", LeftX, 30, 340, 62, 23);
        Way("ui/heart", "Social/ASK_HEART", -40, Tone.Pink, AskFriends);
        asks = Way("ui/icon/friends", "SocialFriends/Send", -124, Tone.Green, static () => OpenLoaded(SendHeartController.Open));
        gifts = Way("feature/mail/letter_heart", "SocialFriends/Accept", -208, Tone.Blue, static () => OpenLoaded(AcceptHeartController.Open));
        rows = _groupButton.Fill("ui/panel/board", 178, -6, 780, 516).GameObject.List(0, 0, 700, 438, SocialItemFriends.Height);
        rows.Padding = 4;
    }

    private CountMark Way(string icon, string term, float y, Tone tone, Action click)
    {
        var button = _groupButton.IconButton(icon, "", LeftX, y, 340, tone, 68, click);
        button.LabelOf().Bind(term);
        return new CountMark(button.GameObject, 154, 30);
    }
}
