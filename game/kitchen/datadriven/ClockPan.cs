namespace Talmoria;

/// <summary>One of the first pans of a kitchen that is described by data alone.</summary>
public sealed class ClockPan : ClockBase
{
    private readonly StationSteps steps;

    /// <summary>The upgrade item of the food.</summary>
    public int idItem;

    /// <summary>Seconds of the animation that cooks.</summary>
    public float timeAnim;

    public ClockPan() => steps = new StationSteps
    {
        CookTime = () => TimeCook,
        Sound = () => _typeClock == TypeClock.PAN1 ? ManageSoundPan1.Instance : ManageSoundPan2.Instance,
        Cooking = new StationPlay(() => Food("song"), true, () => timeAnim / TimeCook),
        Ready = new StationPlay(() => Food("chin")),
        Burnt = new StationPlay(() => Food("chay")),
        Taken = new StationPlay(() => Food("empty")),
        SmokesBurnt = true,
    };

    protected override StationSteps? Steps => Cooks ? steps : null;

    private bool Cooks => _typeClock is TypeClock.PAN1 or TypeClock.PAN2;

    public override void SetData()
    {
        (TimeCook, TimeBurnt) = _typeClock switch
        {
            TypeClock.PAN1 => (Common.Res_TimeCookPan2, Common.Res_TimeBurntPan2),
            TypeClock.PAN2 or TypeClock.PAN3 => (Common.Res_TimeCookPan3, Common.Res_TimeBurntPan3),
            TypeClock.PAN4 => (Common.Res_TimeCookPan4, Common.Res_TimeBurntPan4),
            _ => (TimeCook, TimeBurnt),
        };
        if (!Cooks) return;
        TimeBurnt *= LossesInRow.Patience;
        ObjProduct?.GameObject.SetActive(true);
        base.SetData();
    }

    public override void Dozadud()
    {
        base.Dozadud();
        if (Cooks) return;
        // Nothing was in it that could burn now.
        isNull = isOpenClock = false;
        GameObject.SetActive(false);
    }

    private string Food(string state) => $"Lv{LevelOf(idItem)}_{state}";
}
