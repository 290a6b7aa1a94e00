/*
 * Builds a notice with the same content as UINoAds, by way of FillNotice, under its own popup
 * name. Build keeps the backdrop for OnEnable and hands Hide to both buttons.
 */
namespace Talmoria;

/// <summary>Says that an ad couldn't be shown.</summary>
public sealed class RewaredInterAdsError : PopupBase
{
    private Image imgBlack = null!;

    public override NamePopups GetNamePopup() => NamePopups.RewaredInterAdsError;

    public override void Hide()
    {
        AudioManage.instance.PlayButtonClose();
        base.Hide();
    }

    protected override void OnEnable() => GameSetting.setAlphaBlack(imgBlack.GameObject, 0);

    /// <summary>
    /// The key differs from the class name, so the popup has to be created by this spelling.
    /// </summary>
    [Template("Prefabs/RewardedInterError")]
    private static GameObject Build() => Popup.Window<RewaredInterAdsError>("RewardedInterError", 560, 330, static (window, popup) =>
    {
        popup.imgBlack = window.Backdrop;
        UINoAds.FillNotice(window, popup.Hide);
    });
}
