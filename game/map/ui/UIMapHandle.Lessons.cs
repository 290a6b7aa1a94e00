namespace Talmoria;

// The lessons that begin on the map when something new opens.
public sealed partial class UIMapHandle
{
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
        MoreTutorialBase.Begin(type);
    }
}
