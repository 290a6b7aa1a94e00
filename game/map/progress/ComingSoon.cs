namespace Talmoria;

/// <summary>Tells that something isn't there yet.</summary>
public sealed class ComingSoon : PopupBase
{
    public override NamePopups GetNamePopup() => NamePopups.ComingSoon;

    [Template("Prefabs/ComingSoon")]
    private static GameObject Build() => Popup.Window<ComingSoon>("ComingSoon", 560, 330, (window, popup) =>
    {
        window.Title("Coming soon");
        window.Face("coming_soon");
        window.Close(popup.Hide);
        window.Panel.Term("ContentComingsoon", 0, 30, 470, 130, 28);
        window.PopIn(window.Panel.WideButton("OK", 0, -100, 220, click: Kit.Closing(popup.Hide)));
    });
}
