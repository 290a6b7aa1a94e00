namespace Talmoria;

/// <summary>How loud a piece of music plays, in tenths.</summary>
public sealed class TableVolumeMusic
{
    public int ID { get; set; }

    public float Volume { get; set; }

    public string Name { get; set; } = "";
}
