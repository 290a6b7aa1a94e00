namespace Talmoria;

/// <summary>Tells that a new scene has arrived, and begins the level in the scene for levels.</summary>
public sealed class LoadingOut : Component
{
    protected override void OnStart()
    {
        LoadingCover.ClearAway();
        EventDispatcher.Instance.Dispatch(EventName.SwitchScene, null);
        GameManage.Instance?.StartGameplay();
    }
}
