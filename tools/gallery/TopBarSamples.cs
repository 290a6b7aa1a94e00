namespace Talmoria.Gallery;

/// <summary>The bar above a level, and the boosters beside it, in front of a kitchen.</summary>
internal sealed class TopBarSamples : Component
{
    private Action<TopBar> show = null!;

    protected override void OnStart()
    {
        ConnectDB.LoadInfoBosster();
        ConnectDB.LoadCoinCombo();
        GameSetting.STATUSGAME = STATUSGAME.SceneGamePlay;
        BoostGameplay.AddTo(GameObject);
        show(TopBar.AddTo(GameObject));
    }

    [Template("Level/Bar, coins and customers")]
    private static GameObject Coins() => Bar(1, 0, 12, 0, static bar =>
    {
        GameSetting.GOAL = 300;
        bar.RefreshUI();
        EventDispatcher.Instance.Dispatch(EventName.CompCoinFoodGamePlay, 180);
        bar.noFire.SetActive(true);
        bar.x2Coin.SetActive(true);
        bar.Boost26.SetActive(true);
        Serve(bar, 6);
    });

    [Template("Level/Bar, longest combo")]
    private static GameObject Longest() => Bar(1, 0, 12, 0, static bar =>
    {
        DataManager.GetInstance().SetTutorial(MoreTutorialBase.MaxCombo, 0);
        GameSetting.GOAL = 300;
        bar.RefreshUI();
        Serve(bar, 8);
    });

    [Template("Level/Bar, goal out of reach")]
    private static GameObject OutOfReach() => Bar(3, 0, 6, 0, static bar => bar.TellOutOfReach(60));

    [Template("Level/Bar, hard, likes in time, easy combo")]
    private static GameObject Hard() => Bar(3, 1, 90, 3, static bar =>
    {
        GameSetting.isHardLevel = GameSetting.useBoost11 = true;
        (GameSetting.GOAL, GameSetting.Current_Likes) = (8, 8);
        bar.UseBoost11();
        bar.objEvents.SetActive(true);
        bar.RefreshUI();
        EventDispatcher.Instance.Dispatch(EventName.CompCoinFoodGamePlay, 1);
        Serve(bar, 8);
    });

    [Template("Level/Bar, more than the goal")]
    private static GameObject Extra() => Bar(2, 0, 3, 0, static bar =>
    {
        (GameSetting.GOAL, GameSetting.Current_Dishes) = (14, 14);
        bar.RefreshUI();
        EventDispatcher.Instance.Dispatch(EventName.CompCoinFoodGamePlay, 1);
        GameSetting.LstCustomerCreate = [new GameObject("Guest").Add<CustomerObject>(static guest => guest.isOrder = true)];
        bar.ShowCloseCus(true);
    });

    [Template("Level/Bar, broken rule")]
    private static GameObject Broken() => Bar(2, 0, 8, 2, static bar =>
    {
        GameSetting.isSuperHard = true;
        GameSetting.GOAL = 20;
        bar.RefreshUI();
        TutorialManage.AddTo(bar.GameObject.Parent!).ShowFocus(null);
        bar.RotateIfinish();
        bar.NoteIsfinish.Text = GameSetting.OnGetGoalDescription(LEVEL_TYPE.NO_BURN)!;
    });

    [Template("Level/Bar, advice")]
    private static GameObject Advice() => Bar(3, 0, 12, 0, static bar => bar.Advice.TellGoal());

    [Template("Level/Booster for sale")]
    private static GameObject Sale() => Bar(1, 0, 12, 0, static _ => BoostGameplay.Instance!.InitPopupInfoBoost(10));

    [Template("Level/Tips")]
    private static GameObject Tips() => Bar(1, 0, 12, 0, static bar =>
    {
        DataManager.GetInstance().SetTutorial("TUTORIAL_TIPS", 1);
        for (var i = 0; i < 2; i++)
        {
            var tip = Templates.Create(ItemCoinTipDW.Path, bar.GameObject.Parent)!;
            tip.LocalPosition = new Vector2(200 * i - 100, -40);
            tip.SetActive(true);
            var coins = tip.Get<ItemCoinTipDW>()!;
            coins.txtNumCoinTips.Text = "+3";
            coins.imgCoin.GameObject.SetActive(i == 1);
            if (i == 0) coins.RunAnimCoinTips(false, false);
            else coins.ShowPrice();
        }
    });

    [Template("Level/Flying coins")]
    private static GameObject Flight() => Bar(1, 0, 12, 0, static _ =>
    {
        GameController.Ensure();
        for (var i = 0; i < 4; i++) EventDispatcher.Instance.Dispatch(EventName.InitCoinPrice, (30, new Vector2(i * 280 - 420, -60)));
    });

    [Template("Level/Boosters in use")]
    private static GameObject InUse() => Bar(2, 0, 12, 0, static bar =>
    {
        GameController.Ensure();
        var effects = GameController.Instance!;
        foreach (var template in new[] { effects.objEffectUseBoost1, effects.objEffectUseBoost3, effects.objEffectUseBoost26 })
        {
            var flight = template.Clone(bar.GameObject.Parent);
            flight.LocalPosition = new Vector2(0, -300);
            flight.SetActive(true);
        }
        EventDispatcher.Instance.Dispatch(EventName.InitDishDW, new Vector2(-300, -60));
    });

    private static GameObject Bar(int goal, int mode, int count, int rule, Action<TopBar> show)
    {
        GameSetting.GoTo(1, 1);
        GameSetting.Num_Levels = 11;
        (GameSetting.Type_Level, GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.Condition_Level) = (goal, mode, count, rule);
        GameSetting.Time_Combo = 4;
        DataManager.GetInstance().SetTutorial(MoreTutorialBase.MaxCombo, 1);
        DataManager.GetInstance().m_DataCurrency.AddBooster(BOOST_TYPE.BOOST10, 3, "", "");
        var stage = new GameObject("Stage");
        stage.Stretch();
        stage.Add<TopBarSamples>(samples => samples.show = show);
        var kitchen = Templates.Create<ManageRes1>(stage).GameObject;
        kitchen.SetActive(true);
        var scale = Math.Min(1, Screen.Size.X / Screen.NormalWidth);
        kitchen.LocalScale = new Vector2(scale);
        kitchen.LocalPosition = new Vector2(0, (scale - 1) * Screen.Height / 2);
        return stage;
    }

    private static void Serve(TopBar bar, int dishes)
    {
        var guest = new GameObject("Guest").Add<CustomerObject>();
        for (var i = 0; i < dishes; i++) bar.UpdateClockCombo(guest, new Vector2(i % 3 * 250 - 350, 100));
    }
}
