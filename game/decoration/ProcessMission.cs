namespace Talmoria;

/// <summary>How far the player has come with a mission of the decoration.</summary>
public sealed class ProcessMission
{
    public int ID { get; set; }

    public bool Builted { get; set; }

    public int Phase { get; set; }

    public bool BuyOtion1 { get; set; }

    public bool BuyOtion2 { get; set; }

    public bool BuyOtion3 { get; set; }

    /// <summary>Whether a look is owned.</summary>
    public bool Has(int look) => look switch { 1 => BuyOtion1, 2 => BuyOtion2, 3 => BuyOtion3, _ => false };

    public void Own(int look)
    {
        BuyOtion1 |= look == 1;
        BuyOtion2 |= look == 2;
        BuyOtion3 |= look == 3;
    }
}
