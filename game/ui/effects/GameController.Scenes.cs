namespace Talmoria;

// What the controller does for the scene that is shown.
public sealed partial class GameController
{
    /// <summary>Whether the internet can be reached, without asking anybody.</summary>
    public static bool CheckInterNet() => GameConstan.HasInternet();

    /// <summary>Ends what was going on in the last scene.</summary>
    public void ReLoadCameraCanvas() => StopAllRoutines();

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
}
