using System.Globalization;

namespace Talmoria;

/// <summary>Tells that a level has all its stars, and leads to one that still has something to win.</summary>
public sealed class PopupNojob : PopupBase
{
    private Label Level = null!;

    public override NamePopups GetNamePopup() => NamePopups.Nojob;

    public override int GetPriority() => 10;

    /// <summary>Opens an extra job, or else the level that brings the player on.</summary>
    public void ClickFindKey()
    {
        AudioManage.instance.PlayButtonNormalClick();
        Hide();
        if (ManageLevelExtras.Instance?.ShowExtraLevel() != true) ManageLevel.Instance?.AutoShowLevelKey();
    }

    public void ClickClosed() => Hide();

    protected override void OnEnable() => Level.Text = string.Format(CultureInfo.InvariantCulture, Localization.Translate("Level1"), GameSetting.Num_Levels);

    [Template("Prefabs/PopupNojob")]
    private static GameObject Build() => Popup.Window<PopupNojob>("PopupNojob", 560, 370, (window, popup) =>
    {
        window.Face("cheer");
        popup.Level = window.Title("", Tone.Orange);
        window.Close(popup.ClickClosed);
        for (var i = -1; i <= 1; i++) window.Panel.Picture("ui/star", i * 112, i == 0 ? 48 : 32, i == 0 ? 120 : 100).GameObject.Add<ZoomStar>();
        var check = window.Panel.Picture("ui/check", 0, -40, 54);
        (check.Fill, check.FillOrigin) = (FillKind.Radial, FillOrigin.Top);
        check.GameObject.Add<CircleEffect>();
        window.PopIn(window.Panel.WideButton("Find", 0, -122, 240, click: popup.ClickFindKey));
    });
}
