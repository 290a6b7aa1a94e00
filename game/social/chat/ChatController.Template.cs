namespace Talmoria;

// What the chat is made of, and what its buttons say.
public sealed partial class ChatController
{
    private const float Middle = 230;

    // Whoever is this near to the newest message reads it.
    private const float EndRoom = 30;

    private RecyclingList scrollMsg = null!;
    private GameObject tabChat = null!;
    private GameObject tabMail = null!;
    private Button btnTabChat = null!;
    private Button btnTabMail = null!;
    private Button btnChat = null!;
    private InputField inputChat = null!;
    private Button btnNewest = null!;
    private CountMark waitingHearts = null!;
    private StickerController objSticker = null!;

    /// <summary>Asks the team for hearts.</summary>
    public Button btnAskHeart { get; private set; } = null!;

    public void Build(GameObject page)
    {
        TeamBoard.Create(page, -344, -98);
        btnTabChat = page.WideButton("UISocial/TabChat", Middle - 256, 220, 152, height: 52, click: () => ChangeTab(btnTabChat));
        btnTabMail = page.WideButton("Chat/Inbox", Middle - 98, 220, 152, height: 52, click: () => ChangeTab(btnTabMail));
        waitingHearts = new CountMark(btnTabMail.GameObject, 74, 26);
        btnAskHeart = page.IconButton("ui/heart", "", Middle + 124, 220, 262, Tone.Pink, 52, AskHeart);
        page.IconButton("ui/icon/backpack", "", Middle + 296, 220, 72, Tone.Purple, 52, AskBoostController.Open).GameObject.GetInChildren<Label>()!.GameObject.SetActive(false);
        tabChat = page.Area("Chat", Middle, 0, 1, 1);
        tabMail = page.Area("Inbox", Middle, 0, 1, 1);
        scrollMsg = Board(tabChat, 14, 344).List(0, 0, 640, 332, 70, 6);
        scrollMsg.Padding = 10;
        btnNewest = tabChat.RoundButton("ui/button/arrow_down", 284, -118, 56, () =>
        {
            AudioManage.instance.PlayButtonNormalClick();
            ShowMessages(true);
        });
        btnNewest.GameObject.SetActive(false);
        inputChat = tabChat.Input("Chat/Hint", -96, -208, 470, 62);
        inputChat.Submitted = _ =>
        {
            Submit();
            GameLoop.Post(inputChat.Focus);
        };
        btnChat = tabChat.WideButton("Social/CHAT_BTN", 210, -208, 128, height: 64, click: Submit);
        objSticker = StickerController.Create(tabChat);
        tabChat.RoundButton("sticker/emoji/emoji1", 306, -208, 56, objSticker.Open);
        SocialMail.Create(Board(tabMail, -20, 412), 640, 400);
        tabMail.SetActive(false);
    }

    /// <summary>A pane for messages: the pattern isn't stretched but cut, and the frame lies around it.</summary>
    private static GameObject Board(GameObject parent, float y, float height)
    {
        var pane = parent.Area("Pane", 0, y, 664, height);
        pane.Add<Clip>();
        pane.Picture("feature/team/chat_back", 0, 0, 800);
        parent.Fill("ui/panel/frame", 0, y, 676, height + 12);
        return pane;
    }

    private void ChangeTab(Button tab)
    {
        AudioManage.instance.PlayButtonNormalClick();
        ShowTab(tab);
    }

    private void ShowTab(Button tab)
    {
        tab.Choose(btnTabChat, btnTabMail);
        tabChat.SetActive(tab == btnTabChat);
        tabMail.SetActive(tab == btnTabMail);
    }

    private bool IsAtEnd => scrollMsg.View.Offset.Y >= scrollMsg.View.Range.Y - EndRoom;

    // Whoever reads further up stays there.
    private void ShowMessages(bool toEnd)
    {
        scrollMsg.SetCount(messageDatas.Count);
        scrollMsg.RefreshRows();
        if (toEnd) scrollMsg.MoveTo(messageDatas.Count - 1);
    }

    private GameObject? RowAt(int index)
    {
        var row = scrollMsg.Take(MessageItemBase.PathOf(messageDatas[index]));
        row?.Get<MessageItemBase>()!.Init(messageDatas[index]);
        return row;
    }

    private void ShowPauses()
    {
        ShowSendPause();
        ShowHeartPause();
        waitingHearts.Show(GameSetting.NumHearts);
    }

    private void ShowSendPause()
    {
        var left = (timeBlockSpamer - TimeUtils.StableServerTime).TotalSeconds;
        var second = left > 0 ? (int)left : -1;
        if (second == shownSendSecond) return;
        shownSendSecond = second;
        btnChat.Interactable = second < 0;
        btnChat.LabelOf().SetTextI18n(second < 0 ? "Social/CHAT_BTN" : "Social/CHAT_TIME", new Dictionary<string, string> { ["TIME"] = $"{second}" });
    }

    private void ShowHeartPause()
    {
        var left = SecondsUntil(heartRequestTime);
        if (left == shownHeartSecond) return;
        shownHeartSecond = left;
        btnAskHeart.Interactable = left == 0;
        ShowPause(btnAskHeart, left, "Social/ASK_HEART");
    }

    internal static int SecondsUntil(DateTime time) => (int)Math.Clamp((time - TimeUtils.StableServerTime).TotalSeconds, 0, int.MaxValue);

    /// <summary>Lets a button tell how long it takes until the team can be asked again.</summary>
    internal static void ShowPause(Button button, int left, string ready) =>
        button.LabelOf().SetTextI18n(left == 0 ? ready : "Social/ASK_HEART_TIME", new Dictionary<string, string> { ["TIME"] = Write(left) });

    private static string Write(int seconds) => GameUtils.GetTimeString(seconds >= 3600 ? "%hhh:%mmm" : seconds >= 60 ? "%mmm:%sss" : "%sss", seconds);
}
