namespace Talmoria;

/// <summary>A popup for which the counters and buttons around the map make room until it closes.</summary>
public abstract class PopupOnMap : PopupBase
{
    public override void Hide()
    {
        EventDispatcher.Instance.Dispatch(EventName.ShowNavi, null);
        base.Hide();
    }

    protected override void OnEnable() => EventDispatcher.Instance.Dispatch(EventName.HideNavi, null);
}
