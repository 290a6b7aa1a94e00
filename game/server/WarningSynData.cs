namespace Talmoria;

/// <summary>Tells in the middle of something that the game goes on with the save of another device.</summary>
public sealed class WarningSynData : PopupBase
{
    /// <summary>Leaves for the map, where the other save is shown.</summary>
    public void btnOKClick()
    {
        AudioManage.instance.PlayButtonNormalClick();
        GameSetting.UnPauseGame();
        UIController.Instance?.LoadingMap(GameSetting.IDWorldMap);
    }

    [Template("Prefabs/WarningSynData")]
    private static GameObject Build() => Popup.Window<WarningSynData>("WarningSynData", 600, 330, static (window, popup) =>
    {
        window.Panel.AnchoredPosition = new Vector2(0, -60);
        window.Head("feature/popup/devices", 240, 24);
        window.Title("Save/Title", Tone.Blue);
        window.Panel.Term("Save/Found", 0, 36, 500, 110, 28);
        var ok = window.Panel.WideButton("OK", 0, -88, 240, click: popup.btnOKClick);
        ok.GameObject.Add<BackButton>();
        window.PopIn(ok);
    });
}
