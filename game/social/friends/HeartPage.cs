namespace Talmoria;

/// <summary>A page of the social hub with a list of friends and one button for all who are chosen there.</summary>
internal sealed class HeartPage : Component
{
    public const float Width = 1190;
    public const float Height = 560;

    private const float BoardX = 178;
    private const float LeftX = -386;

    private List<HeartEntry> entries = [];
    private RecyclingList rows = null!;
    private GameObject nothing = null!;
    private Label why = null!;
    private Label txtInvitation = null!;
    private GameObject everybody = null!;
    private Image everybodyMark = null!;
    private Button act = null!;

    /// <summary>Whom the page lists; asked anew after each change.</summary>
    public Func<IEnumerable<HeartEntry>> List { get; set; } = null!;

    /// <summary>The term that tells why nobody is there, where that isn't always the same.</summary>
    public Func<string>? WhyNobody { get; set; }

    /// <summary>The keys that are chosen; null where each row has a button of its own.</summary>
    public List<string>? Chosen { get; set; }

    /// <summary>What the large button does.</summary>
    public Action Act { get; set; } = null!;

    /// <summary>What the button of a row does.</summary>
    public Action<string>? Take { get; set; }

    /// <summary>Hears of every change of the list.</summary>
    public Action? Refreshed { get; set; }

    /// <summary>Opens a page over the hub, below its own title.</summary>
    public static void Open(string titleTerm, Tone tone, Func<GameObject, HeartPage> create)
    {
        if (UISocialHandle.instance is { } hub) hub.Open(SocialPanel.Create(hub.GameObject, Width, Height, window =>
        {
            window.Title(titleTerm, tone, 640);
            create(window.Panel);
            window.Panel.RoundButton("ui/button/arrow_left", -540, 214, 66, SocialPanel.Leave);
        }));
    }

    /// <summary>Builds a page. Its texts are the terms "NAME/Text", "NAME/Act" and "NAME/ListNull".</summary>
    public static HeartPage Create(GameObject panel, string name, string picture, string icon, Tone tone, Action<HeartPage> prepare)
    {
        var page = panel.Add(prepare);
        page.Build(panel, name, picture, icon, tone);
        return page;
    }

    /// <summary>Shows who is there now. The choice is kept as far as it still stands there.</summary>
    public void RefreshData()
    {
        if (!Alive(this)) return;
        entries = [.. List()];
        Chosen?.RemoveAll(key => !entries.Exists(entry => entry.Key == key));
        nothing.SetActive(entries.Count == 0);
        if (WhyNobody?.Invoke() is { } term) why.Bind(term);
        act.GameObject.SetActive(entries.Count > 0);
        txtInvitation.GameObject.SetActive(entries.Count > 0);
        everybody.SetActive(entries.Count > 0 && Chosen != null);
        rows.SetCount(entries.Count);
        ShowChosen();
        Refreshed?.Invoke();
    }

    /// <summary>Tells whether hearts or requests have left, and shows who is still there.</summary>
    public void TellSent(bool isSent)
    {
        if (isSent) TipText.Create(null, TipDirection.Up, "AskHeart/Sent");
        else TipText.CreateSocialError(null, TipDirection.Up, "Social/UNEXPECTED_ERROR_MSG");
        RefreshData();
    }

    protected override void OnWake() => rows.Begin(0, index =>
    {
        var row = rows.Take(SocialItemAskLives.Path);
        row?.Get<SocialItemAskLives>()!.SetData(entries[index], this);
        return row;
    });

    protected override void OnEnable() => RefreshData();

    /// <summary>Chooses a friend, or takes the choice back.</summary>
    public void Press(string key)
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (Chosen == null) Take?.Invoke(key);
        else if (!Chosen.Remove(key)) Chosen.Add(key);
        ShowChosen();
    }

    private void ChooseAll()
    {
        AudioManage.instance.PlayButtonNormalClick();
        var isAll = Chosen!.Count == entries.Count;
        Chosen.Clear();
        if (!isAll) Chosen.AddRange(entries.Select(static entry => entry.Key));
        ShowChosen();
    }

    private void ShowChosen()
    {
        everybodyMark.PictureName = MarkOf(Chosen?.Count == entries.Count);
        act.Interactable = Chosen is not [];
        rows.RefreshRows();
    }

    /// <summary>The box of a choice.</summary>
    public static string MarkOf(bool isChosen) => isChosen ? "ui/button/check_on" : "ui/button/check_off";

    private void Build(GameObject panel, string name, string picture, string icon, Tone tone)
    {
        panel.Rays(LeftX, 100, 280, 0.6f);
        panel.Picture(picture, LeftX + 8, 84, 350);
        txtInvitation = panel.Term($"{name}/Text", LeftX, -88, 340, 76, 25);
        act = panel.IconButton(icon, "", LeftX, -196, 330, tone, 88, () =>
        {
            AudioManage.instance.PlayButtonNormalClick();
            if (UIController.RequireInternet()) Act();
        });
        act.LabelOf().Bind($"{name}/Act");
        var board = panel.Fill("ui/panel/board", BoardX, -22, 780, 486).GameObject;
        everybody = board.Area("Everybody", 0, 190, 1, 1);
        everybody.Term("AskHeart/All", 80, 1, 350, 36, 25, align: HorizontalAlign.Right);
        everybodyMark = everybody.Picture("ui/button/check_off", 292, 0, 52);
        everybodyMark.MakeButton(ChooseAll);
        rows = Chosen == null ? board.List(0, 0, 700, 412, SocialItemAskLives.Height) : board.List(0, -24, 700, 364, SocialItemAskLives.Height);
        rows.Padding = 4;
        nothing = board.Area("Nothing", 0, 0, 1, 1);
        nothing.Picture("feature/empty/no_friends", 0, 36, 250);
        why = nothing.Term($"{name}/ListNull", 0, -150, 620, 70, 27);
    }
}
