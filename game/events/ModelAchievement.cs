namespace Talmoria;

/// <summary>The saved state of an achievement.</summary>
public sealed class ModelAchievement
{
    public int id { get; set; }

    public int score { get; set; }

    public int levelDone { get; set; }
}
