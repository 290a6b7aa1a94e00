#if DEBUG
namespace Talmoria;

/// <summary>Lets developers begin with any scene, and notes on which machine they did.</summary>
public sealed class SetData : Component
{
    public void Loading(int nextScene) => LoadingNew.LoadingData(nextScene);

    protected override void OnStart() => StoredSettings.SetText("deviceID", Services.Device.Name);
}
#endif
