namespace Talmoria.Engine;

/// <summary>Keeps all notes in memory, for tests.</summary>
public sealed class RecordedAnalytics : IAnalytics
{
    public List<(string Name, IReadOnlyList<(string Name, object Value)> Parameters)> Events { get; } = [];

    public Dictionary<string, string> Properties { get; } = [];

    public void Send(string name, params IReadOnlyList<(string Name, object Value)> parameters) => Events.Add((name, parameters));

    public void SetProperty(string name, string value) => Properties[name] = value;
}
