namespace Talmoria;

/// <summary>A popup with offers on the map.</summary>
public abstract class OfferPopup : PopupBase
{
    /// <summary>The name by which reports know it.</summary>
    protected abstract string Report { get; }

    public void ClosePopup()
    {
        if (!Alive(this) || !GameObject.ActiveInHierarchy) return;
        AudioManage.instance.PlayButtonClose();
        ByteBrewTracking.TrackIAPPopupClose(Report, ByteBrewTracking._typeShow, OfferKit.Map);
        EventDispatcher.Instance.Dispatch(EventName.ShowNavi, null);
        Leave();
    }

    public override void Hide() => ClosePopup();

    /// <summary>Takes the popup from the screen.</summary>
    protected virtual void Leave() => base.Hide();

    protected override void OnEnable()
    {
        EventDispatcher.Instance.Dispatch(EventName.HideNavi, null);
        ByteBrewTracking.TrackIAPPopupShow(Report, UIMapHandle.isClickPopUp ? "CLICK_OPEN" : "AUTO_POP", OfferKit.Map);
    }
}
