namespace Talmoria;

// Lessons about what calms guests. They come when a guest gets impatient whom nobody has made so.
public sealed partial class BaseTutorial
{
    private const int Cupcake = 4;
    private const int Patience = 5;
    private const float ReminderTime = 4;

    /// <summary>What remembers that the player knows these lessons.</summary>
    public static IEnumerable<string> KeysInHurry => GameSetting.Tutorial.Where(WaitsForHurry).Select(KeyOf);

    /// <summary>A guest has become less patient: shows what helps, if the player has that and doesn't know it yet.</summary>
    public static void HelpImpatient()
    {
        if (GameSetting.LevelState != LevelState.Playing || GameSetting.isOnPause || GameSetting.IsEncore) return;
        if (TutorialManage.Instance is not { Lesson: null, HasHelped: false } overlay || GameManage.Instance is { IsJudging: true } or { IsWinCertain: true }) return;
        if (GameSetting.Tutorial.Find(IsNeeded) is not { } lesson) return;
        overlay.HasHelped = true;
        UIGameplayManager.Instance?.ObjectTut.Add<BaseTutorial>().InitStep(lesson);
    }

    private static bool WaitsForHurry(StepTut lesson) => lesson.StepTutorialLevel[0].pauseTimeWaitCus == 1;

    private static bool IsNeeded(StepTut lesson) =>
        lesson.StepTutorialLevel.Count > 0 && WaitsForHurry(lesson) && lesson.Level <= MapData.LevelsBefore(GameSetting.IDWorldMap) + GameSetting.Num_Levels
        && !GameSetting.HasTutorial(KeyOf(lesson)) && lesson.StepTutorialLevel.TrueForAll(static step => IsGoodFor(step) && HasBoosterFor(step));

    private static string KeyOf(StepTut lesson)
    {
        var first = MapData.LevelsBefore(2);
        return lesson.Level > first ? $"Tutorial2{lesson.Level - first}" : $"Tutorial1{lesson.Level}";
    }

    private static bool IsBooster(StepTutorialLevel step) => TakesTap(step) && step.numAction is Cupcake or Patience or FastServe;

    // Whoever would rather serve the guests just does that. Time goes on, and the hand stays for a moment.
    private void GoOnServing()
    {
        var button = PositionTarget.Find((PosTarget)Now.PosTarget1);
        CompleteTutorial();
        if (button == null) return;
        var hand = AutoTutorial.Point(button, Vector2.Zero);
        hand.Get<TapHand>()!.Delay(hand.Destroy, ReminderTime);
    }

    private static bool IsGoodFor(StepTutorialLevel step) => step.numAction switch
    {
        Cupcake => Count(static guest => guest.isAngry) > 0,
        Patience => Count(static guest => guest.isAngry || guest.isSad) > 1,
        _ => MoreTutorialBase.IsAnybodyWaiting,
    };

    private static int Count(Func<CustomerObject, bool> feels) =>
        GameManage.Instance!.lstBar.Count(seat => seat.ObjCustomerCurrent is { isOrder: true, isServe: false } guest && Alive(guest) && feels(guest));

    private static bool HasBoosterFor(StepTutorialLevel step) => step.numAction switch
    {
        Cupcake => HasBooster(BOOST_TYPE.BOOST10, GameSetting.lvUnlockBoost_10),
        Patience => HasBooster(BOOST_TYPE.BOOST5, GameSetting.lvUnlockBoost_5),
        _ => true,
    };

    private static bool HasBooster(BOOST_TYPE booster, int level) => GameData.OnGetLevel(1) >= level && DataManager.GetInstance().m_DataCurrency.GetBooster(booster) > 0;
}
