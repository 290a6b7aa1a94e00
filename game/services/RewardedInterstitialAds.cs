/*
 * Builds a small notice whose words come from UINoAds.FillNotice. The close button and OK both
 * lead to Hide, which plays the closing sound and then lets the base class close the popup.
 */
namespace Talmoria;

/// <summary>Says that there is no ad with a reward between two levels.</summary>
public sealed class RewardedInterstitialAds : PopupBase
{
    private Image imgBlack = null!;

    public override NamePopups GetNamePopup() => NamePopups.RewardedInterstitialAds;

    public override void Hide()
    {
        AudioManage.instance.PlayButtonClose();
        base.Hide();
    }

    protected override void OnEnable() => GameSetting.setAlphaBlack(imgBlack.GameObject, 0);

    [Template("Prefabs/RewardedInterstitialAds")]
    private static GameObject Build() => Popup.Window<RewardedInterstitialAds>("RewardedInterstitialAds", 560, 330, static (window, popup) =>
    {
        // OnEnable reads this field, so it has to be set while the window is built.
        popup.imgBlack = window.Backdrop;
        UINoAds.FillNotice(window, popup.Hide);
    });
}
