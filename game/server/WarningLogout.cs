namespace Talmoria;

/// <summary>Asks before the player leaves the account of the network: this device then begins anew.</summary>
public sealed class WarningLogout : PopupBase
{
    private bool isLeaving;

    public override NamePopups GetNamePopup() => NamePopups.WarningLogout;

    /// <summary>Leaves once everything is safe on the server. The title then leads a new player to the first level.</summary>
    public void btnYes()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (isLeaving) return;
        isLeaving = true;
        APIServerManager.Instance?.DoLogOut(isDone =>
        {
            isLeaving = false;
            if (!isDone) UIController.Instance?.InitNoInternet();
        });
    }

    public void btnNo() => Hide();

    [Template("Prefabs/WarningLogout")]
    private static GameObject Build() => Popup.Window<WarningLogout>("WarningLogout", 640, 350, static (window, popup) =>
    {
        window.Panel.AnchoredPosition = new Vector2(0, -70);
        window.Head("feature/popup/leave", 400, -16);
        window.Title("Setting/Logout", Tone.Blue, 460);
        window.Close(popup.btnNo);
        window.Panel.Term("Setting/LogoutWarning", 0, 26, 560, 150, 27);
        window.Panel.WideButton("Cancel", -136, -100, 240, click: Kit.Closing(popup.btnNo));
        window.Panel.WideButton("Setting/Logout", 136, -100, 240, Tone.Grey, click: popup.btnYes);
    });
}
