namespace Talmoria;

/// <summary>Invites to the social network. The first sign-in brings a gift.</summary>
public sealed class UIPopupLoginFB : UIPopup
{
    private const string Rewarded = "RewardLoginFB";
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
        GameSetting.isClickConnectFB = true;
        APIServerManager.Instance?.LoginByFacebook(isSignedIn =>
        {
            if (!isSignedIn)
            {
                GameSetting.isClickConnectFB = false;
                if (Alive(this)) TipText.CreateSocialError(null, TipDirection.Up, "Social/UNEXPECTED_ERROR_MSG");
            }
            else if (!Alive(this)) return;
            else if (StoredSettings.Has(Rewarded)) HidePopup();
            else RewardFB();
        });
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
        gift.SetActive(!StoredSettings.Has(Rewarded));
        txtInvitation.Bind(gift.ActiveSelf ? "UIPopupLoginFB/Text" : "UIPopupLoginFB/Again");
        cells = [.. gift.Rewards(Gift, 0, 0, 104)];
        ShowPopup();
    }

    // Whoever ends the game before the popup does has the gift all the same.
    protected override void OnDestroy() => GameSetting.isClickConnectFB = GameSetting.isClickShowPopupFB = false;

    private static (REWARD_TYPE, int)[] Gift => [(REWARD_TYPE.Gems, GameSetting.FB_RewardGem), (REWARD_TYPE.HeartIntiny, GameSetting.FB_RewardHeart)];

    private void RewardFB()
    {
        var grant = new RewardGrant("LoginFB", "Reward_LoginFB").Give(Gift);
        StoredSettings.SetText(Rewarded, "ok");
        foreach (var (cell, (type, _)) in cells.Zip(grant.Given)) RewardFlight.FlyFrom(cell.Icon, type, GameObject);
        gift.SetActive(false);
        btnLogin.GameObject.SetActive(false);
        btnCode.GameObject.SetActive(false);
        if (GameData.CheckUnlockLevel(GameSetting.LEVEL_UNLOCK_SOCIAL)) txtInvitation.Bind("UIPopupLoginFB/Done");
        else txtInvitation.SetTextI18n("ContentUnlockSocial", new Dictionary<string, string> { ["LEVEL"] = $"{GameSetting.LEVEL_UNLOCK_SOCIAL}" });
        done.SetActive(true);
        Delay(HidePopup, ShownFor);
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
