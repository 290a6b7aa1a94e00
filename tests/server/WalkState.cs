namespace Talmoria.Tests;

/// <summary>How a device of a walk stands: the last deed by three parts of its save, what the player has, and how it gets on with the server.</summary>
public sealed record WalkState(int[] Lines, string Goods, int Level, int Player, bool IsChoosing, bool IsAsked, bool IsPushed, bool HasPlayed, string LastTime)
{
    public int Deed => Lines[0];
}
