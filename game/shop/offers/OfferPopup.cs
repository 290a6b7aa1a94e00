namespace Talmoria;

/// <summary>A popup with offers on the map.</summary>
public abstract class OfferPopup : PopupOnMap
{
    /// <summary>The name by which reports know it.</summary>
    protected abstract string Report { get; }

    public void ClosePopup()
    {
        if (!Alive(this) || !GameObject.ActiveInHierarchy) return;
        ByteBrewTracking.TrackIAPPopupClose(Report, ByteBrewTracking._typeShow, OfferKit.Map);
        Leave();
    }

    public override void Hide() => ClosePopup();

    /// <summary>Takes the popup from the screen.</summary>
    protected virtual void Leave() => base.Hide();

    protected override void OnEnable()
    {
        ByteBrewTracking.TrackIAPPopupShow(Report, UIMapHandle.isClickPopUp ? "CLICK_OPEN" : "AUTO_POP", OfferKit.Map);
    }
}
