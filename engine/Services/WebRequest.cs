namespace Talmoria.Engine;

/// <summary>A request to a web server.</summary>
public sealed record WebRequest(string Address)
{
    public WebMethod Method { get; init; } = WebMethod.Get;

    /// <summary>The fields of a form, in their order.</summary>
    public IReadOnlyList<KeyValuePair<string, string>> Fields { get; init; } = [];

    public IReadOnlyList<KeyValuePair<string, string>> Headers { get; init; } = [];

    /// <summary>Where the answer is written; without a path it is kept in memory.</summary>
    public string? SaveTo { get; init; }

    /// <summary>How long the answer may take; without limit by default.</summary>
    public TimeSpan Timeout { get; init; } = System.Threading.Timeout.InfiniteTimeSpan;
}
