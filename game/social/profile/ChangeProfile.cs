namespace Talmoria;

/// <summary>Lets players choose how they appear to others: a name, an avatar and a frame out of those that they own.</summary>
public sealed partial class ChangeProfile : PopupOnMap
{
    public const int LongestName = 12;

    private ProfilePicks avatars = null!;
    private ProfilePicks frames = null!;
    private TabBar tabs = null!;
    private InputField InputField = null!;
    private AvatarController Priview = null!;
    private bool isReshowSetting;

    /// <summary>How many avatars and frames there are.</summary>
    public static int CountAvatar { get; set; }

    public static int CountFrame { get; set; }

    public override NamePopups GetNamePopup() => NamePopups.ChangeProfile;

    /// <summary>Takes over what was chosen and leads back to the settings.</summary>
    public void ClickBtnOK()
    {
        AudioManage.instance.PlayButtonNormalClick();
        var name = CleanName(InputField.Text);
        GameSetting.SendProfile(new ChangeProfileParam
        {
            avatar_id = avatars.Chosen,
            avatar_url = avatars.Chosen == AvatarController.OwnPicture ? Social.avatarUrl : "",
            fullname = name.Length > 0 ? name : $"Chef{DataLoginUtils.SyncUserId}",
            avatar_frame = frames.Chosen,
        });
        isReshowSetting = true;
        Hide();
    }

    public override void Hide()
    {
        base.Hide();
        if (isReshowSetting) UIController.Instance?.InitSetting();
    }

    protected override void OnWake()
    {
        var wallet = DataManager.GetInstance().m_DataCurrency;
        wallet.FrameAvarDefaul = "owned";
        frames.Fill("frame/FramePreview", Enumerable.Range(1, CountFrame).Where(wallet.OwnsFrame), Social.FrameId);
        avatars.Fill(
            "avatar/AvatarPreview",
            Enumerable.Range(1, CountAvatar).Where(id => wallet.OwnsAvatar(id) && (id != AvatarController.OwnPicture || Social.avatarUrl.Length > 0)),
            Social.avatarId);
        avatars.Show(AvatarController.OwnPicture, Social.avatarUrl);
    }

    protected override void OnEnable()
    {
        InputField.Text = DataLoginUtils.SyncFullName;
        InputField.Focus();
        ShowPreview();
    }

    /// <summary>A name as the server keeps it: without what could be read as a style.</summary>
    public static string CleanName(string written) => string.Concat(written.Where(static letter => letter is not ('<' or '>'))).Trim();

    private static DataSocial Social => DataManager.GetInstance().m_DataSocial;

    [Template("Prefabs/ChangeProfile")]
    private static GameObject Build() => Popup.Window<ChangeProfile>("ChangeProfile", 1120, 540, static (window, popup) =>
    {
        Pictures.Load("social");
        Pictures.Load("feature");
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -54);
        window.Title("ChangeProfile/Title", Tone.Pink, 560).GameObject.Parent!.AnchoredPosition = new Vector2(-278, 278);
        popup.BuildPreview(panel);
        popup.frames = new ProfilePicks(panel, 184, 24, "ChangeProfile/More", popup.ShowPreview);
        popup.avatars = new ProfilePicks(panel, 184, 24, "ChangeProfile/More", popup.ShowPreview);
        popup.tabs = window.Tabs(30);
        popup.tabs.Add("ChangeProfile/Frames", 190, popup.frames.Page);
        popup.tabs.Add("ChangeProfile/Avatars", 190, popup.avatars.Page);
        popup.tabs.Chosen = static _ => AudioManage.instance.PlayButtonNormalClick();
        window.PopIn(panel.WideButton("OK", 184, -222, 260, click: popup.ClickBtnOK));
        window.Close(popup.Hide);
    });

    private void BuildPreview(GameObject panel)
    {
        var stage = panel.Fill("ui/panel/offer_purple", -338, -8, 372, 452).GameObject;
        stage.Rays(0, 56, 360, 0.8f);
        stage.Picture("stage/stage_floor", 0, -72, 280);
        Priview = stage.Face(0, 46, 252);
        InputField = stage.Input("Network/Name", 0, -150, 300, 60, LongestName);
        stage.RoundButton("ui/icon/edit", 122, -146, 44, InputField.SelectAll);
    }

    private void ShowPreview()
    {
        Priview.SetUI(DataLoginUtils.SyncUserId, avatars.Chosen, frames.Chosen, avatars.Chosen == AvatarController.OwnPicture ? Social.avatarUrl : "");
        Priview.GameObject.LocalScale = new Vector2(0.92f);
        Priview.GameObject.TweenScale(1, 0.25f).Ease(Ease.OutBack);
    }

    [OnGameStart]
    private static void Reset() => (CountAvatar, CountFrame) = (0, 0);
}
