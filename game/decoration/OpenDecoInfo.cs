/*
 * Builds a small popup from its template and writes into it the translated text with the unlock
 * level; both the close button and the wide button hide it.
 */
namespace Talmoria;

/// <summary>Tells at which level the decoration opens.</summary>
public sealed class OpenDecoInfo : PopupBase
{
    private Label txtTitle = null!;

    /// <summary>From which level on there is decoration.</summary>
    public static string OpensAt => string.Format(System.Globalization.CultureInfo.InvariantCulture, Localization.Translate("TusDecorate19"), GameSetting.LEVEL_UNLOCK_DECORATE);

    public override NamePopups GetNamePopup() => NamePopups.OpenDecoInfo;

    /// <summary>
    /// Build leaves the label empty and must have set txtTitle before; the text is put in anew at
    /// each enabling.
    /// </summary>
    protected override void OnEnable() => txtTitle.Text = OpensAt;

    [Template("Prefabs/Deco")]
    private static GameObject Build() => Popup.Window<OpenDecoInfo>("Deco", 500, 260, static (window, popup) =>
    {
        window.Title("Decorate/Decorate1_Name", Tone.Green);
        window.Close(popup.Hide);
        window.Face("coming_soon", 360);
        popup.txtTitle = window.Panel.Text("", 0, 22, 430, 70, 30);
        window.PopIn(window.Panel.WideButton("F10", 0, -64, 200, click: Kit.Closing(popup.Hide)));
    });
}
