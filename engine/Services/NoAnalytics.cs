namespace Talmoria.Engine;

/// <summary>Notes nothing: nothing leaves the machine.</summary>
public sealed class NoAnalytics : IAnalytics
{
    public void Send(string name, params IReadOnlyList<(string Name, object Value)> parameters) { }

    public void SetProperty(string name, string value) { }
}
