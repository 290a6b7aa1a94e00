namespace Talmoria;

/// <summary>A popup for which the counters and buttons around the map make room for as long as it is shown.</summary>
public abstract class PopupOnMap : PopupBase
{
    public override bool ClearsMap => true;
}
