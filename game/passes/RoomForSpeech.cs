namespace Talmoria;

/// <summary>Takes away what stands below the title of a pass while its host speaks there.</summary>
internal sealed class RoomForSpeech : Component
{
    private GameObject content = null!;

    /// <summary>A place for what makes room.</summary>
    public static GameObject Create(GameObject parent) =>
        parent.Area("Below title", 0, 0, 1, 1).Add<RoomForSpeech>(static room => room.content = room.GameObject.Area("Content", 0, 0, 1, 1)).content;

    protected override void OnFrame() => content.SetActive(TutorialManage.Instance is not { IsSpeaking: true });
}
