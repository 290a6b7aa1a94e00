namespace Talmoria;

/// <summary>Explains bonus levels.</summary>
public sealed class TutBonusLevel : PopupBase
{
    private GameObject imgBlack = null!;

    public override NamePopups GetNamePopup() => NamePopups.PopupTutBonusLevel;

    public void ClickBtnClose()
    {
        AudioManage.instance.PlayButtonClose();
        Hide();
        if (UIMapHandle.Instance != null) EventDispatcher.Instance.Dispatch(EventName.ShowNavi, null);
    }

    protected override void OnEnable() => GameSetting.setAlphaBlack(imgBlack, 0);

    [Template("Prefabs/PopupTutBonusLevel")]
    private static GameObject Build() => Popup.Window<TutBonusLevel>("PopupTutBonusLevel", 640, 430, (window, popup) =>
    {
        popup.imgBlack = window.Backdrop.GameObject;
        window.Title("Levsreen13", Tone.Red);
        window.Close(popup.ClickBtnClose);
        window.Panel.Rays(0, 56, 290);
        var cup = window.Panel.Breathing("feature/tournament/cup", 0, 58, 150);
        window.Panel.Term("EventLevelPlay/Info", 0, -64, 540, 84, 26);
        window.PopIn(cup, window.Panel.WideButton("LetGo", 0, -150, 260, height: 84, click: popup.ClickBtnClose));
    });
}
