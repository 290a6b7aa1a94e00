/*
 * Shows the keys of the current world against those the barred level takes, and leads on from
 * there. OnEnable stores the barred level and fills the bar, and ClickFindKey compares the
 * player's level with it, counting the keys afresh. Whoever stands at the barred level with too
 * few keys is sent to a level without its key, anybody else to the level that is open.
 */
namespace Talmoria;

/// <summary>Tells how many keys are missing for the barred way, and leads to a level that has one.</summary>
public sealed partial class FindKey : PopupBase
{
    private static Instance<FindKey> instance;

    private ProgressView keys = null!;
    /// <summary>
    /// The barred level as it was when the popup opened. It takes one key fewer than its number:
    /// level 21 would need 20.
    /// </summary>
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
        // With the barred level at 21, 15 keys lead into the search, while 20 pass on to the click
        // on the open level.
        if (open == _indexLevelKey && Keys < _indexLevelKey - 1)
        {
            // Hides only if such a level exists and ClickLevel accepts it.
            if (GameSetting.LevelWithoutKey(_indexLevelKey) is { } level && ManageLevel.Instance?.ClickLevel(level) == true) Hide();
            return;
        }
        // The map scrolls to the level before the open one, but not below 1. The popup then closes
        // even when the click was refused.
        if (ManageLevel.Instance?.ClickLevel(open) == true) EventDispatcher.Instance.Dispatch(EventName.ScrollMap, (Math.Max(1, open - 1), 0.5f));
        Hide();
    }

    public void OnHide() => Hide();

    protected override void OnEnable()
    {
        instance.Set(this);
        _indexLevelKey = GameSetting.GetKeyUnlock();
        var needed = _indexLevelKey - 1;
        // The cast keeps the fraction, so 15 of 20 keys give 0.75; a surplus of keys stops at 1.
        keys.Bar.Value = Math.Clamp((float)Keys / needed, 0, 1);
        keys.Text.Text = $"{Keys}/{needed}";
    }

    protected override void OnDisable() => instance.Clear(this);

    [Template("Prefabs/FindKey")]
    private static GameObject Build() => Popup.Window<FindKey>("FindKey", 600, 344, (window, popup) =>
    {
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -120);
        window.Title("FindKey/Title", Tone.Orange);
        window.Head("feature/popup/keys", 400);
        window.Close(popup.OnHide);
        popup.keys = panel.Progress(18, 70, 360);
        panel.Picture("ui/reward/key", -172, 72, 66);
        panel.Term("FindKey/Text", 0, -4, 520, 70, 25);
        var find = panel.WideButton("Find", 0, -100, 240, height: 84, click: popup.ClickFindKey);
        window.PopIn(find);
    });
}
