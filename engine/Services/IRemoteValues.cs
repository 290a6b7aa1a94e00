namespace Talmoria.Engine;

/// <summary>Values that the game's makers can change from afar.</summary>
public interface IRemoteValues
{
    /// <summary>Fetches the present values and reports whether that worked.</summary>
    void Fetch(Action<bool> done);

    /// <summary>The fetched value as text; null when there is none.</summary>
    string? Get(string name);
}
