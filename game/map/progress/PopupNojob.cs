/*
 * Fills a small window with the current level's number and a button whose words and action both
 * depend on whether an extra job waits. OnEnable sets the texts each time it is shown, and
 * ClickFindKey closes the window before it leads on through ManageLevelExtras or ManageLevel.
 */
using System.Globalization;

namespace Talmoria;

/// <summary>Tells that a level has all its stars, and leads to one that still has something to win.</summary>
public sealed class PopupNojob : PopupBase
{
    private Label Level = null!;
    private Label wayOn = null!;

    public override NamePopups GetNamePopup() => NamePopups.Nojob;

    public override int GetPriority() => 10;

    /// <summary>Opens an extra job, or else the level that brings the player on.</summary>
    public void ClickFindKey()
    {
        AudioManage.instance.PlayButtonNormalClick();
        Hide();
        // Comparing with true also covers a missing ManageLevelExtras: both null and false lead to
        // the next useful level.
        if (ManageLevelExtras.Instance?.ShowExtraLevel() != true) ManageLevel.Instance?.AutoShowLevelKey();
    }

    public void ClickClosed() => Hide();

    protected override void OnEnable()
    {
        Level.Text = string.Format(CultureInfo.InvariantCulture, Localization.Translate("Level1"), GameSetting.Num_Levels);
        // Extra jobs come first here as in ClickFindKey; changing the order in one place only
        // would make the button promise something else than it does.
        wayOn.Text = ManageLevelExtras.Waiting > 0 ? Localization.Translate("LevelScreen/ExtraRound") : ManageLevel.NameOfWayOn;
    }

    [Template("Prefabs/PopupNojob")]
    private static GameObject Build() => Popup.Window<PopupNojob>("PopupNojob", 560, 420, (window, popup) =>
    {
        window.Face("cheer");
        // Left empty, as is the button's label below, until OnEnable writes them.
        popup.Level = window.Title("", Tone.Orange);
        window.Close(popup.ClickClosed);
        // Places stars at -112, 0 and 112; the middle one sits higher and is larger, 120 against
        // 100.
        for (var i = -1; i <= 1; i++) window.Panel.Picture("ui/star", i * 112, i == 0 ? 74 : 58, i == 0 ? 120 : 100).GameObject.Add<ZoomStar>();
        var check = window.Panel.Picture("ui/check", 0, -14, 54);
        (check.Fill, check.FillOrigin) = (FillKind.Radial, FillOrigin.Top);
        check.GameObject.Add<CircleEffect>();
        window.Panel.Term("LevelDone/Stars", 0, -68, 480, 40, 26);
        var button = window.Panel.WideButton("", 0, -146, 260, click: popup.ClickFindKey);
        popup.wayOn = button.GameObject.Text("", 0, 4, 220, 64, 36, "Green");
        window.PopIn(button);
    });
}
