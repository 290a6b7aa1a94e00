namespace Talmoria;

/// <summary>Asks before the player leaves the account.</summary>
public sealed class WarningLogout : PopupBase
{
    private bool isLeaving;

    /// <summary>Leaves once the server has everything; this device then begins with a player of its own.</summary>
    public void btnYes()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (isLeaving) return;
        isLeaving = true;
        APIServerManager.Instance?.DoLogOut(isDone =>
        {
            if (Alive(this)) Hide();
            if (isDone) LoadingNew.LoadingData(0);
            else UIController.Instance?.InitNoInternet();
        });
    }

    public void btnNo()
    {
        AudioManage.instance.PlayButtonClose();
        Hide();
    }

    [Template("Prefabs/WarningLogout")]
    private static GameObject Build() => Popup.Window<WarningLogout>("WarningLogout", 620, 360, static (window, popup) =>
    {
        window.Head("feature/popup/leave", 170, 24);
        window.Title("Setting/Logout", Tone.Blue);
        window.Close(popup.btnNo);
        window.Panel.Term("Logout/Text", 0, 34, 520, 130, 28);
        window.PopIn(window.Panel.WideButton("Setting/Logout", -140, -108, 250, Tone.Grey, click: popup.btnYes), window.Panel.WideButton("Result/Stay", 140, -108, 250, click: popup.btnNo));
    });
}
