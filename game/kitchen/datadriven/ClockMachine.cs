namespace Talmoria;

/// <summary>A machine that makes up to three portions at once, in a kitchen that is described by data alone.</summary>
public sealed class ClockMachine : ClockBase
{
    private readonly StationSteps steps;

    /// <summary>The upgrade item of the machine: its level is the number of portions.</summary>
    public int IdMachine;

    /// <summary>The upgrade item of what it makes.</summary>
    public int IdFood;

    public ClockMachine() => steps = new StationSteps
    {
        CookTime = static () => Common.Res_TimeCookPan4,
        Sound = static () => ManageSoundPan4.Instance,
        Cooking = new StationPlay(() => $"Lv{LevelOf(IdFood)}"),
        Ready = new StationPlay(() => $"open{LevelOf(IdMachine)}"),
        Batch = machine => TapVerbs.FillPortions(machine, LevelOf(IdMachine), static _ => { }),
    };

    protected override StationSteps? Steps => _typeClock == TypeClock.PAN4 ? steps : null;

    public override void SetData()
    {
        if (Steps != null) ObjProduct?.Initialize();
        base.SetData();
    }
}
