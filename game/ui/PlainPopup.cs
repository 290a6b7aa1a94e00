using System.Text.RegularExpressions;

namespace Talmoria;

/// <summary>A window with nothing but its name, for every popup that has no template of its own.</summary>
public sealed partial class PlainPopup : PopupBase
{
    private Label title = null!;
    private Label message = null!;
    private Image face = null!;

    /// <summary>Tells of a trouble instead of something that comes soon.</summary>
    public void Tell(string headTerm, string textTerm)
    {
        title.Bind(headTerm);
        message.Bind(textTerm);
        face.PictureName = "feature/popup/error";
    }

    /// <summary>A new, hidden window named after a template path.</summary>
    public static GameObject Create(string path, GameObject parent)
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        var popup = Popup.Window<PlainPopup>(name, 460, 300, (window, plain) =>
        {
            plain.title = window.Title("");
            plain.title.Text = WordStart().Replace(name, " $1").Trim();
            plain.face = window.Face("coming_soon", 340);
            window.Close(plain.Hide);
            plain.message = window.Panel.Term("Coming soon", 0, 27, 400, 84, 30);
            window.PopIn(window.Panel.WideButton("OK", 0, -60, 200, click: plain.Hide));
        });
        popup.SetActive(false);
        popup.Name += "(Clone)";
        popup.SetParent(parent);
        return popup;
    }

    [GeneratedRegex("(?<=[a-z])([A-Z])|_")]
    private static partial Regex WordStart();
}
