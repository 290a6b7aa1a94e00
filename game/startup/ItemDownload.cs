namespace Talmoria;

/// <summary>Content that can be fetched from the server.</summary>
public sealed class ItemDownload
{
    public int id { get; set; }

    public string url { get; set; } = "";

    public string nameZip { get; set; } = "";

    public string Name { get; set; } = "";

    public string KeySave { get; set; } = "";

    public int version { get; set; }
}
