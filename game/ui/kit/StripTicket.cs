namespace Talmoria;

/// <summary>Keeps counters in view above the popups for as long as its own popup is shown.</summary>
public sealed class StripTicket : Component
{
    public bool Coins { get; set; }

    public bool Gems { get; set; }

    public bool Hearts { get; set; }

    protected override void OnEnable() => UIController.Instance?.ShowStrip(Coins, Gems, Hearts, this);

    protected override void OnDisable() => MiniTopbar.Instance?.Release(this);
}
