namespace Talmoria;

/// <summary>The settings: who the player is, what is switched on, and the ways to language, help and us.</summary>
public sealed partial class SettingControler : PopupOnMap
{
    /// <summary>The stored setting that tells whether the player wants notifications.</summary>
    public const string NotificationKey = "OpenNotifi";

    private const string RateKey = "Rate";

    private static Instance<SettingControler> instance;

    public static SettingControler? Instance => instance.Value;

    public Image btnSound { get; set; } = null!;

    public Image btnMusic { get; set; } = null!;

    public Image imgNotifi { get; set; } = null!;

    public static bool isSound => AudioManage.isPlaySound;

    public static bool isMusic => AudioManage.isPlayMusic;

    public GameObject btnRateUs { get; set; } = null!;

    /// <summary>Signs in to the social network.</summary>
    public GameObject btnConnectFB { get; set; } = null!;

    public GameObject BtnSignOutFB { get; set; } = null!;

    /// <summary>Lets another device join in.</summary>
    public GameObject btnOtherDevice { get; set; } = null!;

    public GameObject btnHelp { get; set; } = null!;

    public GameObject btnChangeProfile { get; set; } = null!;

    public GameObject btnPolicy { get; set; } = null!;

    public Picture sprSoundOn { get; set; } = null!;

    public Picture sprSoundOff { get; set; } = null!;

    public Picture sprMusicOn { get; set; } = null!;

    public Picture sprMusicOff { get; set; } = null!;

    public Picture sprNotiOn { get; set; } = null!;

    public Picture sprNotiOff { get; set; } = null!;

    public TextStyle txtUserId { get; set; } = null!;

    /// <summary>1 while the player wants notifications.</summary>
    public int isOpenNotifi { get; private set; }

    /// <summary>The page that tells what we do with the player's data; empty until there is one.</summary>
    public static string Poicy_link => GameConstan.WebPage("privacy");

    public Label txtUserName { get; set; } = null!;

    public AvatarController avt { get; set; } = null!;

    public override NamePopups GetNamePopup() => NamePopups.Setting;

    public override int GetPriority() => 3;

    public void SettingSound()
    {
        AudioManage.instance.PlayButtonNormalClick();
        AudioManage.instance.SettingSound(!isSound);
        AudioManage.instance._sound.Mute = !isSound;
        Show(btnSound, isSound ? sprSoundOn : sprSoundOff);
    }

    public void SettingMusic()
    {
        AudioManage.instance.PlayButtonNormalClick();
        AudioManage.instance.SettingMusic(!isMusic);
        AudioManage.instance.Music.Mute = !isMusic;
        Show(btnMusic, isMusic ? sprMusicOn : sprMusicOff);
    }

    public void SettingNotifi()
    {
        AudioManage.instance.PlayButtonNormalClick();
        isOpenNotifi = isOpenNotifi == 0 ? 1 : 0;
        OneSignalManager.SendTag("User", isOpenNotifi == 1 ? "ON" : "OFF");
        StoredSettings.SetInt(NotificationKey, isOpenNotifi);
        Show(imgNotifi, isOpenNotifi == 1 ? sprNotiOn : sprNotiOff);
    }

    public void ClosedPopup() => Hide();

    public void OnSelectLanguage()
    {
        AudioManage.instance.PlayButtonNormalClick();
        Hide();
        UIController.Instance?.InitLanguage();
    }

    public void ComingSoonLanguage()
    {
        AudioManage.instance.PlayButtonNormalClick();
        UIController.Instance?.InitLanguage();
        PopupExit.Hide(GameObject);
    }

    public void OnClickHelp() => UIController.Instance?.InitPopupHelp();

    public void RateUs()
    {
        AudioManage.instance.PlayButtonClick();
        if (!UIController.RequireInternet()) return;
        StoredSettings.SetText(RateKey, "OK");
        btnRateUs.SetActive(false);
        if (GameConstan.URL_UPDATE.Length == 0) ThankAndClose();
        else Services.Device.OpenLink(GameConstan.URL_UPDATE);
    }

    public void open_policy()
    {
        AudioManage.instance.PlayButtonClick();
        if (UIController.RequireInternet()) Services.Device.OpenLink(Poicy_link);
    }

    protected override void OnWake()
    {
        ShowProfile();
        EventManager.onUserChangeProfile += ShowProfile;
        EventManager.onAfterLoginEvent += ShowLogin;
    }

    protected override void OnDestroy()
    {
        EventManager.onUserChangeProfile -= ShowProfile;
        EventManager.onAfterLoginEvent -= ShowLogin;
    }

    protected override void OnEnable()
    {
        if (Instance == null) instance.Set(this);
        isOpenNotifi = StoredSettings.GetInt(NotificationKey, 1);
        Show(btnSound, isSound ? sprSoundOn : sprSoundOff);
        Show(btnMusic, isMusic ? sprMusicOn : sprMusicOff);
        Show(imgNotifi, isOpenNotifi == 1 ? sprNotiOn : sprNotiOff);
        btnRateUs.SetActive(!StoredSettings.Has(RateKey));
        btnPolicy.SetActive(Poicy_link.Length > 0);
        btnFeedback.SetActive(FeedbackMail.IsOn);
        PlaceLinks();
        ShowSocialButtons();
    }

    private static void Show(Image image, Picture picture)
    {
        image.Picture = picture;
        image.SetNativeSize();
    }

    private void ThankAndClose()
    {
        UIController.Thank();
        ClosedPopup();
    }
}
