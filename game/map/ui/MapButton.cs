namespace Talmoria;

/// <summary>
/// A button of the map as its feature describes it, in a file of <see cref="ButtonMap"/> of its own: every public static method there that returns one adds it.
/// The buttons of an edge stand in the order of their numbers.
/// </summary>
public sealed record MapButton(MapEdge Edge, int Order, string Name, Action Click)
{
    /// <summary>The level of world 1 from which on it is there.</summary>
    public int Level { get; init; } = 1;

    /// <summary>The term of its name, which stands below it.</summary>
    public string Title { get; init; } = "";

    /// <summary>Whether it is there now; asked every second.</summary>
    public Func<bool> IsOn { get; init; } = static () => true;

    /// <summary>How long it stays, below it; asked every second.</summary>
    public Func<string>? Time { get; init; }

    /// <summary>How much is in it, at its upper edge; asked every second.</summary>
    public Func<string>? Amount { get; init; }

    /// <summary>The picture of what it holds.</summary>
    public string AmountIcon { get; init; } = "ui/reward/gem";

    /// <summary>Whether the player can take or do something there right now; asked every second.</summary>
    public Func<bool>? HasNews { get; init; }

    /// <summary>Now and then it sways while something waits there.</summary>
    public bool Beckons { get; init; }

    /// <summary>What a bubble says when something new waits; without that a mark tells it.</summary>
    public string NewsTerm { get; init; } = "";

    /// <summary>The event that tells how much of it there is, for the mark.</summary>
    public EventName CountEvent { get; init; }
}
