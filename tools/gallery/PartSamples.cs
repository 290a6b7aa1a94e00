namespace Talmoria.Gallery;

/// <summary>Parts of the bar above a level and of the win screen, each by itself.</summary>
internal static class PartSamples
{
    [Template("Level/Alone, combo")]
    private static GameObject ShowCombo() => Alone(static place =>
    {
        ConnectDB.LoadCoinCombo();
        var combo = Combo.AddTo(place, place);
        combo.timeCombo = 3;
        combo.Freeze(false);
        combo.End();
        var guest = new GameObject("Guest").Add<CustomerObject>();
        combo.Repeat(combo.Run, 0, 0);
        combo.Repeat(() => combo.Serve(guest, default), 0.3f, 0.6f);
    });

    [Template("Level/Alone, goal")]
    private static GameObject ShowGoal() => Alone(static place =>
    {
        (GameSetting.Type_Level, GameSetting.GOAL) = (2, 5);
        var goal = GoalMeter.AddTo(place);
        goal.Show();
        goal.Repeat(() =>
        {
            GameSetting.Current_Dishes++;
            goal.CountDish();
        }, 0.5f, 0.5f);
    });

    [Template("Level/Alone, closing sign")]
    private static GameObject ShowSign() => Alone(static place => ClosingSign.AddTo(place).Show(true));

    [Template("Win/Alone, stars")]
    private static GameObject ShowStars() => Alone(static place => WinStars.AddTo(place).Drop(3));

    [Template("Win/Alone, cells and rows")]
    private static GameObject ShowCells() => Alone(static place =>
    {
        (GameSetting.Current_Coins, GameSetting.Coin_New_DW, GameSetting.Coins_Combo, GameSetting.Coins_Tip, GameSetting.Bonus3Star) = (640, 568, 45, 27, 2);
        var (cells, rows) = (WinCells.AddTo(place, 60), WinRows.AddTo(place, -40));
        cells.Prepare(1);
        rows.Prepare();
        rows.Reveal(1);
        cells.Reveal(1, () => rows.AddTo(cells.Coins, static () => { }));
    });

    [Template("Win/Alone, party")]
    private static GameObject ShowParty() => Alone(static place =>
    {
        var party = WinParty.AddTo(place);
        party.Cannons = place;
        party.Fit(1);
        party.AnimMC.GameObject.LocalPosition = EffectGameWin.CookPlace;
        party.Invite(WinAct.Choose(1), 1);
        party.Begin();
    });

    private static GameObject Alone(Action<GameObject> show)
    {
        GameSetting.GoTo(1, 1);
        Bundles.Load("characters");
        var root = new GameObject("Part");
        root.Stretch();
        root.TweenWait(0.05f).OnDone(() => show(root));
        return root;
    }
}
