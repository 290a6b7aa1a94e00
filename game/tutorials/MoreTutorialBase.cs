using System.Globalization;
using System.Reflection;

namespace Talmoria;

/// <summary>Gives the lesson about a single feature. Only one lesson runs at a time; a second one waits.</summary>
public sealed partial class MoreTutorialBase : Component
{
    private const float LongestWait = 5;
    private const float TimeToAppear = 0.15f;

    /// <summary>A tap that was meant for a step may come when it has just gone on by itself.</summary>
    private const float LateTap = 0.5f;

    private static readonly MethodInfo[] Descriptions =
    [
        .. typeof(MoreTutorialBase).GetMethods(BindingFlags.Static | BindingFlags.Public).Where(static method => method.ReturnType == typeof(FeatureLesson[])),
    ];

    private List<StepTutorial> steps = [];
    private FeatureLesson lesson = null!;
    private Action? tidiesUp;
    private bool isTapped;
    private bool isLeft;

    /// <summary>All lessons that features have described.</summary>
    public static IEnumerable<FeatureLesson> All => Descriptions.SelectMany(static describe => (FeatureLesson[])describe.Invoke(null, null)!);

    // What the player reads just now can be read to its end.
    private static bool IsBusy =>
        achievementNotice.IsUnread || TutorialManage.Instance is { Lesson: not null } || GameManage.Instance is { IsJudging: true }
            || ManageRestarant.Instance is { IsOpeningFood: true };

    // All lessons of a scene stand on one object.
    private static GameObject? Holder => UIMapHandle.Instance?.ObjectTut ?? UIGameplayManager.Instance?.ObjectTut;

    /// <summary>Whether a lesson runs, or waits for its moment to begin.</summary>
    public static bool IsUnderWay => Holder?.Get<MoreTutorialBase>() is { IsRunning: true };

    /// <summary>The lesson that begins at this moment; those that can wait come last.</summary>
    public static FeatureLesson? Due(LessonMoment moment) =>
        All.Where(lesson => lesson.Moment == moment && (!lesson.CanWait || MapPace.MayTeach) && lesson.IsDue() && CanBegin(lesson))
            .MinBy(static lesson => (lesson.CanWait, lesson.Order));

    /// <summary>Whether the player has yet to learn this, and can now.</summary>
    public static bool CanBegin(TypeMoreTutorial type) => All.Any(lesson => lesson.Type == type && CanBegin(lesson));

    /// <summary>Begins a lesson as soon as no other one runs; false when the player has learned it or it can't be given now.</summary>
    public static bool Begin(TypeMoreTutorial type)
    {
        if (GameLoop.All<MoreTutorialBase>().Any(running => running.lesson.Type == type)) return true;
        if (Holder is not { } holder || !CanBegin(type)) return false;
        holder.Add<MoreTutorialBase>().InitStep(type);
        return true;
    }

    /// <summary>Begins the lesson of this component as soon as no other one runs, if it can still be given then.</summary>
    public void InitStep(TypeMoreTutorial type)
    {
        lesson = All.First(lesson => lesson.Type == type);
        StartRoutine(Run());
    }

    // What a lesson has stopped or laid out goes with it, however it ends.
    protected override void OnDisable() => tidiesUp?.Invoke();

    private static bool CanBegin(FeatureLesson lesson) => !lesson.IsLearned() && lesson.IsPossible();

    private IEnumerator<Wait> Run()
    {
        if (IsBusy) yield return Wait.Until(static () => !IsBusy);
        steps = ConnectDB.Read<List<MyArray>>("MoreTutorialGP").Find(entry => entry.Type == lesson.Type.ToString())?.StepTutorial ?? [];
        if (TutorialManage.Instance is { } overlay && steps.Count > 0 && CanBegin(lesson))
        {
            overlay.Take(this);
            overlay.Clear();
            overlay.Block(HoldsTaps, null);
            yield return Wait.Frame;
            yield return Do(lesson.Steps(this));
        }
        Destroy();
    }

    // On the map a tap does what the player sees there, until the lesson shows something.
    private bool HoldsTaps => !lesson.LetsWork && (lesson.Moment != LessonMoment.Map || TutorialManage.Instance!.IsDark || GameLoop.Find<KeyRack>() != null);

    private Wait Do(IEnumerator<Wait> part) => Wait.For(StartRoutine(part));

    private void Learned() => lesson.Learn();

    /// <summary>
    /// Shows a step at a place and waits for the tap. When the place doesn't appear or goes away, the lesson ends and comes again another time. Where the
    /// player may leave it, the room stays bright, and a tap beside it does what it always does.
    /// </summary>
    private Wait Ask(int step, Func<GameObject?> place, bool points, string text = "", bool canLeave = false) => Do(Show(step, place, points, text, canLeave));

    private Wait Ask(int step, PosTarget place, bool points, string text = "", bool canLeave = false) => Ask(step, () => PositionTarget.Find(place), points, text, canLeave);

    /// <summary>The same for a step that also goes on by itself.</summary>
    private Wait Watch(int step, PosTarget place, float seconds) => Do(Show(step, () => PositionTarget.Find(place), false, lasts: seconds));

    /// <summary>The same, and the tap does what the button there does.</summary>
    private Wait Press(int step, Func<GameObject?> place, bool canLeave = false, bool isNeeded = true) =>
        Do(Show(step, place, true, canLeave: canLeave, isNeeded: isNeeded, tapped: static button => button.Get<Button>()?.Click?.Invoke()));

    private Wait Press(int step, PosTarget place, bool canLeave = false, bool isNeeded = true) => Press(step, () => PositionTarget.Find(place), canLeave, isNeeded);

    private IEnumerator<Wait> Explain(PosTarget place)
    {
        yield return Ask(0, place, false);
        Learned();
    }

    private void Speak(int step, bool canTap)
    {
        var text = string.Format(CultureInfo.InvariantCulture, Localization.Translate(steps[step].Text), CookName.Of(0, DataLoginUtils.SyncFullName));
        TutorialManage.Instance!.LightUp();
        TutorialManage.Instance.SetConversation(new Vector2((float)steps[step].converPosx, (float)steps[step].converPosy), text, canTap, about: PositionTarget.FirstMission);
    }

    // The tap is taken by the overlay, so that nothing else happens.
    private IEnumerator<Wait> Show(
        int step, Func<GameObject?> place, bool points, string text = "", bool canLeave = false, bool isNeeded = true, float lasts = float.PositiveInfinity,
        bool isBright = false, float longestWait = LongestWait, Action<GameObject>? tapped = null)
    {
        // What a tap has just brought is on its way. Otherwise what isn't in view comes only when the player closes what lies over it, or never.
        var comes = isTapped || InView() != null;
        isTapped = isLeft = false;
        var overlay = TutorialManage.Instance!;
        overlay.Clear();
        if (canLeave || isBright) overlay.LightUp();
        overlay.Block(HoldsTaps && comes && !canLeave, null);
        var giveUp = Clock.UnscaledTime + longestWait;
        // Whoever has opened something else meanwhile isn't disturbed there.
        for (var missed = Clock.Time; Clock.Time < missed + TimeToAppear && Clock.UnscaledTime <= giveUp;)
        {
            yield return Wait.Frame;
            // On the map a tap that has begun is still for what lay there.
            var isTapping = lesson.Moment == LessonMoment.Map && (Engine.Pointer.IsHeld || Engine.Pointer.IsReleased);
            if (!isTapping && (canLeave ? place() : InView()) != null) continue;
            missed = Clock.Time;
            if ((isTapping || !overlay.HoldsTaps && MapCourse.IsPopupOpen) && place() != null) giveUp = Clock.UnscaledTime + LongestWait;
        }
        if (InView() is { } target && step < steps.Count)
        {
            var record = steps[step];
            if (text.Length == 0) text = Localization.Translate(record.Text);
            if (lesson.ScrollsTo > 0) BringBack(target);
            overlay.SetTarget(target, points ? () => isTapped = true : null, points);
            if (canLeave || isBright) overlay.LightUp();
            var letsWork = canLeave || lesson.LetsWork;
            if (letsWork && lesson.TimeToNotice == 0) LetThrough();
            else overlay.Block(true, points || letsWork ? null : () => isTapped = true);
            if (record.ShowConverstion == 1 || !points) overlay.SetConversation(new Vector2((float)record.converPosx, record.converPosy), text, !points, record.Text, target);
            if (letsWork && lesson.TimeToNotice > 0)
            {
                var noticed = Clock.Time + lesson.TimeToNotice;
                yield return Wait.Until(() => isTapped || Clock.Time > noticed);
                if (!isTapped) LetThrough();
            }
            var end = Clock.Time + lasts;
            yield return Wait.Until(() => isTapped || isLeft || Clock.Time > end || !Alive(target) || !target.ActiveInHierarchy || InView() == null);
            if (isTapped) AudioManage.instance.PlayButtonNormalClick();
            var isOver = !isTapped && Clock.Time > end;
            isTapped |= isOver;
            overlay.Clear();
            overlay.Block(!lesson.LetsWork && (isTapped || !isLeft), null);
            if (isOver) yield return Wait.Seconds(LateTap);
            if (isTapped) tapped?.Invoke(target);
        }
        if (!isTapped && isNeeded) Destroy();

        GameObject? InView() => place() is { } thing && !MapCourse.IsCovered(thing) ? thing : null;

        void LetThrough() => overlay.LetThrough(() => (isTapped, isLeft) = (isTapped || !points, points));
    }
}
