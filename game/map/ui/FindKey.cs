namespace Talmoria;

/// <summary>Tells how many keys are missing for the barred way, and leads to a level that has one.</summary>
public sealed partial class FindKey : PopupBase
{
    private static Instance<FindKey> instance;

    private GameObject imgBlack = null!;
    private Label txtKey = null!;
    private int _indexLevelKey;

    public static FindKey? Instance => instance.Value;

    private static int Keys => DataManager.GetInstance().GetWorldMapKeys(GameSetting.IDWorldMap);

    public override NamePopups GetNamePopup() => NamePopups.FindKey;

    public override int GetPriority() => 4;

    /// <summary>Opens the first level whose key is missing; without one the popup stays.</summary>
    public void ClickFindKey()
    {
        AudioManage.instance.PlayButtonNormalClick();
        var open = GameData.OnGetLevel(0);
        if (open == _indexLevelKey && Keys < _indexLevelKey - 1)
        {
            if (GameSetting.LevelWithoutKey(_indexLevelKey) is { } level && ManageLevel.Instance?.ClickLevel(level) == true) Hide();
            return;
        }
        if (ManageLevel.Instance?.ClickLevel(open) == true) EventDispatcher.Instance.Dispatch(EventName.ScrollMap, (Math.Max(1, open - 1), 0.5f));
        Hide();
    }

    public void OnHide()
    {
        AudioManage.instance.PlayButtonClose();
        Hide();
    }

    protected override void OnEnable()
    {
        instance.Set(this);
        GameSetting.setAlphaBlack(imgBlack, 0);
        _indexLevelKey = GameSetting.GetKeyUnlock();
        txtKey.Text = $"{Keys}/{_indexLevelKey - 1}";
    }

    protected override void OnDisable() => instance.Clear(this);

    [Template("Prefabs/FindKey")]
    private static GameObject Build() => Popup.Window<FindKey>("FindKey", 560, 470, (window, popup) =>
    {
        popup.imgBlack = window.Backdrop.GameObject;
        window.Title("FindKey/Title");
        window.Close(popup.OnHide);
        var key = window.Panel.Picture("ui/reward/keys", 0, 72, 150);
        popup.txtKey = window.Panel.Text("", 0, -22, 300, 50, 42, "Orange");
        window.Panel.Term("FindKey/Text", 0, -75, 480, 50, 25);
        var find = window.Panel.WideButton("Find", 0, -160, 240, click: popup.ClickFindKey);
        window.PopIn(key, find);
    });
}
