namespace Talmoria;

/// <summary>Says that the old coins don't suffice.</summary>
public sealed class ErrorChance : PopupBase
{
    private static Instance<ErrorChance> instance;

    private GameObject imgBlack = null!;

    /// <summary>Whether the player is being told.</summary>
    public static bool Showing => instance.Value != null;

    public override NamePopups GetNamePopup() => NamePopups.ErrorChance;

    public override void Hide()
    {
        AudioManage.instance.PlayButtonClose();
        base.Hide();
    }

    protected override void OnWake() => instance.Set(this);

    protected override void OnEnable() => GameSetting.setAlphaBlack(imgBlack, 0);

    [Template("Prefabs/ErrorChanceCoin")]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        return Popup.Window<ErrorChance>("ErrorChance", 560, 410, static (window, popup) =>
        {
            popup.imgBlack = window.Backdrop.GameObject;
            var panel = window.Panel;
            panel.Rays(0, 52, 290);
            var picture = panel.Picture("feature/popup/error", 0, 56, 236);
            window.Title("Upgrade/NotEnoughCoins", Tone.Orange);
            panel.Term("ErrorChance/Text", 0, -66, 460, 66, 26);
            window.PopIn(picture, panel.WideButton("OK", 0, -146, 210, click: popup.Hide));
            window.Close(popup.Hide);
        });
    }
}
