namespace Talmoria.Levels;

/// <summary>Plays a level as a player does: one tap after the other on what is really on the screen, on good and on bad days, and now and then beside it or too late.</summary>
public sealed class LevelBot
{
    /// <summary>The part by which a day is better or worse than others at most, and a tap quicker or slower.</summary>
    private const float DaysDiffer = 0.35f;
    private const float TapsDiffer = 0.35f;

    /// <summary>The moment of a level at which somebody who doesn't look all the time looks away.</summary>
    private const double Interruption = 25;

    private readonly Skill skill;
    private readonly Random chance;
    private readonly Guide guide;
    private readonly double form;
    private double began;
    private double lastTap;
    private double nextTap;
    private bool wasAway;
    private double idle;
    private double idleAtLastTap;
    private GameObject? again;

    public LevelBot(Skill skill)
    {
        this.skill = skill;
        chance = new Random(Chance.Range(0, int.MaxValue));
        guide = Guides.Of(GameSetting.IDRestaurant);
        // Most days are like others.
        form = (About(DaysDiffer) + About(DaysDiffer)) / 2;
    }

    /// <summary>The part of the time, from the opening of the kitchen to the last tap, in which there was nothing to do but wait.</summary>
    public double Idle => lastTap > began ? idleAtLastTap / (lastTap - began) : 0;

    private static GameManage Level => GameManage.Instance!;

    /// <summary>Taps when it is time for it; to be called in every frame.</summary>
    public void Step()
    {
        if (Level == null || !GameSetting.isStartGame || GameSetting.isOnPause) return;
        if (began == 0) began = Clock.Time;
        if (!wasAway && Clock.Time > began + Interruption) (wasAway, nextTap) = (true, Math.Max(nextTap, Clock.Time + skill.Away));
        if (Clock.Time < nextTap) return;
        if ((again ?? NextTarget()) is not { } target || !Taps.CanPress(target))
        {
            idle += Clock.Delta;
            return;
        }
        var isSecondTap = again != null;
        again = null;
        (lastTap, idleAtLastTap) = (Clock.Time, idle);
        nextTap = Clock.Time + skill.SecondsPerTap * form * About(TapsDiffer);
        if (chance.NextDouble() < skill.Lapses) nextTap += 1 + 2 * chance.NextDouble();
        if (chance.NextDouble() < skill.Misses) return;
        if (!isSecondTap && IsWaste(target)) (again, nextTap) = (target, Clock.Time + 0.2);
        Taps.Press(target);
    }

    // Two quick taps throw away what is burnt or wanted by nobody.
    private static bool IsWaste(GameObject target) =>
        target.Get<ItemClickBase>() is { _clock.Burn: true } || (target.Get<StorageBase>() is { isFull: true } plate && !Wanted().Contains(plate.IDFood));

    private double About(float part) => 1 + part * (2 * chance.NextDouble() - 1);

    private GameObject? NextTarget() => skill == Skill.Careless ? Level.LstItemClick[guide.Lines[0].Raw].GameObject : guide.Next(Wanted());

    // The least patient guest comes first.
    private static IEnumerable<int> Wanted() =>
        GameSetting.LstCustomerCreate.Where(static guest => guest is { isOrder: true, isServe: false })
            .OrderBy(static guest => guest.StatusObj.TimeLest.timeTemp)
            .SelectMany(static guest => guest.ProductID);
}
