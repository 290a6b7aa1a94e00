namespace Talmoria;

/// <summary>When the game looks for a lesson that is due.</summary>
public enum LessonMoment
{
    /// <summary>Never: a screen begins the lesson with <see cref="MoreTutorialBase.Begin"/>.</summary>
    None,

    /// <summary>The player comes to the map.</summary>
    Map,

    /// <summary>The screen before a level opens.</summary>
    LevelScreen,

    /// <summary>A level begins that has no lesson of its own.</summary>
    Level,
}
