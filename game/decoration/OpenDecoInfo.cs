namespace Talmoria;

/// <summary>Tells at which level the decoration opens.</summary>
public sealed class OpenDecoInfo : PopupBase
{
    private GameObject imgBlack = null!;
    private Label txtTitle = null!;

    public override NamePopups GetNamePopup() => NamePopups.OpenDecoInfo;

    public override void Hide()
    {
        AudioManage.instance.PlayButtonClose();
        base.Hide();
    }

    protected override void OnEnable()
    {
        GameSetting.setAlphaBlack(imgBlack, 0);
        txtTitle.Text = string.Format(System.Globalization.CultureInfo.InvariantCulture, Localization.Translate("TusDecorate19"), GameSetting.LEVEL_UNLOCK_DECORATE);
    }

    [Template("Prefabs/Deco")]
    private static GameObject Build() => Popup.Window<OpenDecoInfo>("Deco", 500, 340, static (window, popup) =>
    {
        popup.imgBlack = window.Backdrop.GameObject;
        window.Title("Decorate/Decorate1_Name", Tone.Green);
        window.Close(popup.Hide);
        var icon = window.Panel.Picture("ui/reward/decoration", 0, 48, 130);
        popup.txtTitle = window.Panel.Text("", 0, -44, 430, 60, 28);
        window.PopIn(icon, window.Panel.WideButton("F10", 0, -114, 200, click: popup.Hide));
    });
}
