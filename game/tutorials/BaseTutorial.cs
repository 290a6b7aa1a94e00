namespace Talmoria;

/// <summary>Gives the lesson with which a level begins, step by step.</summary>
public sealed partial class BaseTutorial : Component
{
    private const float FocusDelay = 0.1f;
    private const int FastServe = 6;
    private const int TwoLights = 6;

    private static readonly int[] SeatOrder = [1, 2, 0, 3];

    private StepTut lesson = null!;
    private int step;
    private Routine? running;

    /// <summary>The lesson of the chosen level, unless the player knows it already.</summary>
    public static StepTut? Due()
    {
        var (world, level) = (GameSetting.IDWorldMap, GameSetting.Num_Levels);
        if (GameSetting.IsEncore || GameSetting.HasTutorial(Key)) return null;
        if (world == 1 && DataManager.GetInstance().GetLevelStage(1, level) > 0) return null;
        var number = MapData.LevelsBefore(world) + level;
        var lesson = world == 1 ? GameSetting.Tutorial.FindLast(entry => entry.Level == number) : GameSetting.Tutorial.Find(entry => entry.Level == number);
        return lesson is { StepTutorialLevel.Count: > 0 } && CanBeGiven(lesson) ? lesson : null;
    }

    public static string Key => $"Tutorial{GameSetting.IDWorldMap}{GameSetting.Num_Levels}";

    /// <summary>Begins a lesson at its first step.</summary>
    public void InitStep(StepTut due)
    {
        lesson = due;
        TutorialManage.Instance!.Take(this);
        ByteBrewTracking.stepTus = 0;
        ByteBrewTracking.TrackTutorial();
        SeatGuests(lesson.StepTutorialLevel[0]);
        TutorialManage.Instance.Block(!IsAboutHurry, null);
        running = StartRoutine(BeginAtRest());
        Hurry.While(running);
    }

    // Who comes and what is new in the kitchen is seen before the room darkens.
    private IEnumerator<Wait> BeginAtRest()
    {
        yield return Wait.Seconds(CustomerObject.RiseTime);
        yield return Wait.Until(static () => ManageRestarant.Instance is not { IsOpeningFood: true });
        var first = lesson.StepTutorialLevel[0];
        if (IsAboutHurry)
        {
            foreach (var seat in SeatOrder) GameManage.Instance!.lstBar[seat].ObjCustomerCurrent?.StatusObj.TimeLest.SetTimeCupcake();
            running = StartRoutine(AdvanceAfter(HeartTimeLest.LosePatienceTime + 0.3f));
            yield break;
        }
        for (var plate = 0; plate < first.FoodInit.Count; plate++) TutorialManage.InitFoodStorge(plate, first.FoodInit[plate]);
        Show();
    }

    // It tells how to calm guests. Whoever would rather serve them does so meanwhile.
    private bool IsAboutHurry => lesson.StepTutorialLevel[0].pauseTimeWaitCus == 1;

    // A lesson about a booster needs that booster.
    private static bool CanBeGiven(StepTut lesson) => lesson.StepTutorialLevel.All(static step => step.numAction switch
    {
        4 => HasBooster(BOOST_TYPE.BOOST10, GameSetting.lvUnlockBoost_10),
        5 => HasBooster(BOOST_TYPE.BOOST5, GameSetting.lvUnlockBoost_5),
        _ => true,
    });

    private static bool HasBooster(BOOST_TYPE booster, int level) => GameData.OnGetLevel(1) >= level && DataManager.GetInstance().m_DataCurrency.GetBooster(booster) > 0;

    private static void SeatGuests(StepTutorialLevel step)
    {
        foreach (var seat in step.CusID) TutorialManage.Instance!.CreateCusTut(seat);
    }

    // The tap takes away what the step shows, and only time leads on.
    private static bool IsWaitedFor(StepTutorialLevel step) => step is { numAction: 8, WaitNextStep: not 0 };

    // Some kinds of light only show, others take the tap.
    private static bool TakesTap(StepTutorialLevel step) => step is { idClick: not 0, EnumTarget: 1 or 2 or 3 or 7 };

    // A step that only draws a ring leaves the room as it is.
    private static bool IsBright(StepTutorialLevel step) => step.EnumTarget == 5 || step.isShowBlur == 0;

    private void Show()
    {
        var (overlay, now) = (TutorialManage.Instance!, lesson.StepTutorialLevel[step]);
        overlay.Clear();
        if (IsBright(now)) overlay.LightUp();
        overlay.CusCanGoToBar = now.isShowBlur == 0;
        overlay.DontMoveCus = now.DontMoveCus == 1;
        var isTalk = now is { idClick: 0, WaitNextStep: 0 };
        if (isTalk && IsBright(now)) overlay.LetThrough(Act);
        else overlay.Block(now.isShowBlur != 0 && !IsAboutHurry, isTalk || now.idClick == 0 && IsWaitedFor(now) ? Act : null);
        if (now.ShowConverstion != 0) overlay.SetConversation(new Vector2(now.converPos[0], now.converPos[1]), Localization.Translate(now.keyI2), isTalk, now.keyI2, PositionTarget.Find((PosTarget)now.PosTarget1));
        running?.Stop();
        running = StartRoutine(ShowFocus(now));
    }

    private IEnumerator<Wait> ShowFocus(StepTutorialLevel now)
    {
        yield return Wait.Seconds(FocusDelay);
        var (overlay, place) = (TutorialManage.Instance!, now.EnumTarget is >= 1 and <= 7 ? PositionTarget.Find((PosTarget)now.PosTarget1) : null);
        if (place != null && IsBright(now)) overlay.SetRing(place);
        else if (place != null) overlay.SetTarget(place, TakesTap(now) ? Act : null, now.ShowHand == 1);
        if (place != null && now.EnumTarget == TwoLights) overlay.LightUpToo(PositionTarget.Find((PosTarget)now.PosTarget2));
        if (IsAboutHurry && TakesTap(now))
        {
            overlay.LightUp();
            yield return Wait.Until(static () => !MoreTutorialBase.IsAnybodyWaiting);
            CompleteTutorial();
            yield break;
        }
        if (now is { idClick: not 0, WaitNextStep: 0 } && (place == null || !TakesTap(now))) overlay.Block(true, Act);
        if (now.WaitNextStep == 0) yield break;
        var cooking = StartRoutine(AdvanceAfter(TimeOf(now)));
        Hurry.While(cooking);
        yield return Wait.For(cooking);
    }

    private IEnumerator<Wait> AdvanceAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        step++;
        ByteBrewTracking.TrackTutorial();
        Show();
    }

    // The tap does in the kitchen what the player wanted to do there.
    private void Act()
    {
        var (now, level) = (lesson.StepTutorialLevel[step], GameManage.Instance!);
        var place = (PosTarget)now.PosTarget1;
        AudioManage.instance.PlayButtonNormalClick();
        switch (now.numAction)
        {
            case 0 or 7: PositionTarget.Item(place)?.RestaurantAction(); break;
            case 1: PositionTarget.Plate(place)?.OnClickServe(); break;
            case 3: level.LstItemClick[0].RestaurantAction(); break;
            case 4: BoostGameplay.Instance?.UsingBoost10(); break;
            case 5: BoostGameplay.Instance?.UsingBoost5(); break;
            case FastServe: BoostGameplay.Instance?.UsingBoost4(); break;
            case 9: (PositionTarget.Plate(place) as StorageRes8)?.CookPizza(); break;
        }
        TutorialManage.Instance!.Clear();
        TutorialManage.Instance.Block(true, null);
        if (IsWaitedFor(now)) return;
        if (now.isFinish == 1 || step == lesson.StepTutorialLevel.Count - 1)
        {
            ByteBrewTracking.TrackTutorial();
            CompleteTutorial();
            return;
        }
        step++;
        ByteBrewTracking.TrackTutorial();
        SeatGuests(lesson.StepTutorialLevel[step]);
        if (now.idClick == 0 && IsDone(lesson.StepTutorialLevel[step]))
        {
            Act();
            return;
        }
        running?.Stop();
        running = StartRoutine(ShowSoon(now.numAction is 7 or 10 || lesson.StepTutorialLevel[step].CusID.Count > 0 ? 0.5f : 0.05f));
    }

    // Whoever taps at once what the cook has just asked for doesn't have to be shown it.
    private static bool IsDone(StepTutorialLevel next) =>
        next is { idClick: not 0, WaitNextStep: 0, ShowConverstion: 0 } && PositionTarget.Find((PosTarget)next.PosTarget1) is { } thing && thing.Rect.Contains(thing.ToLocal(Pointer.Position));

    // What a sweet has done is seen before anybody speaks of it.
    private IEnumerator<Wait> ShowSoon(float seconds)
    {
        yield return Wait.Seconds(seconds);
        yield return Wait.Until(static () => !GameManage.Instance!.lstBar.Exists(static seat => seat.ObjCustomerCurrent?.StatusObj.TimeLest is { isCupcakeAnimationRunning: true }));
        Show();
    }

    // They were only angry for the lesson.
    private static void CalmGuests()
    {
        foreach (var seat in GameManage.Instance!.lstBar)
        {
            if (seat.ObjCustomerCurrent?.StatusObj.TimeLest is { } patience) patience.AddTimesBoost(patience.times);
        }
    }

    private void CompleteTutorial()
    {
        GameSetting.SetTutorial(Key, 1);
        if (lesson.StepTutorialLevel.Exists(static step => step.numAction == FastServe)) GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_BOOST_4, 1);
        if (IsAboutHurry) CalmGuests();
        if (GameSetting.IDRestaurant == 1) GameManage.Instance?.SetTimeDelayCusLastTus();
        Destroy();
    }
}
