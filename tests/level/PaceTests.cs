using System.Numerics;
using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

/// <summary>Nobody waits for what can't be played.</summary>
public sealed class PaceTests : LevelFixture
{
    private static readonly Vector2 EmptyPlace = new(0, -340);

    private static bool IsOpen => UIGameplayManager.Instance is { _lockClick.ActiveSelf: false };

    private static GameObject Pause => TopBar.instance!.ButtonPause.GameObject;

    [Fact]
    public void The_first_customer_comes_while_the_goal_leaves_and_has_all_patience_when_the_kitchen_opens()
    {
        Open(9);
        Assert.True(Game.RunUntil(static () => GameSetting.LstCustomerCreate.Count > 0, 5));
        Assert.NotNull(GameLoop.Find<GoalController>());
        var first = GameSetting.LstCustomerCreate[0];
        Assert.True(Game.RunUntil(static () => IsOpen, 5));
        Assert.Equal((1, 1), (first.IndexCustomer, GameSetting.LstCustomerCreate.Count));
        var patience = first.StatusObj.TimeLest;
        Assert.True(Game.RunUntil(() => first.isOrder, 3));
        Assert.InRange(patience.timeTemp, patience.times - 0.1f, patience.times);
        Assert.True(Game.RunUntil(static () => GameSetting.LstCustomerCreate.Count > 1, 10));
        Assert.Equal(2, GameSetting.LstCustomerCreate[1].IndexCustomer);
    }

    [Theory]
    [InlineData(4, false, 9)]
    [InlineData(35, false, 9)]
    [InlineData(35, true, 10)]
    public void From_the_last_dish_to_the_next_order_hardly_anybody_waits(int level, bool watchesAll, int seconds)
    {
        var bot = new Lazy<LevelBot>(static () => new LevelBot(Skill.Expert));
        Begin(level, () =>
        {
            ComeTo(level);
            (GameSetting.Type_Level, GameSetting.Mode_Level, GameSetting.GOAL, GameSetting.CUS_NUM, GameSetting.Condition_Level) = (2, 0, 1, 1, 0);
        });
        Assert.True(Game.RunUntil(() =>
        {
            bot.Value.Step();
            return GameSetting.LstCustomerCreate.Exists(static guest => guest.DoneSever);
        }, 60));
        var (start, before) = (Clock.RealTime, Level);
        if (watchesAll) Assert.True(Game.RunUntil(static () => GameWin.Instance?.txtCombo_tipTMP[1].Text == $"+{GameSetting.Coins_Tip}", 10));
        Answer(static () => GameWin.Instance?.btnTaptpContinue);
        Answer(static () => GameLoop.Find<LevelScreen>()?.btnPlay);
        Assert.True(Game.RunUntil(() => GameManage.Instance is { } next && next != before && GameSetting.LstCustomerCreate.Exists(static guest => guest.isOrder), 20));
        Assert.InRange(Clock.RealTime - start, seconds - 1.5, seconds);
    }

    [Theory]
    [InlineData("guests", 4)]
    [InlineData("time", 4)]
    [InlineData("rule", 6)]
    public void Two_taps_lead_from_every_loss_into_the_next_try(string cause, int seconds)
    {
        Begin(9, () => (GameSetting.Mode_Level, GameSetting.Condition_Level, GameSetting.CUS_NUM) = (cause == "time" ? 1 : 0, cause == "rule" ? 1 : 0, 20));
        Game.Run(3);
        (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Current_Coins) = (1, 100, 80);
        var (lost, start) = (Level, Clock.RealTime);
        if (cause == "time") GameSetting.CUS_NUM = 1;
        else if (cause == "rule") GameSetting.isItemRecebin = true;
        else
        {
            GameSetting.DestroyAllCus();
            lost.CusNum_Level = 0;
        }
        Answer(static () => GameLoop.Find<LevelOffer>() is { } offer ? PopupHands.CloseOf(offer) : null);
        Answer(static () => GameLoop.Find<LevelFailed>()?.btnRetry);
        Assert.True(Game.RunUntil(() => Level != lost && GameSetting.LstCustomerCreate.Exists(static guest => guest.isOrder), 20));
        Assert.InRange(Clock.RealTime - start, 2, seconds);
    }

    [Fact]
    public void In_a_lesson_only_its_own_customers_come()
    {
        Open(1, static () =>
        {
            GameSetting.LoadJsonTutorials();
            DataManager.GetInstance().SetTutorial(BaseTutorial.Key, 0);
        });
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true }, 5));
        Game.Run(2);
        Assert.True(Assert.Single(GameSetting.LstCustomerCreate).isOrder);
    }

    [Fact]
    public void A_tap_beside_everything_hurries_the_opening_and_presses_nothing_that_appears_below()
    {
        var untouched = TimeToOpen(static () => { });
        Assert.InRange(untouched, 2.5, 3.5);
        var hurried = TimeToOpen(() => Pointer.Press(EmptyPlace));
        Assert.InRange(hurried, 0.4, 1.2);
        Assert.Equal(1, Clock.Haste);
        Pointer.Release(Pause.ToCanvas(Pause.Rect.Center));
        Game.Step(3);
        Assert.False(GameSetting.isPauseGame);
    }

    [Theory]
    [InlineData(9, true)]
    [InlineData(1, false)]
    public void Dough_that_is_tapped_while_the_kitchen_opens_goes_into_the_oven_unless_a_lesson_begins(int level, bool isBaked)
    {
        Open(level, () =>
        {
            GameSetting.LoadJsonTutorials();
            // The kitchen stands there since an earlier level.
            for (var item = 1; item <= ConnectDB.GetUpgradeRes(1).Count; item++) StoredSettings.SetText($"Res1_Food_{item}", "OK");
            if (level == 1) DataManager.GetInstance().SetTutorial(BaseTutorial.Key, 0);
        });
        var dough = ManageRestarant.Items.Find(static item => item.TypePos == TypeMovePos.POINT1)!.GameObject;
        Assert.True(Game.RunUntil(static () => GameLoop.Find<GoalController>() is { imgBlack.ActiveSelf: false }, 5));
        Assert.False(IsOpen);
        Game.Tap(dough.ToCanvas(dough.Rect.Center));
        Assert.DoesNotContain(ClockBase.Active, static station => station is ClockRes1);
        Assert.True(Game.RunUntil(static () => IsOpen, 5));
        Game.Step(2);
        Assert.Equal(isBaked, ClockBase.Active.Any(static station => station is ClockRes1));
    }

    [Fact]
    public void A_button_that_answers_hurries_nothing()
    {
        Open(9);
        Game.Run(0.6);
        var isClicked = false;
        var button = new GameObject("Button", UIGameplayManager.Instance!.GameObject);
        button.Add<Sorting>(static sorting => sorting.Layer = "Tutorial");
        button.Add<Image>();
        button.Add<Button>(own => own.Click = () => isClicked = true);
        Taps.Press(button);
        Game.Step(3);
        Assert.Equal((true, 1f), (isClicked, Clock.Haste));
    }

    [Fact]
    public void A_broken_rule_is_seen_before_a_tap_hurries_on()
    {
        Begin(9, static () => GameSetting.Condition_Level = 1);
        GameSetting.isItemRecebin = true;
        Assert.True(Game.RunUntil(static () => Level.IsJudging));
        Game.Run(0.5);
        Game.Tap(EmptyPlace);
        Assert.Equal(1, Clock.Haste);
        Game.Run(1);
        Game.Tap(EmptyPlace);
        var start = Clock.RealTime;
        Assert.True(Game.RunUntil(static () => GameLoop.Find<UIChanceHandle>() != null));
        Assert.InRange(Clock.RealTime - start, 0, 0.5);
    }

    // Knows everything, and nothing but the next level waits on the map.
    private static void ComeTo(int level)
    {
        LessonPlayer.KnowAll();
        GameConstan.SetHeart(5);
        if (level <= 10) return;
        var data = DataManager.GetInstance();
        var save = data.GetDataWorld(1);
        (save.UnlockState, save.KeyUnlock, save.TotalKeys) = (level, 41, level - 1);
        for (var won = 1; won < level; won++) data.SetLevelStage(1, won, 1);
        foreach (var restaurant in new[] { 2, 3 }) data.GetDataRes(restaurant).UnlockRes = "ok";
        data.m_DataCurrency.TimeLoginGame = GameSetting.ConvertTimeToString(TimeUtils.StableServerTime);
    }

    // It takes a moment to see a button.
    private void Answer(Func<Button?> button)
    {
        Assert.True(Game.RunUntil(() => button() is { GameObject.ActiveInHierarchy: true }, 20));
        Game.Run(0.6);
        Assert.True(Game.RunUntil(() => Taps.CanPress(button()!.GameObject), 5));
        Taps.Press(button()!);
    }

    private double TimeToOpen(Action tap)
    {
        Open(9);
        var start = Clock.RealTime;
        Game.Run(0.5);
        tap();
        Assert.True(Game.RunUntil(static () => IsOpen, 5));
        return Clock.RealTime - start;
    }
}
