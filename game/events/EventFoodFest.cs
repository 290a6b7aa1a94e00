namespace Talmoria;

/// <summary>The food fest of the week as the server tells it; status 0 means that there is none.</summary>
public sealed class EventFoodFest
{
    public int id { get; set; }

    public int status { get; set; }

    public string time_from { get; set; } = "";

    public string time_to { get; set; } = "";
}
