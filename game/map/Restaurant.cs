namespace Talmoria;

/// <summary>A restaurant as the table "Restaurant" describes it.</summary>
public sealed class Restaurant
{
    public int id { get; set; }
    public int LevelStart { get; set; }
    public string keyDown { get; set; } = "";
    public string UrlDownload { get; set; } = "";
    public int maxLevelRes { get; set; }
    public int LevelScroll { get; set; }
    public int Status { get; set; }
    public string NameRes { get; set; } = "";
    public int VolumeMusic { get; set; }
    public int versionDown { get; set; }

    /// <summary>The name in the player's language; a restaurant that came with a newer table has only that of the table.</summary>
    public string Name => Localization.HasTerm($"Restaurant/{id}") ? Localization.Translate($"Restaurant/{id}") : NameRes;

    public int LastLevel => LevelStart + maxLevelRes - 1;

    /// <summary>The tip for each dish, by its number.</summary>
    public List<int> Tips { get; set; } = [];
}
