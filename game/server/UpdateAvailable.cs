namespace Talmoria;

/// <summary>Tells on the map that there is a newer version of the game.</summary>
public sealed class UpdateAvailable : PopupBase
{
    /// <summary>The stored setting that tells that the player has answered; it counts until the next start.</summary>
    public const string Answered = "isUpdateAvailable";

    private static Instance<UpdateAvailable> instance;

    public static UpdateAvailable? Instance => instance.Value;

    [MapPopup(MapMoment.News, 10)]
    private static bool Tell()
    {
        if (!GameSetting.isUpdateAvailable || StoredSettings.Has(Answered)) return false;
        UIController.Instance?.InitUpdateAvailable();
        return true;
    }

    /// <summary>Opens the store; the popup stays for the way back. Without a store the player is thanked.</summary>
    public void onClickUpdate()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (GameConstan.URL_UPDATE.Length == 0)
        {
            UIController.Thank();
            onClose();
            return;
        }
        if (!UIController.RequireInternet()) return;
        StoredSettings.SetText(Answered, "ok");
        Services.Device.OpenLink(GameConstan.URL_UPDATE);
    }

    public void onClose()
    {
        StoredSettings.SetText(Answered, "ok");
        Hide();
    }

    protected override void OnEnable() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);

    [Template("Prefabs/UpdateAvailable")]
    private static GameObject Build() => Popup.Window<UpdateAvailable>("UpdateAvailable", 620, 360, (window, popup) =>
    {
        window.Head("feature/popup/update", 210, 24);
        window.Title("Update1", Tone.Green);
        window.Close(popup.onClose);
        window.Panel.Term("Update/Text", 0, 30, 520, 130, 28);
        window.PopIn(window.Panel.WideButton("MissionNew/Update", 0, -108, 260, click: popup.onClickUpdate));
    });
}
