namespace Talmoria;

/// <summary>Asks for the player's name; who writes none gets the suggested one.</summary>
public sealed class NamePopup : PopupBase
{
    private const int LongestName = 12;

    public Label NameRandom = null!;
    public InputField NameIput = null!;
    public Button btnConfirm = null!;

    public override NamePopups GetNamePopup() => NamePopups.NameUser;

    public void clickConfirm()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (NameIput.Text.Trim().Length == 0) NameIput.Text = NameRandom.Text;
        StoredSettings.SetText("NamePlayer", NameIput.Text.Trim());
        Hide();
    }

    protected override void OnEnable()
    {
        NameRandom.Text = $"Chef {Chance.Range(100, 1000)}";
    }

    [Template("Prefabs/NamePopup")]
    private static GameObject Build() => Popup.Window<NamePopup>("NamePopup", 560, 330, static (window, popup) =>
    {
        window.Title("Name/Title");
        window.Face("name");
        window.Close(popup.Hide);
        popup.NameIput = window.Panel.Input("", 0, 28, 380, 68, LongestName);
        popup.NameRandom = popup.NameIput.Placeholder!.Get<Label>()!;
        popup.btnConfirm = window.Panel.WideButton("OK", 0, -92, 220, click: popup.clickConfirm);
        window.PopIn(popup.btnConfirm);
    });
}
