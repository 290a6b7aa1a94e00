namespace Talmoria;

/// <summary>How a decoration object stands in the save.</summary>
public sealed class DataDecorate
{
    public int decorate_id { get; set; }

    public int option { get; set; }

    public bool active { get; set; }
}
