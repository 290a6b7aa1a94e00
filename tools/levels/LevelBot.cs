namespace Talmoria.Levels;

/// <summary>Plays a level of the donut shop as a player does: one tap after the other on what is really on the screen, and now and then a wrong one.</summary>
public sealed class LevelBot(Skill skill)
{
    private const int Drink = 1;
    private const int Dough = 5;
    private const int TapsPerMiss = 25;

    /// <summary>For each dish what it is made from, and the item that adds the last topping.</summary>
    private static readonly Dictionary<int, (int From, int Item)> Recipes = new() { [3] = (2, 8), [4] = (2, 6), [5] = (3, 9), [6] = (4, 7) };

    private double nextTap;
    private int taps;
    private GameObject? again;

    private static GameManage Level => GameManage.Instance!;

    private static IEnumerable<StorageBase> Plates => Level.lstStorage.Where(static plate => plate.GameObject.ActiveInHierarchy);

    private static IEnumerable<ItemClickBase> Ovens => Level.LstItemClick.Skip(1).Take(4).Where(static oven => oven.GameObject.ActiveInHierarchy);

    /// <summary>Taps when it is time for it; to be called in every frame.</summary>
    public void Step()
    {
        if (Level == null || !GameSetting.isStartGame || GameSetting.isOnPause || Clock.Time < nextTap) return;
        if ((again ?? NextTarget()) is not { } target || !Taps.CanPress(target)) return;
        again = null;
        nextTap = Clock.Time + skill.SecondsPerTap;
        if (++taps % TapsPerMiss == 0) return;
        if (target.Get<ItemClickBase>() is { _clock.Burn: true } burnt && !burnt.onClick) (again, nextTap) = (target, Clock.Time + 0.2);
        Taps.Press(target);
    }

    private GameObject? NextTarget()
    {
        if (skill == Skill.Careless) return Level.LstItemClick[Dough].GameObject;
        var free = Plates.ToList();
        var missing = 0;
        foreach (var dish in Wanted())
        {
            if (dish == Drink)
            {
                if (Level.LstItemClick[0].Lstclock.Any(static glass => glass.isComplete)) return Level.LstItemClick[0].GameObject;
                continue;
            }
            if (free.Find(plate => plate.IDFood == dish) is { } ready) return ready.GameObject;
            if (StepTowards(dish, free) is { } topping) return topping;
            missing++;
        }
        if (Ovens.FirstOrDefault(static oven => oven._clock!.Burn) is { } burnt) return burnt.GameObject;
        var hasPlate = Plates.Any(static plate => !plate.isFull);
        if (hasPlate && Ovens.FirstOrDefault(static oven => oven._clock!.isComplete) is { } done) return done.GameObject;
        var baking = Ovens.Count(static oven => oven._clock!.isNull);
        return baking < Ovens.Count() && baking < missing + Plates.Count(static plate => !plate.isFull) ? Level.LstItemClick[Dough].GameObject : null;
    }

    // The least patient guest comes first.
    private static IEnumerable<int> Wanted() =>
        GameSetting.LstCustomerCreate.Where(static guest => guest is { isOrder: true, isServe: false }).OrderBy(static guest => guest.StatusObj.TimeLest.timeTemp).SelectMany(static guest => guest.ProductID);

    // A plate that is on the way to a dish is kept for it.
    private static GameObject? StepTowards(int dish, List<StorageBase> free)
    {
        while (Recipes.TryGetValue(dish, out var step))
        {
            if (free.Find(plate => plate.IDFood == step.From) is { } plate)
            {
                free.Remove(plate);
                return Level.LstItemClick[step.Item].GameObject;
            }
            dish = step.From;
        }
        return null;
    }
}
