namespace Talmoria;

/// <summary>Invites to the social network. The first sign-in brings a gift.</summary>
public sealed class UIPopupLoginFB : UIPopup
{
    /// <summary>The stored setting that tells whether this device has promised the gift or given it.</summary>
    public const string Gift = "RewardLoginFB";

    private const string Promised = "promised";
    private const string Given = "ok";
    private const float ShownFor = 2.5f;

    private List<RewardCell> cells = [];
    private GameObject gift = null!;
    private GameObject done = null!;
    private Label txtInvitation = null!;
    private Button btnLogin = null!;
    private Button btnCode = null!;

    public override NamePopups GetNamePopup() => NamePopups.UIPopupLoginFB;

    public void LoginFB()
    {
        AudioManage.instance.PlayButtonClick();
        if (GameSetting.isClickConnectFB) return;
        if (!UIController.RequireInternet()) return;
        WhoPlays.Ask(SignIn, HidePopup);
        // The second tap of a double tap would answer the question.
        UIController.Instance?.IgnoreLateTaps();
    }

    /// <summary>For players who are signed in on another device.</summary>
    public void EnterCode()
    {
        AudioManage.instance.PlayButtonNormalClick();
        HidePopup();
        UIController.Instance?.InitOtherDevice();
    }

    public override bool ClearsMap => true;

    public override void HidePopup()
    {
        GameSetting.isClickConnectFB = GameSetting.isClickShowPopupFB = false;
        ButtonMap.Instance?.Invoke1Dong();
        SocialFriends.Instance?.RefreshData();
        base.HidePopup();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        gift.SetActive(StoredSettings.GetText(Gift) != Given);
        txtInvitation.Bind(gift.ActiveSelf ? "UIPopupLoginFB/Text" : "UIPopupLoginFB/Again");
        cells = [.. gift.Rewards(Rewards, 0, 0, 104)];
        if (IsGiftDue)
        {
            ShowSignedIn();
            ShowPopup(RewardFB);
            return;
        }
        if (gift.ActiveSelf) StoredSettings.SetText(Gift, Promised);
        ShowPopup();
    }

    protected override void OnDestroy() => GameSetting.isClickConnectFB = GameSetting.isClickShowPopupFB = false;

    // A save that is replaced later would take the gift along.
    private static bool IsGiftDue => LoadingNew.Instance is not { isStartLoading: true } &&
        StoredSettings.GetText(Gift) == Promised && DataLoginUtils.SyncLoginType == 1 && APIServerManager.Instance is { isLogin: true, IsChooseData: false };

    private static (REWARD_TYPE, int)[] Rewards => [(REWARD_TYPE.Gems, GameSetting.FB_RewardGem), (REWARD_TYPE.HeartIntiny, GameSetting.FB_RewardHeart)];

    // The gift of who has signed in by a code, or was asked for a save first.
    [MapPopup(MapMoment.Order, 20)]
    private static bool BringGift()
    {
        if (!IsGiftDue || UIController.Instance is not { } popups) return false;
        popups.InitPopupFaceBook();
        return true;
    }

    private void SignIn(string? account)
    {
        GameSetting.isClickConnectFB = true;
        btnLogin.Interactable = false;
        APIServerManager.Instance?.LoginByFacebook(result =>
        {
            if (result != SignInResult.Done)
            {
                GameSetting.isClickConnectFB = false;
                if (result == SignInResult.NoAnswer) UIController.Instance?.InitNoInternet();
                if (Alive(this)) btnLogin.Interactable = true;
            }
            else if (!Alive(this)) return;
            else if (IsGiftDue) RewardFB();
            else HidePopup();
        }, account: account);
    }

    private void RewardFB()
    {
        var grant = new RewardGrant("LoginFB", "Reward_LoginFB").Give(Rewards);
        StoredSettings.SetText(Gift, Given);
        foreach (var (cell, (type, _)) in cells.Zip(grant.Given)) RewardFlight.FlyFrom(cell.Icon, type, GameObject);
        gift.SetActive(false);
        ShowSignedIn();
        done.SetActive(true);
        Delay(HidePopup, ShownFor);
    }

    private void ShowSignedIn()
    {
        btnLogin.GameObject.SetActive(false);
        btnCode.GameObject.SetActive(false);
        if (GameData.CheckUnlockLevel(GameSetting.LEVEL_UNLOCK_SOCIAL)) txtInvitation.Bind("UIPopupLoginFB/Done");
        else txtInvitation.SetTextI18n("ContentUnlockSocial", new Dictionary<string, string> { ["LEVEL"] = $"{GameSetting.LEVEL_UNLOCK_SOCIAL}" });
    }

    [Template("Prefabs/PopupFaceBook")]
    private static GameObject Build() => Popup.Window<UIPopupLoginFB>("UIPopupLoginFB", 760, 420, static (window, popup) =>
    {
        ConnectDB.LoadRewardLoginFB();
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -110);
        window.Counters(false, true, true);
        window.Head("feature/title/friends", 320, -20);
        window.Title("UIPopupLoginFB/Title", Tone.Blue, 640);
        popup.txtInvitation = panel.Text("", 0, 104, 640, 76, 28);
        popup.gift = panel.Area("Gift", 0, -2, 1, 1);
        popup.done = panel.Picture("ui/check", 0, -64, 150).GameObject;
        popup.done.Add<CheckAnim>();
        popup.done.SetActive(false);
        popup.btnLogin = panel.WideButton("Setting/Login", -160, -136, 300, Tone.Blue, 84, popup.LoginFB);
        popup.btnCode = panel.WideButton("Device/Code", 160, -136, 300, Tone.Grey, 84, popup.EnterCode);
        window.Close(popup.HidePopup);
    });
}
