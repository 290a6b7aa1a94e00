namespace Talmoria;

/// <summary>Asks for patience while the last points of a tournament are counted.</summary>
public sealed class PopupWaitUpgradeLeaderBoard : PopupBase
{
    private GameObject imgBlack = null!;

    public override void Hide()
    {
        AudioManage.instance.PlayButtonClose();
        EventDispatcher.Instance.Dispatch(EventName.ShowNavi, null);
        base.Hide();
        UIMapHandle.isClickPopUp = false;
    }

    protected override void OnEnable()
    {
        GameSetting.setAlphaBlack(imgBlack, 0);
        EventDispatcher.Instance.Dispatch(EventName.HideNavi, null);
    }

    [Template("Prefab/PopupWaitUpdateLeaderBoard")]
    private static GameObject Build() => Popup.Window<PopupWaitUpgradeLeaderBoard>("PopupWaitUpdateLeaderBoard", 620, 400, (window, popup) =>
    {
        Pictures.Load("feature");
        popup.imgBlack = window.Backdrop.GameObject;
        window.Title("PopupWaitUpdateLeaderBoard/Title", Tone.Red);
        window.Close(popup.Hide);
        var cup = window.Panel.Picture("feature/tournament/cup", 0, 62, 120);
        window.Panel.Waiting(0, 62, 190);
        window.Panel.Term("PopupWaitUpdateLeaderBoard/Content", 0, -62, 520, 90, 26);
        window.PopIn(cup, window.Panel.WideButton("OK", 0, -146, 220, click: popup.Hide));
    });
}
