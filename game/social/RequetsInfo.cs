namespace Talmoria;

/// <summary>Hearts that a friend has sent or asks for.</summary>
public sealed class RequetsInfo
{
    public string id { get; set; } = "";

    public string title { get; set; } = "";

    public string message { get; set; } = "";

    public string btnName { get; set; } = "";

    public string requetID { get; set; } = "";
}
