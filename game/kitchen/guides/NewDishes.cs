namespace Talmoria;

/// <summary>
/// Shows how the dishes are made that nobody could order before this level: a sign marks what is new, and a hand points at each step, until a guest has
/// got one. At first all guests are patient meanwhile.
/// </summary>
public sealed class NewDishes : Component
{
    private const float Step = 0.2f;
    private const float SignSize = 58;

    /// <summary>Long enough to try a new dish in peace, too short to win by it.</summary>
    private const float LongestCalm = 12;

    private static readonly Vector2 SignPlace = new(-44, 46);

    private static Instance<NewDishes> instance;

    private readonly List<int> dishes = [];
    private GameObject? hand;
    private GameObject? sign;
    private CustomerObject? guest;
    private float calm = LongestCalm;

    /// <summary>A guest waits for a dish that the player makes for the first time, and hasn't waited long.</summary>
    public static bool IsTeaching => instance.Value is { calm: > 0, guest: { isServe: false } guest } && Alive(guest);

    /// <summary>The thing that the hand points at.</summary>
    public GameObject? Target { get; private set; }

    private static bool IsResting =>
        GameSetting.LevelState != LevelState.Playing || GameSetting.isOnPause
        || TutorialManage.Instance is { isTutorial: true } || GameLoop.Find<AutoTutorial>() is { showError: true };

    /// <summary>Teaches what opens at the chosen level, as long as that level wasn't won.</summary>
    public static void AddTo(ManageRestarant kitchen)
    {
        var restaurant = GameSetting.IDRestaurant;
        if (!Recipes.Restaurants.Contains(restaurant) || DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, GameSetting.Num_Levels) > 0) return;
        // The simplest dish shows what a new thing is good for.
        var shown = new HashSet<int>();
        int[] dishes = [.. Recipes.DishesOf(restaurant).Order().Where(dish =>
        {
            var things = Recipes.ThingsFor(restaurant, dish).ToArray();
            return things.All(thing => OpensAt(thing) <= GameSetting.Num_Levels) && things.Count(thing => OpensAt(thing) == GameSetting.Num_Levels && shown.Add(thing)) > 0;
        })];
        if (dishes.Length == 0) return;
        var lesson = kitchen.GameObject.Add<NewDishes>(lesson => lesson.dishes.AddRange(dishes));
        // In a new kitchen everything is new. A machine comes with what it makes, and one sign is enough for both.
        if (GameSetting.Num_Levels <= ResMap.dicRestaurant[restaurant].LevelStart) return;
        if (shown.Select(kitchen.PlaceOf).LastOrDefault(static place => place != null) is { } place) lesson.sign = Mark(place);

        int OpensAt(int thing) => kitchen.CheckLevelUpgradeItem(thing);
    }

    protected override void OnEnable()
    {
        instance.Set(this);
        Repeat(Look, Step, Step);
    }

    protected override void OnDisable()
    {
        instance.Clear(this);
        Cancel(Look);
        PointAt(null);
        sign?.Destroy();
    }

    private static GameObject Mark(GameObject place)
    {
        var sign = place.Parent!.Picture("ui/button/new", 0, 0, SignSize).GameObject;
        sign.Position = place.Position + SignPlace;
        sign.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("TableTop", 39));
        sign.TweenScale(1.25f, 0.45f).Forever(true);
        return sign;
    }

    private static bool HasGot(CustomerObject guest, int dish) =>
        (dish == guest.ID_Food1 || dish == guest.ID_Food2 || dish == guest.ID_Food3) && !guest.ProductID.Contains(dish);

    private void Look()
    {
        dishes.RemoveAll(static dish => GameSetting.LstCustomerCreate.Exists(guest => HasGot(guest, dish)));
        if (dishes.Count == 0)
        {
            Destroy();
            return;
        }
        if (IsResting)
        {
            PointAt(null);
            return;
        }
        guest = GameSetting.LstCustomerCreate.Find(guest => guest is { isOrder: true, isServe: false } && guest.ProductID.Exists(dishes.Contains));
        if (guest != null) calm -= Step;
        PointAt(guest == null ? null : Guides.Of(GameSetting.IDRestaurant).Next(WithWhatItUsesUp(guest.ProductID.Find(dishes.Contains)), ahead: false));
    }

    // A finished dish that somebody waits for is served before it gets toppings for somebody else.
    private static int[] WithWhatItUsesUp(int dish) =>
        GameManage.Instance!.FindReadyOrder(ready => ready != dish && Recipes.LeadsTo(GameSetting.IDRestaurant, ready, dish)) is > 0 and var first ? [first, dish] : [dish];

    private void PointAt(GameObject? target)
    {
        if (target != null) GameLoop.Find<AutoTutorial>()?.StartAgain();
        if (target == Target) return;
        Target = target;
        hand?.Destroy();
        hand = target == null ? null : AutoTutorial.Point(target, Vector2.Zero);
        // A stand is much larger than the glass that is taken from it.
        if (hand != null && target!.Get<ItemClickBase>()?.Lstclock.FirstOrDefault(static cup => cup.isComplete)?.ImgProduct is { } glass) hand.Position = glass.GameObject.Position;
    }
}
