namespace Talmoria;

// Lessons, and which one a level begins with.
public static partial class GameSetting
{
    /// <summary>The lessons of levels, in the order of their table.</summary>
    public static List<StepTut> Tutorial { get; set; } = null!;

    /// <summary>A hand points at buttons.</summary>
    public static bool ShowHandButton { get; set; }

    /// <summary>Whether the player has finished a lesson.</summary>
    public static bool HasTutorial(string _key) => DataManager.GetInstance().GetTutorial(_key) != 0;

    public static void SetTutorial(string _key, int _state)
    {
        DataManager.GetInstance().SetTutorial(_key, _state);
        MyFirebaseTracking.CompleteTutorial(_key);
    }

    public static void LoadJsonTutorials() => Tutorial = ConnectDB.Read<List<StepTut>>("Tutorials");

    /// <summary>Whether this level begins with a lesson.</summary>
    public static bool IsLevelHasTutorials() => BaseTutorial.Due() != null || MoreTutorialBase.Due(LessonMoment.Level) != null;

    /// <summary>Begins the lesson of this level, if it has one.</summary>
    public static void LoadTutorials()
    {
        if (BaseTutorial.Due() is { } lesson) UIGameplayManager.Instance?.ObjectTut.Add<BaseTutorial>().InitStep(lesson);
        else if (MoreTutorialBase.Due(LessonMoment.Level) is { } other) MoreTutorialBase.Begin(other.Type);
    }

    [OnGameStart]
    private static void ResetTutorials() => (Tutorial, ShowHandButton) = ([], true);
}
