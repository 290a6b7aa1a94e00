namespace Talmoria;

/// <summary>Congratulates on a mission, and tells where the cards for the next one come from.</summary>
public sealed class MissionComplete : PopupBase
{
    private GameObject imgBlack = null!;
    private Label txtCongratulation = null!;

    public override NamePopups GetNamePopup() => NamePopups.MissionComplete;

    public void OnClickCloseButton()
    {
        AudioManage.instance.PlayButtonClose();
        if (UIMapHandle.Instance != null) EventDispatcher.Instance.Dispatch(EventName.ShowNavi, null);
        Hide();
    }

    protected override void OnEnable()
    {
        if (UIMapHandle.Instance != null && TopBarMap.Instance != null) EventDispatcher.Instance.Dispatch(EventName.HideNavi, null);
        txtCongratulation.Text = Localization.Translate("Congrat") + "!";
        GameSetting.setAlphaBlack(imgBlack, 0);
    }

    [Template("Prefabs/MissionComplete")]
    private static GameObject Build() => Popup.Window<MissionComplete>("MissionComplete", 540, 360, static (window, popup) =>
    {
        popup.imgBlack = window.Backdrop.GameObject;
        popup.txtCongratulation = window.Title("", Tone.Green);
        window.Close(popup.OnClickCloseButton);
        var icon = window.Panel.Picture("ui/reward/cards", 0, 58, 130);
        window.Panel.Term("MoreCard2", 0, -40, 460, 80, 26);
        window.PopIn(icon, window.Panel.WideButton("F10", 0, -122, 200, click: popup.OnClickCloseButton));
    });
}
