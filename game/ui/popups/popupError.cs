namespace Talmoria;

/// <summary>Tells that something didn't work.</summary>
public sealed class popupError : PopupBase
{
    public override NamePopups GetNamePopup() => NamePopups.PopupError;

    [Template("Prefabs/PopupError")]
    private static GameObject Build() => Popup.Window<popupError>("PopupError", 560, 330, static (window, popup) =>
    {
        window.Title("Error/Title");
        window.Face("error");
        window.Close(popup.Hide);
        window.Panel.Term("Error/Text", 0, 30, 470, 110, 28);
        window.PopIn(window.Panel.WideButton("OK", 0, -100, 220, click: Kit.Closing(popup.Hide)));
    });
}
