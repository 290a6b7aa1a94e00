namespace Talmoria;

/// <summary>Asks who plays: several people may share a machine.</summary>
public sealed class WhoPlays : PopupBase
{
    private const float RowWidth = 580;
    private const float RowHeight = 78;
    private const float ListHeight = 276;

    private ScrollView list = null!;
    private Action<string?> chosen = null!;
    private Action signedIn = null!;
    private Action? closed;

    /// <summary>Whether a game that nobody has begun may be left for one of those who are known here.</summary>
    public static bool IsDue => Services.SocialNetwork.Player == null && DataController.IsNewPlayer && Services.SocialNetwork.Known.Count > 0;

    /// <summary>
    /// Hands over the account that was chosen, an empty one for a new player, or tells that somebody has signed in with a code. Where the machine knows nobody but the player of this
    /// save there is nothing to ask.
    /// </summary>
    public static void Ask(Action<string?> chosen, Action signedIn)
    {
        var own = DataManager.GetInstance().m_DataSocial.fbId;
        if (Services.SocialNetwork.Known.All(known => known.Id == own)) chosen(null);
        else UIController.Instance?.Open<WhoPlays>(window => (window.chosen, window.signedIn) = (chosen, signedIn));
    }

    /// <summary>Asks on the title. Who is new there, or closes the window, begins without an account.</summary>
    public static GameObject AskAtStart(GameObject title, Action goOn)
    {
        var window = Templates.Create<WhoPlays>(title);
        window.GameObject.Add<Sorting>(static sorting => sorting.Layer = "Popup");
        window.closed = window.signedIn = Begin;
        window.chosen = account =>
        {
            if (string.IsNullOrEmpty(account)) Begin();
            else APIServerManager.Instance?.LoginByFacebook(result =>
            {
                if (result == SignInResult.Done)
                {
                    Begin();
                    return;
                }
                var again = AskAtStart(title, goOn);
                if (result == SignInResult.NoAnswer) Templates.Create<UINoInternetHandle>(again).GameObject.SetActive(true);
            }, account: account);
        };
        window.GameObject.SetActive(true);
        return window.GameObject;

        void Begin()
        {
            APIServerManager.Instance?.BeginLogin();
            goOn();
        }
    }

    public void Choose(string account)
    {
        AudioManage.instance.PlayButtonNormalClick();
        Hide();
        chosen(account);
    }

    // Who has played only elsewhere isn't known here yet.
    private void EnterCode()
    {
        AudioManage.instance.PlayButtonNormalClick();
        var code = Templates.Create<OtherDevice>(GameObject);
        code.SignedIn = () =>
        {
            Hide();
            signedIn();
        };
        code.GameObject.SetActive(true);
    }

    private void Close()
    {
        Hide();
        closed?.Invoke();
    }

    protected override void OnEnable()
    {
        var known = Services.SocialNetwork.Known;
        var height = Math.Max(ListHeight, known.Count * RowHeight);
        list.Content.Size = new Vector2(RowWidth, height);
        foreach (var (place, player) in known.Index()) Add(player, -(height - known.Count * RowHeight) / 2 - (place + 0.5f) * RowHeight);
    }

    private void Add(SocialPlayer player, float y)
    {
        var row = list.Content.Fill("ui/panel/row", 0, 0, RowWidth, RowHeight - 8);
        (row.GameObject.Anchor, row.GameObject.AnchoredPosition) = (new Vector2(0.5f, 1), new Vector2(0, y));
        row.MakeButton(() => Choose(player.Id));
        var (name, avatar, frame) = DataSyncUtils.FaceOf(player.Id) ?? (player.Name, AvatarController.OwnPicture, 0);
        row.GameObject.Face(-238, 0, 60).SetUI(0, avatar, frame, avatar == AvatarController.OwnPicture ? player.PictureAddress : "");
        row.GameObject.Said(CookName.Of(0, name), 45, 0, 450, 50, 30, align: HorizontalAlign.Left);
    }

    [Template("Prefabs/WhoPlays")]
    private static GameObject Build() => Popup.Window<WhoPlays>("WhoPlays", 720, 500, static (window, popup) =>
    {
        window.Panel.AnchoredPosition = new Vector2(0, -80);
        window.Head("feature/title/friends", 260, -20);
        window.Title("WhoPlays/Title", Tone.Blue);
        window.Close(popup.Close);
        popup.list = window.Panel.Fill("ui/panel/board", 0, 36, RowWidth + 40, ListHeight + 36).GameObject.Scroll(0, 0, RowWidth, ListHeight);
        window.Panel.WideButton("Device/Code", 159, -182, 302, Tone.Purple, 72, popup.EnterCode);
        window.Panel.WideButton("WhoPlays/New", -159, -182, 302, Tone.Blue, 72, () => popup.Choose(""));
    });
}
