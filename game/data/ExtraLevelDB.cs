namespace Talmoria;

/// <summary>Whether a restaurant offers extra jobs.</summary>
public sealed class ExtraLevelDB
{
    public int IDRes { get; set; }

    public int StateOn { get; set; }
}
