namespace Talmoria;

/// <summary>What a kind of station does when it starts, when its food is ready, when it burns and when it is taken.</summary>
public sealed class StationSteps
{
    public required Func<float> CookTime { get; init; }

    /// <summary>Stations that never burn have none.</summary>
    public Func<float>? BurnTime { get; init; }

    public required Func<StationSound?> Sound { get; init; }

    /// <summary>Where the animations play; the product of the station by default.</summary>
    public Func<ClockBase, Rig?> Rig { get; init; } = static clock => clock.ObjProduct;

    public StationPlay? Cooking { get; init; }

    public StationPlay? Ready { get; init; }

    public StationPlay? Burnt { get; init; }

    public StationPlay? Taken { get; init; }

    /// <summary>Smoke rises from burnt food.</summary>
    public bool SmokesBurnt { get; init; }

    /// <summary>Puts the whole batch somewhere; the station stops then and waits for its next start.</summary>
    public Action<ClockBase>? Batch { get; init; }

    /// <summary>The batch comes onto the plates, where toppings can wait for it.</summary>
    public bool FillsPlates { get; init; }

    public void Start(ClockBase clock)
    {
        Sound()?.CheckPlaySound();
        clock.TimeCook = CookTime();
        clock.FillsPlates = FillsPlates;
        if (BurnTime != null) clock.TimeBurnt = BurnTime() * LossesInRow.Patience;
        clock.item?.SetActive(true);
        if (Batch == null) clock._clockEffect?.OnPlayEffect1();
        Cooking?.On(Rig(clock));
        clock.StateSmoke(true);
        clock.StateBurn(false);
    }

    public void MakeReady(ClockBase clock)
    {
        clock._clockEffect?.OnPlayEffect2();
        clock.GameObject.Parent?.Get<ItemClickEffect>()?.OnClick();
        Ready?.On(Rig(clock));
        Batch?.Invoke(clock);
        clock.isComplete = true;
        Sound()?.CheckStopSound();
        if (Batch != null) clock.GameObject.SetActive(false);
    }

    public void Burn(ClockBase clock)
    {
        Sound()?.PlayBurnedSound();
        Burnt?.On(Rig(clock));
        clock.StateSmoke(false);
        clock.StateBurn(SmokesBurnt);
        clock.Burn = true;
    }

    public void Take(ClockBase clock)
    {
        clock.StateSmoke(false);
        Taken?.On(Rig(clock));
    }
}
