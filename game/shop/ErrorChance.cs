namespace Talmoria;

/// <summary>Says that the old coins don't suffice.</summary>
public sealed class ErrorChance : PopupBase
{
    private static Instance<ErrorChance> instance;

    /// <summary>Whether the player is being told.</summary>
    public static bool Showing => instance.Value != null;

    public override NamePopups GetNamePopup() => NamePopups.ErrorChance;

    protected override void OnWake() => instance.Set(this);

    [Template("Prefabs/ErrorChanceCoin")]
    private static GameObject Build() => Popup.Window<ErrorChance>("ErrorChance", 560, 280, static (window, popup) =>
    {
        window.Title("Upgrade/NotEnoughCoins", Tone.Orange);
        window.Face("error");
        window.Panel.Term("ErrorChance/Text", 0, 26, 460, 72, 28);
        window.PopIn(window.Panel.WideButton("OK", 0, -70, 210, click: Kit.Closing(popup.Hide)));
        window.Close(popup.Hide);
    });
}
