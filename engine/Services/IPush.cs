namespace Talmoria.Engine;

/// <summary>Messages that reach the player while the game isn't running.</summary>
public interface IPush
{
    /// <summary>Starts the service; it reports the id under which this player can be reached.</summary>
    void Start(Action<string> subscribed);

    /// <summary>Labels the player, so that messages can be aimed.</summary>
    void SetTag(string name, string value);
}
