namespace Talmoria;

/// <summary>Gives the lesson about a single feature. Only one lesson runs at a time; a second one waits.</summary>
public sealed partial class MoreTutorialBase : Component
{
    /// <summary>Set when the longest combo was explained.</summary>
    public const string MaxCombo = PlayerPrefKey.TUTORIAL_MAX_COMBO;

    private const float LongestWait = 5;
    private const float BubbleDistance = 115;
    private const float BubbleSide = 340;

    /// <summary>A lesson: what remembers that it was learned, what happens in it, and whether it can be given now, if that isn't always so.</summary>
    private sealed record Script(string Key, Func<MoreTutorialBase, IEnumerator<Wait>> Steps, Func<bool>? IsPossible = null);

    private static readonly Dictionary<TypeMoreTutorial, Script> Scripts = new()
    {
        [TypeMoreTutorial.TutorialBurn] = new(PlayerPrefKey.TUTORIAL_BURN, static lesson => lesson.TutorialBurn()),
        [TypeMoreTutorial.TutorialTips] = new(PlayerPrefKey.TUTORIAL_TIPS, static lesson => lesson.Explain(PosTarget.coinTips), IsLevelRunning),
        [TypeMoreTutorial.TutorialMaxCombo] = new(MaxCombo, static lesson => lesson.TutorialMaxCombo(), IsLevelRunning),
        [TypeMoreTutorial.TutorialCondition] = new("", static lesson => lesson.TutorialCondition()),
        [TypeMoreTutorial.TutorialNeedMoreTime] = new(PlayerPrefKey.TUTORIAL_NEED_TIME, static lesson => lesson.TutorialNeedMore(PosTarget.modeTopBar)),
        [TypeMoreTutorial.TutorialNeedMoreCus] = new(PlayerPrefKey.TUTORIAL_NEED_CUS, static lesson => lesson.TutorialNeedMore(PosTarget.TxtCoinTopBar)),
        [TypeMoreTutorial.TutorialNSC] = new(PlayerPrefKey.TUTORIAL_NEED_SC, static lesson => lesson.TutorialNSC()),
        [TypeMoreTutorial.TutorialBurnLevel] = new(PlayerPrefKey.TUTORIAL_BURN, static lesson => lesson.TutorialBurnLevel()),
        [TypeMoreTutorial.TutorialLevel2] = new(PlayerPrefKey.TUTORIAL_NEXT_LEVEL, static lesson => lesson.TutorialLevel2()),
        [TypeMoreTutorial.TutorialInfinityHeart] = new(PlayerPrefKey.TUTORIAL_HEART, static lesson => lesson.TutorialInfinityHeart()),
        [TypeMoreTutorial.TutorialLevel11] = new(PlayerPrefKey.TUTORIAL_LEVEL11, static lesson => lesson.TutorialLevel11()),
        [TypeMoreTutorial.TutorialUpgrade] = new(PlayerPrefKey.TUTORIAL_UPGRADE, static lesson => lesson.TutorialUpgrade()),
        [TypeMoreTutorial.TutorialUpgradeDone] = new(PlayerPrefKey.TUTORIAL_UPGRADEDONE, static lesson => lesson.TutorialUpgradeDone()),
        [TypeMoreTutorial.Upgrade2] = new(PlayerPrefKey.TUTORIAL_UPGRADE2, static lesson => lesson.Upgrade2()),
        [TypeMoreTutorial.TutorialNewCoin] = new(PlayerPrefKey.TUTORIAL_NEW_COIN, static lesson => lesson.TutorialNewCoin()),
        [TypeMoreTutorial.UnlockGift] = new(PlayerPrefKey.UNLOCKGIFT, static lesson => lesson.UnlockGift()),
        [TypeMoreTutorial.TutorialReplay] = new(PlayerPrefKey.TUTORIAL_COLLECT_KEY, static lesson => lesson.TutorialReplay()),
        [TypeMoreTutorial.TutorialCupcake] = new(PlayerPrefKey.TUTORIAL_BOOST_10, static lesson => lesson.TutorialBoot(10, BOOST_TYPE.BOOST10, 3, null)),
        [TypeMoreTutorial.TutorialBootPatience] = new(PlayerPrefKey.TUTORIAL_BOOST_5, static lesson => lesson.TutorialBoot(5, BOOST_TYPE.BOOST5, 3, null)),
        [TypeMoreTutorial.TutorialBoot1] = new(PlayerPrefKey.TUTORIAL_BOOST_1, static lesson => lesson.TutorialBoot(1, BOOST_TYPE.BOOST1, 1, PosTarget.BoostNofire)),
        [TypeMoreTutorial.TutorialBoot3] = new(PlayerPrefKey.TUTORIAL_BOOST_3, static lesson => lesson.TutorialBoot(3, BOOST_TYPE.BOOST3, 3, PosTarget.BoostX2)),
        [TypeMoreTutorial.TutorialFastDozadud] = new(PlayerPrefKey.TUTORIAL_BOOST_6, static lesson => lesson.TutorialBoot(6, BOOST_TYPE.BOOST6, 3, PosTarget.BoostDouble)),
        [TypeMoreTutorial.TutorialBoot11] = new(PlayerPrefKey.TUTORIAL_BOOST_11, static lesson => lesson.TutorialBoot(11, BOOST_TYPE.BOOST11, 3, PosTarget.Boost11)),
        [TypeMoreTutorial.TutorialBoot26] = new(PlayerPrefKey.TUTORIAL_BOOST_26, static lesson => lesson.TutorialBoot(26, BOOST_TYPE.BOOST26, 0, PosTarget.Boost26)),
    };

    private List<StepTutorial> steps = [];
    private string key = "";
    private GameObject? gift;
    private bool isTapped;
    private bool isLeft;

    /// <summary>The keys of all lessons that begin by themselves in a level.</summary>
    public static IEnumerable<string> KeysInLevels => [PlayerPrefKey.TUTORIAL_BURN, PlayerPrefKey.TUTORIAL_TIPS, MaxCombo, PlayerPrefKey.TUTORIAL_NEED_TIME, PlayerPrefKey.TUTORIAL_NEED_CUS, PlayerPrefKey.TUTORIAL_NEED_SC, PlayerPrefKey.TUT_NOTRASH, PlayerPrefKey.TUT_NOBURN, PlayerPrefKey.TUT_NOCUSLEAVE, BaseTutorial.Key];

    /// <summary>Whether there is a lesson of this kind.</summary>
    public static bool Exists(TypeMoreTutorial type) => Scripts.ContainsKey(type);

    /// <summary>The lesson with which a level begins that has none of its own: burning at level 9, or a rule that is new.</summary>
    public static TypeMoreTutorial? DueAtLevelStart()
    {
        if ((GameSetting.IDWorldMap, GameSetting.IDRestaurant, GameSetting.Num_Levels) == (1, 1, 9) && DataManager.GetInstance().GetLevelStage(1, 9) == 0 && !GameSetting.HasTutorial(BaseTutorial.Key)) return TypeMoreTutorial.TutorialBurnLevel;
        return RuleKey is { } rule && !GameSetting.HasTutorial(rule) ? TypeMoreTutorial.TutorialCondition : null;
    }

    /// <summary>Begins a lesson as soon as no other one runs, if the player hasn't learned it meanwhile.</summary>
    public void InitStep(TypeMoreTutorial type) => StartRoutine(Run(type));

    /// <summary>Ends the lesson and gives the screen back.</summary>
    public void OnFinish()
    {
        if (TutorialManage.Instance is { } overlay && overlay.Lesson == this) overlay.EndLesson();
        else if (Alive(this)) Leave();
    }

    // What a lesson has stopped or laid out goes with it, however it ends.
    protected override void OnDestroy()
    {
        gift?.Destroy();
        if (key == MaxCombo && TopBar.instance?.animMaxCombo is { } effect && Alive(effect)) effect.TimeScale = 1;
    }

    private static bool IsLevelRunning() => GameSetting.LevelState == LevelState.Playing && !GameSetting.isOnPause;

    private void Leave()
    {
        TutorialManage.Instance?.OnClear();
        Destroy();
    }

    private static string? RuleKey => GameSetting.Condition_Level switch { 1 => PlayerPrefKey.TUT_NOTRASH, 2 => PlayerPrefKey.TUT_NOBURN, 3 => PlayerPrefKey.TUT_NOCUSLEAVE, _ => null };

    private IEnumerator<Wait> Run(TypeMoreTutorial type)
    {
        yield return Wait.Until(() => GameLoop.Find<BaseTutorial>() == null && GameLoop.Find<MoreTutorialBase>() == this && GameManage.Instance is not { IsJudging: true });
        var script = Scripts[type];
        key = type == TypeMoreTutorial.TutorialCondition ? RuleKey ?? "" : script.Key;
        steps = ConnectDB.Read<List<MyArray>>("MoreTutorialGP").Find(entry => entry.Type == type.ToString())?.StepTutorial ?? [];
        if (TutorialManage.Instance is { } overlay && steps.Count > 0 && !GameSetting.HasTutorial(key) && script.IsPossible?.Invoke() != false)
        {
            overlay.Take(this);
            overlay.Clear();
            overlay.Block(true, null);
            yield return Wait.For(StartRoutine(script.Steps(this)));
        }
        OnFinish();
    }

    private void Learned() => GameSetting.SetTutorial(key, 1);

    // Shows a step at a place of the screen and waits for the tap. A place that doesn't appear ends the wait, and the lesson comes again another time.
    private IEnumerator<Wait> Ask(int step, Func<GameObject?> place, bool points, string text = "", bool canLeave = false)
    {
        isTapped = isLeft = false;
        var overlay = TutorialManage.Instance!;
        overlay.Clear();
        overlay.Block(true, null);
        var giveUp = Clock.UnscaledTime + LongestWait;
        yield return Wait.Until(() => place() != null || Clock.UnscaledTime > giveUp);
        if (place() is not { } target || step >= steps.Count) yield break;
        yield return Wait.Seconds(0.3f);
        if (!Alive(target)) yield break;
        var record = steps[step];
        if (text.Length == 0) text = Localization.Translate(record.Text);
        overlay.SetTarget(target, points ? () => isTapped = true : null, points);
        overlay.Block(true, canLeave ? () => isLeft = true : points ? null : () => isTapped = true);
        if (record.ShowConverstion == 1 || !points) overlay.SetConversation(PlaceBubble(target, record), text, !points);
        yield return Wait.Until(() => isTapped || isLeft || !Alive(target) || !target.ActiveInHierarchy);
        if (isTapped) AudioManage.instance.PlayButtonNormalClick();
        overlay.Clear();
        overlay.Block(true, null);
    }

    // The tap does what the button at that place does.
    private IEnumerator<Wait> Press(int step, Func<GameObject?> place)
    {
        yield return Wait.For(StartRoutine(Ask(step, place, true)));
        if (isTapped) place()?.Get<Button>()?.Click?.Invoke();
    }

    private IEnumerator<Wait> Press(int step, PosTarget place) => Press(step, () => PositionTarget.Find(place));

    // The bubble keeps to its own place unless it would hide what it speaks of.
    private static Vector2 PlaceBubble(GameObject target, StepTutorial record)
    {
        var place = new Vector2((float)record.converPosx, record.converPosy);
        var (middle, half) = (target.ToCanvas(target.Rect.Center), target.Size * target.WorldScale / 2);
        var distance = half.Y + BubbleDistance;
        return Math.Abs(middle.Y - place.Y) > distance || Math.Abs(middle.X - place.X) > half.X + BubbleSide ? place : place with { Y = middle.Y > 0 ? middle.Y - distance : middle.Y + distance };
    }

    private IEnumerator<Wait> Explain(PosTarget place)
    {
        yield return Wait.For(StartRoutine(Ask(0, () => PositionTarget.Find(place), false)));
        if (isTapped) Learned();
    }
}
