namespace Talmoria.Engine;

/// <summary>
/// Marks a static method that gives the statics of its type their first values at every start of the game. Those of the engine run before those of the game;
/// otherwise no method may rely on another, but for those that are marked as first.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OnGameStartAttribute : Attribute
{
    /// <summary>Whether others beside it, in the engine or in the game, need what it sets.</summary>
    public bool First { get; init; }

    /// <summary>Whether it is about the player, and is forgotten also when somebody else plays.</summary>
    public bool OfPlayer { get; init; }
}
