using System.Globalization;

namespace Talmoria.GameServer;

/// <summary>
/// The name of a push: a series that lasts until the device gets an answer, and how often it had something new to tell in it.
/// By this the device is known again when answers get lost.
/// </summary>
public readonly record struct PushName(string Text)
{
    private const char Mark = '.';

    public string Series => Text.Split(Mark)[0];

    public bool IsOfFirstVersion => !Text.Contains(Mark);

    /// <summary>Nothing that the player has done was in this series.</summary>
    public bool IsIdle => Text.Length == 0 || Played == 0;

    private int Played => int.TryParse(Text[(Text.LastIndexOf(Mark) + 1)..], CultureInfo.InvariantCulture, out var number) && !IsOfFirstVersion ? number : -1;

    /// <summary>The name of the next push, after something was played or not.</summary>
    public PushName Next(bool hasPlayed) => Text.Length == 0 ? new($"{Guid.NewGuid():N}{Mark}{(hasPlayed ? 1 : 0)}") : hasPlayed ? new($"{Series}{Mark}{Played + 1}") : this;

    /// <summary>Whether a later push of the same series is known.</summary>
    public bool IsBefore(PushName other) => Series == other.Series && Played < other.Played;
}
