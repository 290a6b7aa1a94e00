namespace Talmoria;

// The lessons that begin on the map when something new opens.
public sealed partial class UIMapHandle
{
    /// <summary>Since the last won round the player was taught something, or new levels have opened.</summary>
    private static bool hasSeenNews;

    /// <summary>Whether there is time for a lesson that can wait: who has just come wants to cook, and one is enough between two rounds.</summary>
    public static bool MayTeach => isPlayGame && !hasSeenNews;

    /// <summary>A lesson, or what all keys of a gate open, lies on the way to the next round, or the player has chosen it already; all else waits for another time.</summary>
    public static bool IsWayFull =>
        ManageLevel.Wanted > 0 || hasSeenNews || KeyLock.OpensRestaurant || KeyLock.HasKeys && KeyLock.Present is KeyLock.Kind.GiftBox or KeyLock.Kind.Landmark || IsLessonDue;

    private static bool IsLessonDue =>
        ManageLevel.TeachesReplay || MoreTutorialBase.Due(LessonMoment.Map) != null || MoreTutorialBase.Due(LessonMoment.LevelScreen) != null;

    /// <summary>No lesson starts in this scene.</summary>
    public bool isStoptus { get; set; }

    /// <summary>Starts the lesson that is due; false when there is none.</summary>
    public bool CheckShowTut()
    {
        if (isStoptus || MoreTutorialBase.Due(LessonMoment.Map) is not { } lesson) return false;
        if (lesson.ScrollsTo > 0) EventDispatcher.Instance.Dispatch(EventName.ScrollMap, (lesson.ScrollsTo, 0f));
        ShowTut(lesson.Type);
        return true;
    }

    /// <summary>Starts a lesson; the map has decided what to show.</summary>
    public void ShowTut(TypeMoreTutorial type)
    {
        imgOvelay?.SetActive(false);
        if (MoreTutorialBase.Begin(type)) SeeNews();
    }

    // After it, too, some rounds follow each other.
    private static void SeeNews()
    {
        hasSeenNews = true;
        BeginPeace();
    }

    [OnGameStart]
    private static void ResetLessons() => hasSeenNews = false;
}
