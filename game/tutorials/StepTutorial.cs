namespace Talmoria;

/// <summary>One step of a lesson about a feature.</summary>
public sealed class StepTutorial
{
    /// <summary>1 when the cook speaks.</summary>
    public int ShowConverstion { get; set; }

    public double converPosx { get; set; }

    public float converPosy { get; set; }

    public string Text { get; set; } = "";
}
