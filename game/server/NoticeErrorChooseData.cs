namespace Talmoria;

/// <summary>Tells that the save that was taken goes on in a world which this device lacks, while there is no network to fetch it.</summary>
public sealed class NoticeErrorChooseData : PopupBase
{
    public override NamePopups GetNamePopup() => NamePopups.NoticeErrorChooseData;

    /// <summary>Fetches the world as soon as there is a network; until then the notice stays.</summary>
    public void ClickbtnReload()
    {
        AudioManage.instance.PlayButtonNormalClick();
        SkeletonIRVExample.Ask();
        if (!GameConstan.HasInternet()) return;
        Hide();
        UIController.Instance?.LoadingMap(GameSetting.IDWorldMap);
    }

    /// <summary>Plays in the first world meanwhile.</summary>
    public void Close()
    {
        Hide();
        LoadingNew.LoadingDataByName("SceneMap1");
    }

    [Template("Prefabs/NoticeErrorChooseData")]
    private static GameObject Build() => Popup.Window<NoticeErrorChooseData>("NoticeErrorChooseData", 600, 370, (window, notice) =>
    {
        window.Face("no_internet");
        window.Title("NoInternet/Title", Tone.Blue);
        window.Close(notice.Close);
        window.Panel.Term("Save/NeedsWorld", 0, 34, 500, 140, 27);
        window.PopIn(window.Panel.WideButton("Reload", 0, -108, 240, click: notice.ClickbtnReload));
    });
}
