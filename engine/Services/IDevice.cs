namespace Talmoria.Engine;

/// <summary>What the game may know of the machine and ask of it.</summary>
public interface IDevice
{
    /// <summary>A random text that stays the same on this machine.</summary>
    string Id { get; }

    string Name { get; }

    /// <summary>The system with its version.</summary>
    string OperatingSystem { get; }

    /// <summary>The user's language as a code of two letters ("en").</summary>
    string Language { get; }

    /// <summary>The code of the country for which the machine is set up ("GB"); empty when it isn't known.</summary>
    string Country { get; }

    /// <summary>The game's own version ("1.2.3").</summary>
    string AppVersion { get; }

    /// <summary>Opens a web page or a new mail; anything else is refused.</summary>
    void OpenLink(string address);
}
