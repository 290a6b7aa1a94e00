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
        bus.AddListener(EventName.ActionCompHideEventReward, ActionCompHideEventReward);
    }

    private void LoadCanvas(EventName key, object? data)
    {
        StopAllRoutines();
        if (ShowingFullStar is (true, var restaurant)) ShowFullStar(restaurant);
    }

    private void ActionCompHideEventReward(EventName key, object? data) => StartRoutine(FollowEventReward(data is true));

    // The leaderboard that was open below the reward closes.
    private static IEnumerator<Wait> FollowEventReward(bool hasLeaderboard)
    {
        yield return Wait.Seconds(1);
        if (hasLeaderboard) EventLeaderboard.Instance?.Hide();
    }
}
