namespace Talmoria;

/// <summary>The lesson of a level.</summary>
public sealed class StepTut
{
    /// <summary>Levels are counted through all worlds.</summary>
    public int Level { get; set; }

    public List<StepTutorialLevel> StepTutorialLevel { get; set; } = [];
}
