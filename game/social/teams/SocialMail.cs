namespace Talmoria;

/// <summary>The hearts that teammates have sent, to be taken one by one.</summary>
public sealed class SocialMail : Component
{
    private static Instance<SocialMail> instance;

    private readonly List<EmailData> mails = [];
    private RecyclingList rows = null!;
    private GameObject nothing = null!;
    private EventAnswers answers = null!;

    public static SocialMail? Instance => instance.Value;

    public static void Create(GameObject parent, float width, float height)
    {
        var list = parent.List(0, 0, width, height, SocialItemMail.Height);
        list.Padding = 10;
        list.GameObject.Add<SocialMail>(inbox =>
        {
            inbox.rows = list;
            inbox.nothing = parent.Picture("feature/empty/no_mail", 0, 0, 250).GameObject;
        });
    }

    /// <summary>Shows the mails that bring nothing but hearts.</summary>
    public void RefreshData()
    {
        mails.Clear();
        mails.AddRange(GameSetting.datas.Where(static mail => mail.IsHeart));
        nothing.SetActive(mails.Count == 0);
        rows.SetCount(mails.Count);
        rows.RefreshRows();
    }

    protected override void OnWake()
    {
        answers = new EventAnswers((EventName.ChangeActiveObjectnumMail, RefreshData));
        rows.Begin(0, index =>
        {
            var row = rows.Take(SocialItemMail.Path);
            row?.Get<SocialItemMail>()!.Show(mails[index]);
            return row;
        });
    }

    protected override void OnEnable()
    {
        instance.Set(this);
        answers.Listen();
        RefreshData();
        UserDataLogin.CheckEmail();
    }

    protected override void OnDisable()
    {
        answers.Stop();
        instance.Clear(this);
    }
}
