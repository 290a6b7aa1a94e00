namespace Talmoria;

/// <summary>Tells from which level on players meet each other.</summary>
public sealed class popupUnlockSocial : PopupBase
{
    public override NamePopups GetNamePopup() => NamePopups.PopupUnlockSocial;

    [Template("Prefabs/PopupUnlockSocial")]
    private static GameObject Build() => Popup.Window<popupUnlockSocial>("PopupUnlockSocial", 600, 330, static (window, popup) =>
    {
        Pictures.Load("feature");
        window.Panel.AnchoredPosition = new Vector2(0, -90);
        window.Panel.Picture("feature/title/team", 0, 272, 400).GameObject.Index = 1;
        window.Title("UISocial/TabMyTeam", Tone.Blue, 420);
        window.Panel.Text("", 0, 34, 500, 100, 30).GameObject.Add<I18nText>(static text =>
        {
            text.key = "ContentUnlockSocial";
            text.i18n_params.Add(new KeyValueObj("LEVEL", $"{GameSetting.LEVEL_UNLOCK_SOCIAL}"));
        });
        window.PopIn(window.Panel.WideButton("OK", 0, -92, 220, click: Kit.Closing(popup.Hide)));
        window.Close(popup.Hide);
    });
}
