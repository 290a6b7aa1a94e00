namespace Talmoria.Engine;

/// <summary>Never sends anything; the id follows from the device's, the tags stay in memory.</summary>
public sealed class LocalPush : IPush
{
    public Dictionary<string, string> Tags { get; } = [];

    public void Start(Action<string> subscribed) => subscribed(Md5.Of("push " + Services.Device.Id));

    public void SetTag(string name, string value) => Tags[name] = value;
}
