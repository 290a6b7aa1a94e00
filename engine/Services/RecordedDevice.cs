namespace Talmoria.Engine;

/// <summary>A machine for tests, the same everywhere; links are written down instead of opened.</summary>
public sealed class RecordedDevice : IDevice
{
    public string Id { get; set; } = "0123456789abcdef0123456789abcdef";

    public string Name { get; set; } = "test machine";

    public string OperatingSystem { get; set; } = "test system";

    public string Language { get; set; } = "en";

    public string Country { get; set; } = "";

    public string AppVersion { get; set; } = "1.0.0";

    public List<string> OpenedLinks { get; } = [];

    public void OpenLink(string address)
    {
        if (Link.IsSafe(address)) OpenedLinks.Add(address);
    }
}
