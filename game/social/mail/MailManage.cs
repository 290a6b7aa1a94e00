namespace Talmoria;

/// <summary>The mailbox: the player's mails at the left, the one that is read at the right.</summary>
public sealed class MailManage : PopupOnMap
{
    private const float LongestWait = 5;

    private readonly List<EmailData> mails = [];
    private EmailDetail _mailDetail = null!;
    private RecyclingList rows = null!;
    private GameObject nothing = null!;
    private Image head = null!;
    private LoadSocial? waiting;
    private EventAnswers answers = null!;

    /// <summary>The mail that is read; 0 for none.</summary>
    public int Selected { get; private set; }

    public override NamePopups GetNamePopup() => NamePopups.UIMailbox;

    /// <summary>Lists the mails as the server has them now.</summary>
    public void RefreshData()
    {
        if (Alive(waiting)) waiting.GameObject.Destroy();
        mails.Clear();
        mails.AddRange(GameSetting.datas.Where(static mail => mail.IsListed));
        nothing.SetActive(mails.Count == 0);
        head.PictureName = mails.Count == 0 ? "feature/mail/mailbox_empty" : "feature/mail/mailbox_full";
        _mailDetail.GameObject.SetActive(mails.Count > 0);
        rows.SetCount(mails.Count);
        if (!mails.Exists(mail => mail.id == Selected))
        {
            Selected = 0;
            _mailDetail.ShowNoMail(GameSetting.NumMail);
            if (mails is [var only]) Read(only);
        }
        rows.RefreshRows();
    }

    /// <summary>Opens a mail, and tells the server that it was read.</summary>
    public void Select(EmailData mail)
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (Selected != mail.id) Read(mail);
    }

    private void Read(EmailData mail)
    {
        Selected = mail.id;
        _mailDetail.ShowMailDetail(mail);
        mail.is_read = 1;
        rows.RefreshRows();
        if (UIController.RequireInternet()) APIServerManager.Instance?.SendPostAPI("email_user_read", [("email_id", mail.id)], null);
    }

    public override void Hide()
    {
        base.Hide();
        UserDataLogin.CheckEmail();
    }

    protected override void OnWake()
    {
        answers = new EventAnswers((EventName.ChangeActiveObjectnumMail, RefreshData));
        rows.Begin(0, index =>
        {
            var row = rows.Take(EmailItem.Path);
            row?.Get<EmailItem>()!.Show(mails[index], this);
            return row;
        });
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        answers.Listen();
        RefreshData();
        if (mails.Count == 0) waiting = rows.GameObject.Parent!.Waiting(0, 20, LongestWait);
        UserDataLogin.CheckEmail();
    }

    protected override void OnDisable() => answers.Stop();

    [Template("Prefabs/UIMailbox")]
    private static GameObject Build() => Popup.Window<MailManage>("UIMailbox", 1180, 540, static (window, popup) =>
    {
        Pictures.Load("feature");
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -70);
        window.Counters(true, true, true);
        window.Title("UIMailbox/Title", Tone.Blue, 600);
        popup.head = panel.Icon("feature/mail/mailbox_full", -486, 292, 138, 138);
        popup.head.GameObject.Index = 0;
        popup.nothing = panel.Area("Nothing", 0, 0, 1, 1);
        popup.nothing.Picture("feature/empty/no_mail", 0, 20, 400);
        popup.nothing.Term("Social/no_massage", 0, -180, 560, 44, 30);
        popup._mailDetail = EmailDetail.Create(panel, 206, -16);
        popup.rows = panel.List(-362, -16, 404, 470, EmailItem.Height);
        window.Close(popup.Hide);
    });
}
