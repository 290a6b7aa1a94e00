namespace Talmoria;

/// <summary>Tells that a new scene has arrived, and begins the level in the scene for levels.</summary>
public sealed class LoadingOut : Component
{
    protected override void OnStart()
    {
        // A map whose first frame is late lets the cover go with the next one; a level begins at once.
        if (GameLoop.IsLate && GameManage.Instance == null) StartRoutine(ArriveLater());
        else Arrive();
    }

    private static IEnumerator<Wait> ArriveLater()
    {
        yield return Wait.Frame;
        Arrive();
    }

    private static void Arrive()
    {
        LoadingCover.ClearAway();
        // Whoever has paused the music may have gone with the last scene.
        AudioManage.instance.Music.Resume();
        EventDispatcher.Instance.Dispatch(EventName.SwitchScene, null);
        GameManage.Instance?.StartGameplay();
    }
}
