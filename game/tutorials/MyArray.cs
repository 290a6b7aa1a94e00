namespace Talmoria;

/// <summary>The lesson about a feature, as the table "MoreTutorialGP" tells it.</summary>
public sealed class MyArray
{
    /// <summary>The name of its kind.</summary>
    public string Type { get; set; } = "";

    public List<StepTutorial> StepTutorial { get; set; } = [];
}
