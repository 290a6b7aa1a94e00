/*
 * Builds a window with a title and one explaining text; it keeps no state of its own, and its
 * buttons only lead to hiding it.
 */
namespace Talmoria;

/// <summary>Explains bonus levels.</summary>
public sealed class TutBonusLevel : PopupBase
{
    public override NamePopups GetNamePopup() => NamePopups.PopupTutBonusLevel;

    /// <summary>
    /// The close button and the wide button are both bound to this, so whatever is added here runs
    /// for either.
    /// </summary>
    public void ClickBtnClose() => Hide();

    [Template("Prefabs/PopupTutBonusLevel")]
    private static GameObject Build() => Popup.Window<TutBonusLevel>("PopupTutBonusLevel", 640, 300, (window, popup) =>
    {
        window.Panel.AnchoredPosition = new Vector2(0, -130);
        window.Head("feature/title/tournament", 400, -14);
        window.Title("Levsreen13", Tone.Red);
        window.Close(popup.ClickBtnClose);
        window.Panel.Term("EventLevelPlay/Info", 0, 28, 560, 90, 28);
        window.PopIn(window.Panel.WideButton("LetGo", 0, -76, 260, height: 84, click: Kit.Closing(popup.ClickBtnClose)));
    });
}
