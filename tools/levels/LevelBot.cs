namespace Talmoria.Levels;

/// <summary>Plays a level as a player does: one tap after the other on what is really on the screen, and now and then a wrong one.</summary>
public sealed class LevelBot(Skill skill)
{
    private const int TapsPerMiss = 25;

    private readonly Guide guide = Guides.Of(GameSetting.IDRestaurant);
    private double nextTap;
    private int taps;
    private GameObject? again;

    private static GameManage Level => GameManage.Instance!;

    /// <summary>Taps when it is time for it; to be called in every frame.</summary>
    public void Step()
    {
        if (Level == null || !GameSetting.isStartGame || GameSetting.isOnPause || Clock.Time < nextTap) return;
        if ((again ?? NextTarget()) is not { } target || !Taps.CanPress(target)) return;
        var isSecondTap = again != null;
        again = null;
        nextTap = Clock.Time + skill.SecondsPerTap;
        if (++taps % TapsPerMiss == 0) return;
        if (!isSecondTap && IsWaste(target)) (again, nextTap) = (target, Clock.Time + 0.2);
        Taps.Press(target);
    }

    // Two quick taps throw away what is burnt or wanted by nobody.
    private static bool IsWaste(GameObject target) => target.Get<ItemClickBase>() is { _clock.Burn: true } || (target.Get<StorageBase>() is { isFull: true } plate && !Wanted().Contains(plate.IDFood));

    private GameObject? NextTarget() => skill == Skill.Careless ? Level.LstItemClick[guide.Lines[0].Raw].GameObject : guide.Next(Wanted());

    // The least patient guest comes first.
    private static IEnumerable<int> Wanted() =>
        GameSetting.LstCustomerCreate.Where(static guest => guest is { isOrder: true, isServe: false }).OrderBy(static guest => guest.StatusObj.TimeLest.timeTemp).SelectMany(static guest => guest.ProductID);
}
