namespace Talmoria;

/// <summary>Tells that a new scene has arrived, and begins the level in the scene for levels.</summary>
public sealed partial class LoadingOut : Component
{
    protected override void OnStart()
    {
        EventDispatcher.Instance.Dispatch(EventName.SwitchScene, null);
        GameManage.Instance?.StartGameplay();
    }
}
