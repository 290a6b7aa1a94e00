namespace Talmoria;

/// <summary>The kind of a timed station: three for drinks, the others cook.</summary>
public enum TypeClock
{
    NUOC1, NUOC2, NUOC3, PAN1, PAN2, PAN3, PAN4, PAN5, PAN6, PAN7,
    PAN8, PAN9, PAN10,
}
