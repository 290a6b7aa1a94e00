namespace Talmoria;

/// <summary>
/// A lesson as its feature describes it, in a file of <see cref="MoreTutorialBase"/> of its own: every public static method there that returns an array of these adds them.
/// What the cook says at each step stands in the table "MoreTutorialGP"; places that no other lesson has pointed at yet are added to <see cref="PositionTarget"/>.
/// <code>
/// public static FeatureLesson[] OfFriends() =>
/// [
///     new(TypeMoreTutorial.TutorialSocial, PlayerPrefKey.TUTORIAL_SOCIAL, static lesson => lesson.TutorialSocial())
///     {
///         Moment = LessonMoment.Map, Order = 12, IsDue = static () => IsAt(GameSetting.LEVEL_UNLOCK_SOCIAL),
///     },
/// ];
///
/// private IEnumerator&lt;Wait&gt; TutorialSocial()
/// {
///     yield return Press(0, PosTarget.ButtonSocial);
///     Learned();
/// }
/// </code>
/// </summary>
/// <param name="Type">Its kind, which also names its steps in the table.</param>
/// <param name="Key">What remembers that the player has learned it.</param>
/// <param name="Steps">What happens in it. A step that can't be done ends the lesson, and the player goes on.</param>
public sealed record FeatureLesson(TypeMoreTutorial Type, string Key, Func<MoreTutorialBase, IEnumerator<Wait>> Steps)
{
    /// <summary>Whether it makes sense now. Otherwise it doesn't begin, and comes another time.</summary>
    public Func<bool> IsPossible { get; init; } = static () => true;

    /// <summary>When it begins by itself.</summary>
    public LessonMoment Moment { get; init; }

    /// <summary>Of several that are due at that moment, the one with the lowest number begins.</summary>
    public int Order { get; init; }

    /// <summary>Whether it is due at that moment.</summary>
    public Func<bool> IsDue { get; init; } = static () => true;

    /// <summary>It comes in the middle of the work: whatever the player taps does what it always does, and closes what is said.</summary>
    public bool LetsWork { get; init; }

    /// <summary>So many seconds nothing else takes taps, so that whoever taps on in a hurry still sees what it is about.</summary>
    public float TimeToNotice { get; init; }

    /// <summary>It comes after a won round that has brought nothing else to learn, at its level or one of the next ones. The others are needed where they are due.</summary>
    public bool CanWait { get; init; }

    /// <summary>The level that the map brings into view first.</summary>
    public int ScrollsTo { get; init; }

    /// <summary>Gives what the lesson brings. Whoever has come past it without having had it gets that all the same.</summary>
    public Action Give { get; init; } = static () => { };

    /// <summary>A thing that it gives and that may be handed over before, together with other gifts; the lesson then only shows what it is good for.</summary>
    public (REWARD_TYPE Type, int Quantity)? Gift { get; init; }

    public Func<bool> IsLearned { get; init; } = () => GameSetting.HasTutorial(Key);

    /// <summary>Remembers that the player has learned it.</summary>
    public Action Learn { get; init; } = () => GameSetting.SetTutorial(Key, 1);
}
