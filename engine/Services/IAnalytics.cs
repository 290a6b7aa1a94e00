namespace Talmoria.Engine;

/// <summary>Takes notes of what players do.</summary>
public interface IAnalytics
{
    /// <summary>Notes an event with its parameters.</summary>
    void Send(string name, params IReadOnlyList<(string Name, object Value)> parameters);

    /// <summary>Notes something about the player that holds from now on.</summary>
    void SetProperty(string name, string value);
}
