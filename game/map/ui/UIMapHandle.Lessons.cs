namespace Talmoria;

// The lessons that begin on the map when something new opens.
public sealed partial class UIMapHandle
{
    private sealed record Lesson(int Level, string Key, TypeMoreTutorial Type, int ScrollsTo = 0);

    /// <summary>No lesson starts in this scene.</summary>
    public bool isStoptus { get; set; }

    /// <summary>Starts the lesson that is due; false when there is none.</summary>
    public bool CheckShowTut()
    {
        if (isStoptus || FindLesson() is not { } lesson || !MoreTutorialBase.Exists(lesson.Type)) return false;
        if (lesson.ScrollsTo > 0) EventDispatcher.Instance.Dispatch(EventName.ScrollMap, (lesson.ScrollsTo, 0f));
        StartRoutine(ShowTut(lesson.Type));
        return true;
    }

    /// <summary>Starts a lesson after a moment in which nothing can be tapped.</summary>
    public IEnumerator<Wait> ShowTut(TypeMoreTutorial type)
    {
        TutorialManage.Instance?.SetBlockInput(true);
        yield return Wait.FrameEnd;
        yield return Wait.Seconds(0.1f);
        GameObject.Add<MoreTutorialBase>().InitStep(type);
        imgOvelay?.SetActive(false);
    }

    private static Lesson? FindLesson()
    {
        if (GameSetting.IDWorldMap > 1)
        {
            return GameData.OnGetLevel(0) == 1 && !KeyLock.IsClosed(GameSetting.IDWorldMap) ? Due(new Lesson(1, PlayerPrefKey.TUTORIAL_NEW_COIN, TypeMoreTutorial.TutorialNewCoin)) : null;
        }
        var (level, gate) = (GameData.OnGetLevel(1), GameSetting.GetKeyUnlock());
        if (level == 3 && gate == 3 && Due(new Lesson(3, PlayerPrefKey.UNLOCKGIFT, TypeMoreTutorial.UnlockGift, 2)) is { } gift) return gift;
        if (level == gate) return null;
        return Lessons(gate).Where(lesson => lesson.Level == level).Select(Due).FirstOrDefault(static lesson => lesson != null);
    }

    private static Lesson? Due(Lesson lesson) => GameSetting.HasTutorial(lesson.Key) ? null : lesson;

    private static IEnumerable<Lesson> Lessons(int gate)
    {
        yield return new Lesson(2, PlayerPrefKey.TUTORIAL_NEXT_LEVEL, TypeMoreTutorial.TutorialLevel2, 2);
        yield return new Lesson(GameSetting.LevelTutShop, PlayerPrefKey.FREEBOOST_X2_COINS, TypeMoreTutorial.TutorialShop);
        yield return Booster(GameSetting.lvUnlockBoost_10, PlayerPrefKey.TUTORIAL_BOOST_10, TypeMoreTutorial.TutorialCupcake);
        yield return new Lesson(4, PlayerPrefKey.TUTORIAL_HEART, TypeMoreTutorial.TutorialInfinityHeart, 4);
        yield return Booster(GameSetting.lvUnlockBoost_3, PlayerPrefKey.TUTORIAL_BOOST_3, TypeMoreTutorial.TutorialBoot3);
        yield return Booster(GameSetting.lvUnlockBoost_5, PlayerPrefKey.TUTORIAL_BOOST_5, TypeMoreTutorial.TutorialBootPatience);
        if (gate > GameSetting.lvUnlockBoost_1) yield return Booster(GameSetting.lvUnlockBoost_1, PlayerPrefKey.TUTORIAL_BOOST_1, TypeMoreTutorial.TutorialBoot1);
        yield return Booster(GameSetting.lvUnlockBoost_6, PlayerPrefKey.TUTORIAL_BOOST_6, TypeMoreTutorial.TutorialFastDozadud);
        yield return Booster(GameSetting.lvUnlockBoost_26, PlayerPrefKey.TUTORIAL_BOOST_26, TypeMoreTutorial.TutorialBoot26);
        yield return new Lesson(GameSetting.LEVEL_UNLOCK_SOCIAL, PlayerPrefKey.TUTORIAL_SOCIAL, TypeMoreTutorial.TutorialSocial);
        yield return new Lesson(18, PlayerPrefKey.TUTORIAL_DAILY_TASK, TypeMoreTutorial.TutorialDailyTaskMap);
        if (!GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_DECORATE)) yield return new Lesson(GameSetting.LEVEL_UNLOCK_DECORATE, PlayerPrefKey.TUTORIAL_DECORATE_MAP, TypeMoreTutorial.TutorialDecorate);
        yield return Booster(GameSetting.lvUnlockBoost_11, PlayerPrefKey.TUTORIAL_BOOST_11, TypeMoreTutorial.TutorialBoot11);
    }

    private static Lesson Booster(int level, string key, TypeMoreTutorial type) => new(level, key, type, level - 1);
}
