namespace Talmoria;

/// <summary>The scene in which levels are played.</summary>
public static class GameplayScene
{
    [Scene(6, "SceneGamePlay")]
    private static IEnumerator<Wait> Build(Scene scene)
    {
        if (GameSetting.IDRestaurant == 0) LevelStart.Choose(1);
        Bundles.Load("common");
        Bundles.Load("characters");
        People.Prepare();
        GameController.Ensure();
        yield return Wait.Frame;
        var canvas = scene.Add("Canvas");
        canvas.Stretch();
        var world = canvas.Area("World", 0, 0, Screen.NormalWidth, Screen.Height);
        var guests = world.Area("Customers", 0, 0, Screen.NormalWidth, Screen.Height);
        world.Add<BonusCoin>();
        TopBar.AddTo(canvas);
        yield return Wait.Frame;
        BoostGameplay.AddTo(canvas);
        var block = new GameObject("LockClick", canvas);
        block.Add<Blocker>();
        block.Add<EarlyPresses>();
        block.Add<Sorting>(sorting => (sorting.Layer, sorting.Order) = ("TableTop", 1000));
        var popups = UIController.AddTo(canvas, STATUSGAME.SceneGamePlay)._parent;
        yield return Wait.Frame;
        var overlay = TutorialManage.AddTo(canvas);
        var ring = Enumerable.Range(0, GameManage.PoolSize).Select(_ => Templates.Create<CustomerObject>(guests)).ToList();
        yield return Wait.Frame;
        var manager = canvas.Add<UIGameplayManager>(root =>
        {
            root._parent = world;
            root._canvasScaler = popups;
            root._lockClick = block;
            root.ObjectTut = overlay.GameObject;
            root.lstCustomer = ring;
            root._uiGamePause = Templates.Create<PauseGameControll>(popups).GameObject;
        });
        yield return Wait.Frame;
        // Where another kitchen still stands, the new one waits until that has gone.
        if (ManageRestarant.Instance == null) manager.PrepareRestaurant();
        yield return Wait.Frame;
        canvas.Add<GameManage>(level =>
        {
            level.LstCustomer = guests;
            level.lstBar = [Seat(TypeBar.BAR1), Seat(TypeBar.BAR2), Seat(TypeBar.BAR3), Seat(TypeBar.BAR4)];
        });
        canvas.Add<LoadingOut>();

        BarClick Seat(TypeBar place) => new GameObject($"{place}", guests).Add<BarClick>(bar => bar.typeBar = place);
    }
}
