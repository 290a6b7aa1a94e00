namespace Talmoria;

// What the controller does for the scene that is shown.
public sealed partial class GameController
{
    private const int DecorationCameraSize = 16;

    /// <summary>The decoration's camera and canvas.</summary>
    public GameObject? CameraDecorate => DecorationPart(0);

    public GameObject? CanvasDecorate => DecorationPart(2);

    /// <summary>Whether the internet can be reached, without asking anybody.</summary>
    public static bool CheckInterNet() => GameConstan.HasInternet();

    public GameObject? GetCanVasDecorate() => CanvasDecorate;

    /// <summary>Shows the usual part of the decoration as soon as it is there.</summary>
    public void SetSizeCamera() => StartRoutine(WaitForDecoration());

    /// <summary>Sets half the height of the decoration's view, in world units.</summary>
    public void SetOrthographicSize(float size)
    {
        if (CameraDecorate is { } camera && size > 0) camera.LocalScale = new Vector2(GameSetting.MinSizeCamera / size);
    }

    /// <summary>Ends what was going on in the last scene.</summary>
    public void ReLoadCameraCanvas() => StopAllRoutines();

    private static GameObject? DecorationPart(int index) => Scenes.Find("DecorateCameraCanvas")?.Children.ElementAtOrDefault(index);

    private void ListenToScenes()
    {
        var bus = EventDispatcher.Instance;
        bus.AddListener(EventName.SwitchScene, LoadCanvas);
        bus.AddListener(EventName.ChangeSizeMainCamera, ChangeSizeMainCamera);
        bus.AddListener(EventName.ActionCompHideEventReward, ActionCompHideEventReward);
    }

    private void LoadCanvas(EventName key, object? data)
    {
        StopAllRoutines();
        if (ShowingFullStar is (true, var restaurant)) ShowFullStar(restaurant);
    }

    // Fireworks have a layer of their own, so the view stays as it is.
    private void ChangeSizeMainCamera(EventName key, object? data) => GameSetting.isMinSizeCamera = data is GameSetting.MinSizeCamera;

    private void ActionCompHideEventReward(EventName key, object? data) => StartRoutine(FollowEventReward(data is true));

    // The leaderboard that was open below the reward closes; without one the event opens again.
    private static IEnumerator<Wait> FollowEventReward(bool hasLeaderboard)
    {
        yield return Wait.Seconds(1);
        if (UIMapHandle.Instance == null) yield break;
        var leaderboard = hasLeaderboard ? GameLoop.All<PopupBase>().FirstOrDefault(static popup => popup.GetNamePopup() == NamePopups.EventLeaderboard) : null;
        if (leaderboard != null) leaderboard.Hide();
        else EventDispatcher.Instance.Dispatch(EventName.ClickBtnEvent, hasLeaderboard);
    }

    private IEnumerator<Wait> WaitForDecoration()
    {
        yield return Wait.Until(() => CameraDecorate != null);
        SetOrthographicSize(DecorationCameraSize);
    }
}
