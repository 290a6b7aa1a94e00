namespace Talmoria;

/// <summary>The lesson of a level.</summary>
public sealed class StepTut
{
    /// <summary>Levels of the second world count on from 90.</summary>
    public int Level { get; set; }

    public List<StepTutorialLevel> StepTutorialLevel { get; set; } = [];
}
