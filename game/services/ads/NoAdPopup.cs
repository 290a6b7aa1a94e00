namespace Talmoria;

/// <summary>Says that there is no ad to watch now, in the same words for every way in which one can fail.</summary>
public abstract class NoAdPopup : PopupBase
{
    protected static GameObject Build<T>(string name) where T : NoAdPopup, new() => Popup.Window<T>(name, 560, 330, static (window, popup) =>
    {
        window.Face("error");
        window.Title("Error/Title");
        window.Close(popup.Hide);
        window.Panel.Term("UINoAds/Text", 0, 30, 470, 110, 28);
        window.PopIn(window.Panel.WideButton("OK", 0, -92, 220, click: Kit.Closing(popup.Hide)));
    });
}
