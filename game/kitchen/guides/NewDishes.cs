namespace Talmoria;

/// <summary>Shows how the dishes are made that nobody could order before this level: a hand points at each step, until a guest has got one.</summary>
public sealed class NewDishes : Component
{
    private const float Step = 0.2f;

    private readonly List<int> dishes = [];
    private GameObject? hand;

    /// <summary>The thing that the hand points at.</summary>
    public GameObject? Target { get; private set; }

    private static bool IsResting => GameSetting.LevelState != LevelState.Playing || GameSetting.isOnPause || TutorialManage.Instance is { isTutorial: true } || GameLoop.Find<AutoTutorial>() is { showError: true };

    /// <summary>Teaches what opens at the chosen level, as long as that level wasn't won.</summary>
    public static void AddTo(ManageRestarant kitchen)
    {
        var restaurant = GameSetting.IDRestaurant;
        if (!Recipes.Restaurants.Contains(restaurant) || DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, GameSetting.Num_Levels) > 0) return;
        // The simplest dish shows what a new thing is good for.
        var shown = new HashSet<int>();
        int[] dishes = [.. Recipes.DishesOf(restaurant).Order().Where(dish =>
        {
            var things = Recipes.FoodsOf(restaurant, dish).Concat(Recipes.StationsOf(restaurant, dish)).ToArray();
            return things.All(thing => kitchen.CheckLevelUpgradeItem(thing) <= GameSetting.Num_Levels) && things.Count(thing => kitchen.CheckLevelUpgradeItem(thing) == GameSetting.Num_Levels && shown.Add(thing)) > 0;
        })];
        if (dishes.Length > 0) kitchen.GameObject.Add<NewDishes>(lesson => lesson.dishes.AddRange(dishes));
    }

    protected override void OnEnable() => Repeat(Look, Step, Step);

    protected override void OnDisable()
    {
        Cancel(Look);
        PointAt(null);
    }

    private void Look()
    {
        dishes.RemoveAll(static dish => GameSetting.LstCustomerCreate.Exists(guest => (dish == guest.ID_Food1 || dish == guest.ID_Food2 || dish == guest.ID_Food3) && !guest.ProductID.Contains(dish)));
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
        var guest = GameSetting.LstCustomerCreate.Find(guest => guest is { isOrder: true, isServe: false } && guest.ProductID.Exists(dishes.Contains));
        PointAt(guest == null ? null : Guides.Of(GameSetting.IDRestaurant).Next([guest.ProductID.Find(dishes.Contains)], ahead: false));
    }

    private void PointAt(GameObject? target)
    {
        if (target != null) GameLoop.Find<AutoTutorial>()?.StartAgain();
        if (target == Target) return;
        Target = target;
        hand?.Destroy();
        hand = target == null ? null : AutoTutorial.Point(target, Vector2.Zero);
    }
}
