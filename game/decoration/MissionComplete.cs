namespace Talmoria;

/// <summary>Congratulates on a mission, and tells where the cards for the next one come from.</summary>
public sealed class MissionComplete : PopupOnMap
{
    private Label txtCongratulation = null!;

    public override NamePopups GetNamePopup() => NamePopups.MissionComplete;

    public void OnClickCloseButton() => Hide();

    protected override void OnEnable() => txtCongratulation.Text = Localization.Translate("Congrat");

    [Template("Prefabs/MissionComplete")]
    private static GameObject Build() => Popup.Window<MissionComplete>("MissionComplete", 560, 290, static (window, popup) =>
    {
        window.Face("cards");
        popup.txtCongratulation = window.Title("", Tone.Green);
        window.Close(popup.OnClickCloseButton);
        window.Panel.Term("MoreCard2", 0, 28, 480, 90, 28);
        window.PopIn(window.Panel.WideButton("F10", 0, -72, 220, click: Kit.Closing(popup.OnClickCloseButton)));
    });
}
