namespace Talmoria;

// The button, which says what the next spin costs.
public sealed partial class SpinWheel
{
    private SpinPrice price;
    private Label txtFree = null!;
    private GameObject objSpinCoins = null!;
    private Image imgIconbtnSpin = null!;
    private Label txtCoins = null!;
    private Label txtToday = null!;

    /// <summary>Takes the place of the free spins while there is none to be had.</summary>
    private GameObject objSpinGems = null!;
    private Label txtSpinGems = null!;
    private GameObject objWait = null!;
    private Localize txtWait = null!;

    /// <summary>Pays for the spin as the button says. When that has changed meanwhile, the player sees the new price first.</summary>
    public void ClickSpin()
    {
        if (Spin) return;
        AudioManage.instance.PlayButtonNormalClick();
        var agreed = price;
        UpdateUISpinWheel();
        if (price != agreed) return;
        switch (price)
        {
            case SpinPrice.Free: WheelSpins.UseFree(); break;
            case SpinPrice.OfVideo: WheelSpins.UseOfVideo(); break;
            case SpinPrice.Video: OnclickBtnWatchAds(); return;
            case SpinPrice.Gems when !PayGems(): return;
        }
        DoSpin();
    }

    private static bool PayGems()
    {
        if (!UIController.HasGems(Common.SpinWheelGems)) return false;
        GameConstan.AddGem("BUY_SPIN_WHEEL", "Spent", "Spin wheel", -Common.SpinWheelGems, false);
        RewardFlight.RefreshCounters();
        return true;
    }

    // Whoever has watched it has asked for a spin already.
    private void OnclickBtnWatchAds() => VideoOffer.Watch("Rw_SpinWheel", "Ads_Spinwheel", () =>
    {
        MyFirebaseTracking.TrackAdsSpinWheel();
        WheelSpins.AddVideo();
        StoredSettings.Flush();
        if (!Alive(this)) return;
        UpdateUISpinWheel();
        WheelSpins.UseOfVideo();
        DoSpin();
    });

    // A pause or a day may end while the wheel is open.
    private void CheckTimeAds()
    {
        GameController.Instance?.CheckLastTimeLogin();
        if (!Spin) UpdateUISpinWheel();
    }

    private void UpdateUISpinWheel()
    {
        price = WheelSpins.Next;
        btnSpin.Interactable = true;
        var isFree = price is SpinPrice.Free or SpinPrice.OfVideo;
        txtFree.GameObject.SetActive(isFree);
        objSpinCoins.SetActive(!isFree);
        var (free, ofAll) = price == SpinPrice.Free ? (WheelSpins.FreeLeft, Common.maxFreeSpin) : (WheelSpins.OfVideo, Common.QuantitySpinAfterWatchAds);
        txtFree.Text = Localization.Translate("SpinWheel/FreeSpin") + (ofAll > 1 ? $" ({free}/{ofAll})" : "");
        imgIconbtnSpin.PictureName = price == SpinPrice.Video ? "ui/icon/video" : "ui/reward/gem";
        txtCoins.Text = price == SpinPrice.Video ? Localization.Translate("SpinWheel/Spin") : $"{Common.SpinWheelGems}";
        CountToday();
        var takesGems = price == SpinPrice.Gems;
        txtToday.GameObject.SetActive(!takesGems);
        objSpinGems.SetActive(takesGems);
        txtSpinGems.Text = $"{Common.SpinWheelGems}";
        objWait.SetActive(takesGems);
        txtWait.Term = WheelSpins.IsVideoNext ? "SpinWheel/NextVideo" : "SpinWheel/NextFree";
    }

    private void CountToday() => txtToday.Text = price == SpinPrice.Free
        ? $"{Localization.Translate("SpinWheel/Today")} {WheelSpins.FreeLeft}"
        : $"{Localization.Translate("SpinWheel/Videos")} {WheelSpins.VideosLeft}";
}
