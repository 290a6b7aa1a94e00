namespace Talmoria;

/// <summary>Gives the lesson of a level, step by step.</summary>
public sealed partial class BaseTutorial : Component
{
    private const float FocusDelay = 0.1f;
    private const int FastServe = 6;
    private const int TwoLights = 6;

    private StepTut lesson = null!;
    private int step;
    private Routine? running;

    /// <summary>The lesson with which the chosen level begins, unless the player knows it already.</summary>
    public static StepTut? Due()
    {
        var (world, level) = (GameSetting.IDWorldMap, GameSetting.Num_Levels);
        if (GameSetting.IsEncore || GameSetting.HasTutorial(Key)) return null;
        if (world == 1 && DataManager.GetInstance().GetLevelStage(1, level) > 0) return null;
        var number = MapData.LevelsBefore(world) + level;
        var lesson = world == 1 ? GameSetting.Tutorial.FindLast(entry => entry.Level == number) : GameSetting.Tutorial.Find(entry => entry.Level == number);
        return lesson is { StepTutorialLevel.Count: > 0 } && !WaitsForHurry(lesson) ? lesson : null;
    }

    /// <summary>What remembers that the player knows the lesson of the chosen level.</summary>
    public static string Key => $"Tutorial{GameSetting.IDWorldMap}{GameSetting.Num_Levels}";

    private StepTutorialLevel Now => lesson.StepTutorialLevel[step];

    /// <summary>Begins a lesson at its first step.</summary>
    public void InitStep(StepTut due)
    {
        lesson = due;
        TutorialManage.Instance!.Take(this);
        ByteBrewTracking.stepTus = 0;
        ByteBrewTracking.TrackTutorial();
        TutorialManage.Instance.Block(false, null);
        if (WaitsForHurry(lesson))
        {
            Show();
            return;
        }
        SeatGuests(Now);
        running = StartRoutine(BeginAtRest());
        Hurry.While(running);
    }

    // Who comes and what is new in the kitchen is seen before anybody speaks.
    private IEnumerator<Wait> BeginAtRest()
    {
        yield return Wait.Seconds(CustomerObject.RiseTime);
        yield return Wait.Until(static () => ManageRestarant.Instance is not { IsOpeningFood: true });
        for (var plate = 0; plate < Now.FoodInit.Count; plate++) TutorialManage.InitFoodStorge(plate, Now.FoodInit[plate]);
        Show();
    }

    private void SeatGuests(StepTutorialLevel step)
    {
        foreach (var seat in step.CusID)
        {
            TutorialManage.Instance!.CreateCusTut(seat);
            guest = GameSetting.LstCustomerCreate.LastOrDefault();
        }
    }

    // The tap takes away what the step shows, and only time leads on.
    private static bool IsWaitedFor(StepTutorialLevel step) => step is { numAction: 8, WaitNextStep: not 0 };

    // Some kinds of light only show, others take the tap.
    private static bool TakesTap(StepTutorialLevel step) => step is { idClick: not 0, EnumTarget: 1 or 2 or 3 or 7 };

    // A step that only draws a ring leaves the room as it is.
    private static bool IsBright(StepTutorialLevel step) => step.EnumTarget == 5 || step.isShowBlur == 0;

    private void Show()
    {
        running?.Stop();
        if (IsCooking(Now))
        {
            running = StartRoutine(Cook());
            return;
        }
        var (overlay, now) = (TutorialManage.Instance!, Now);
        overlay.Clear();
        if (IsBright(now)) overlay.LightUp();
        overlay.CusCanGoToBar = now.isShowBlur == 0;
        overlay.DontMoveCus = now.DontMoveCus == 1;
        var isTalk = now is { idClick: 0, WaitNextStep: 0 };
        if (isTalk) overlay.LetThrough(Act);
        else if (IsBooster(now)) overlay.LetThrough(now.numAction == FastServe ? overlay.Hush : GoOnServing);
        else overlay.Block(now.isShowBlur != 0, now.idClick == 0 && IsWaitedFor(now) ? Act : null);
        if (now.ShowConverstion != 0) Speak(now, PositionTarget.Find((PosTarget)now.PosTarget1), isTalk);
        running = StartRoutine(ShowFocus(now));
    }

    private static void Speak(StepTutorialLevel now, GameObject? about, bool canTap) =>
        TutorialManage.Instance!.SetConversation(new Vector2(now.converPos[0], now.converPos[1]), Localization.Translate(now.keyI2), canTap, now.keyI2, about);

    private IEnumerator<Wait> ShowFocus(StepTutorialLevel now)
    {
        yield return Wait.Seconds(FocusDelay);
        var (overlay, place) = (TutorialManage.Instance!, now.EnumTarget is >= 1 and <= 7 ? PositionTarget.Find((PosTarget)now.PosTarget1) : null);
        if (place != null && IsBright(now)) overlay.SetRing(place);
        else if (place != null) overlay.SetTarget(place, TakesTap(now) ? Act : null, now.ShowHand == 1);
        if (place != null && now.EnumTarget == TwoLights) overlay.LightUpToo(PositionTarget.Find((PosTarget)now.PosTarget2));
        if (place != null && IsBooster(now))
        {
            overlay.LightUp();
            yield return Wait.Until(() => !IsGoodFor(now));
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
        for (var left = seconds; left > 0; left -= GameSetting.isOnPause ? 0 : Clock.Delta) yield return Wait.Frame;
        step++;
        ByteBrewTracking.TrackTutorial();
        Show();
    }

    // The tap does in the kitchen what the player wanted to do there.
    private void Act()
    {
        var (now, level) = (Now, GameManage.Instance!);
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
        if (IsWaitedFor(now)) return;
        if (now.isFinish == 1) CompleteTutorial();
        else GoOn(now.numAction is 7 or 10 ? 0.5f : 0.05f);
    }

    private void GoOn(float delay)
    {
        ByteBrewTracking.TrackTutorial();
        if (step == lesson.StepTutorialLevel.Count - 1)
        {
            CompleteTutorial();
            return;
        }
        step++;
        SeatGuests(Now);
        running?.Stop();
        running = StartRoutine(ShowSoon(Now.CusID.Count > 0 ? 0.5f : delay));
    }

    private IEnumerator<Wait> ShowSoon(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Show();
    }

    private void CompleteTutorial()
    {
        GameSetting.SetTutorial(KeyOf(lesson), 1);
        if (lesson.StepTutorialLevel.Exists(static step => step.numAction == FastServe)) GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_BOOST_4, 1);
        if (GameSetting.IDRestaurant == 1 && !WaitsForHurry(lesson)) GameManage.Instance?.SetTimeDelayCusLastTus();
        Destroy();
    }
}
