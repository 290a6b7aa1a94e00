namespace Talmoria;

/// <summary>The chat of the player's team: messages, stickers, and the help that teammates give each other. Nothing appears here before the server has it.</summary>
public sealed partial class ChatController : Component
{
    private const int LongestMessage = 300;
    private const double SendPause = 4;

    // Messages tell how old they are.
    private const float RefreshTime = 10;
    private const float CountdownStep = 0.9f;

    private static Instance<ChatController> current;

    private List<MessageData> messageDatas = [];
    private DateTime timeBlockSpamer;
    private DateTime heartRequestTime;
    private string sent = "";
    private int shownTeam;
    private bool isOpening;
    private int shownSendSecond = -1;
    private int shownHeartSecond = -1;

    public static ChatController? instance => current.Value;

    /// <summary>When an entry went last: another one came into its place.</summary>
    public double ForgotAt { get; private set; }

    public void ChangeTabChat() => ChangeTab(btnTabChat);

    /// <summary>Shows the hearts that teammates have sent.</summary>
    public void ChangeTabMail() => ChangeTab(btnTabMail);

    /// <summary>Sends what the player has written. It stays in the field until the server has it.</summary>
    public void Submit()
    {
        AudioManage.instance.PlayButtonNormalClick();
        var text = WordFilterManager.Replace(inputChat.Text.Trim());
        if (!btnChat.Interactable) return;
        if (!UIController.RequireInternet()) return;
        if (text.Length == 0) TipText.Create(null, TipDirection.Up, "Social/TipText_Chat_Msg_Input");
        else if (text.Length >= LongestMessage) TipText.Create(null, TipDirection.Up, "Social/TipText_Chat_Msg_Long");
        else
        {
            inputChat.Text = sent = text;
            SendAgain();
            if (GameSocketManager.Instance is not { IsOpen: true }) TipText.Create(null, TipDirection.Up, "Social/TipText_Chat_Later");
            Services.Analytics.Send("TeamChat", ("user_id", DataLoginUtils.SyncUserId), ("team_id", DataLoginUtils.SyncTeamId));
        }
    }

    public void AskHeart()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (GameSetting.CheckImmortalHeart())
        {
            TipText.Create(null, TipDirection.Up, "Social/HEARTS_ARE_INFINITE");
            return;
        }
        if (!CanTellTeam()) return;
        GameSocketManager.Instance?.SendRequestHearts();
        Services.Analytics.Send("TeamAskHeart", ("user_id_req", DataLoginUtils.SyncUserId), ("team_id", DataLoginUtils.SyncTeamId));
    }

    /// <summary>Whether the team can be told something now; otherwise the player learns why not.</summary>
    public static bool CanTellTeam()
    {
        if (!UIController.RequireInternet()) return false;
        if (GameSocketManager.Instance is { IsOpen: true }) return true;
        TipText.CreateSocialError(null, TipDirection.Up, "Social/UNEXPECTED_ERROR_MSG");
        return false;
    }

    /// <summary>Takes an answered question away.</summary>
    public void Remove(int request) => Forget([request]);

    protected override void OnWake()
    {
        timeBlockSpamer = heartRequestTime = TimeUtils.StableServerTime;
        shownTeam = DataLoginUtils.SyncTeamId;
        scrollMsg.Begin(0, RowAt);
        EventManager.onTeamDataEvent += FollowTeam;
        EventManager.onSocketOpenEvent += LoadMessages;
        EventManager.onGetChatCurrentMsgEvent += ShowHistory;
        EventManager.onNewMsgRecieveEvent += ShowNews;
        EventManager.onTeamHasRemoveEvent += Forget;
        EventManager.onAcceptItemResultEvent += ShowHelpResult;
        EventManager.onGetRequestTimeEvent += TakeRequestTimes;
    }

    protected override void OnEnable()
    {
        current.Set(this);
        isOpening = true;
        LoadMessages();
        ShowTab(btnTabChat);
        Repeat(scrollMsg.RefreshRows, RefreshTime, RefreshTime);
        this.InvokeRepeatingSafe(ShowPauses, 0, CountdownStep);
        if (!GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_ASKHEART)) UIMapHandle.Instance?.ShowTut(TypeMoreTutorial.TutorialAskHeartSocial);
    }

    protected override void OnFrame()
    {
        if (btnNewest.GameObject.ActiveSelf && IsAtEnd) btnNewest.GameObject.SetActive(false);
    }

    protected override void OnDisable()
    {
        Cancel(scrollMsg.RefreshRows);
        current.Clear(this);
    }

    protected override void OnDestroy()
    {
        EventManager.onTeamDataEvent -= FollowTeam;
        EventManager.onSocketOpenEvent -= LoadMessages;
        EventManager.onGetChatCurrentMsgEvent -= ShowHistory;
        EventManager.onNewMsgRecieveEvent -= ShowNews;
        EventManager.onTeamHasRemoveEvent -= Forget;
        EventManager.onAcceptItemResultEvent -= ShowHelpResult;
        EventManager.onGetRequestTimeEvent -= TakeRequestTimes;
    }

    private static void LoadMessages()
    {
        GameSocketManager.Instance?.EmitTeamGetCurrentMsg();
        GameSocketManager.Instance?.EmitGetUserRequestTime();
    }

    private void FollowTeam(TeamData? before, TeamData? now)
    {
        // What was begun for one team isn't for the next one.
        var isOther = now?.id != shownTeam;
        if (isOther)
        {
            shownTeam = now?.id ?? 0;
            inputChat.Text = sent = "";
            messageDatas = [];
            ShowMessages(true);
        }
        // Questions that waited for the last owner now wait for this one.
        if (isOther && now != null || SocialDataManager.IsOwner && before?.owner_id != DataLoginUtils.SyncUserId) LoadMessages();
    }

    private void ShowHistory(List<MessageData> datas)
    {
        // What was sent, or the answer to it, may have been lost with the connection.
        if (datas.FindLast(static message => message.IsOwn) is { } last && last.msg == sent && !messageDatas.Exists(known => known.request_id == last.request_id)) ForgetSent();
        else SendAgain();
        var isFollowed = isOpening || IsAtEnd;
        isOpening = false;
        messageDatas = datas.FindAll(IsForPlayer);
        ShowMessages(isFollowed);
    }

    private void ShowNews(MessageData news)
    {
        if (!IsForPlayer(news)) return;
        var isFollowed = IsAtEnd;
        var place = news.IsRenewed ? messageDatas.FindIndex(known => known.request_id == news.request_id) : -1;
        if (place >= 0) messageDatas[place] = news;
        else messageDatas.Add(news);
        ShowMessages(isFollowed || news.IsOwn && place < 0);
        if (place < 0 && !IsAtEnd) btnNewest.GameObject.SetActive(true);
        if (!news.IsOwn || news.request_type != -1 || news.sticker_id != 0) return;
        timeBlockSpamer = TimeUtils.StableServerTime.AddSeconds(SendPause);
        ShowSendPause();
        if (news.msg == sent) ForgetSent();
    }

    // Only the owner is asked who may join.
    private static bool IsForPlayer(MessageData message) => message.request_type != MessageData.AskToJoin || SocialDataManager.IsOwner;

    private void SendAgain()
    {
        if (sent.Length > 0 && inputChat.Text == sent) GameSocketManager.Instance?.SendChatMsg(sent);
    }

    private void ForgetSent()
    {
        if (inputChat.Text == sent) inputChat.Text = "";
        sent = "";
    }

    private void Forget(List<int> requests)
    {
        var isFollowed = IsAtEnd;
        ForgotAt = Clock.UnscaledTime;
        messageDatas.RemoveAll(message => requests.Contains(message.request_id));
        ShowMessages(isFollowed);
    }

    private void ShowHelpResult(MessageData result)
    {
        if (result.msg_error != 1) return;
        if (scrollMsg.ShownAt(messageDatas.FindIndex(message => message.request_id == result.request_id)) != null)
        {
            TipText.Create(scrollMsg.GameObject, TipDirection.Up, result.msg);
        }
    }

    private void TakeRequestTimes(DateTime boost, DateTime heart, DateTime server)
    {
        heartRequestTime = heart;
        ShowHeartPause();
    }
}
