namespace Talmoria;

/// <summary>Asks for patience while the last points of a tournament are counted.</summary>
public sealed class PopupWaitUpgradeLeaderBoard : PopupBase
{
    private const float CountTime = 120;

    private static readonly float[] MedalPlaces = [-175, -100, 100, 175];

    private GameObject imgBlack = null!;
    private LoadingAnimation counting = null!;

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

    protected override void OnStart() => counting.beginAnimLoading();

    [Template("Prefab/PopupWaitUpdateLeaderBoard")]
    private static GameObject Build() => Popup.Window<PopupWaitUpgradeLeaderBoard>("PopupWaitUpdateLeaderBoard", 620, 400, (window, popup) =>
    {
        Pictures.Load("feature");
        popup.imgBlack = window.Backdrop.GameObject;
        window.Title("PopupWaitUpdateLeaderBoard/Title", Tone.Red);
        window.Close(popup.Hide);
        var panel = window.Panel;
        var bar = panel.Progress(0, 10, 320);
        popup.counting = panel.Area("Counting", 0, 0, 0, 0).Add<LoadingAnimation>(counting =>
        {
            counting.disk = panel.Picture("feature/tournament/cup", 0, 92, 104).GameObject;
            counting.item = [.. MedalPlaces.Select((x, i) => panel.Picture($"feature/tournament/rank_{i + 1}", x, 86, 66).GameObject)];
            (counting.slider, counting.sliderText, counting.timeLoad) = (bar.Fill.GameObject, bar.Text.GameObject, CountTime);
        });
        panel.Term("PopupWaitUpdateLeaderBoard/Content", 0, -62, 520, 90, 26);
        window.PopIn(panel.WideButton("OK", 0, -146, 220, click: popup.Hide));
    });
}
