namespace Talmoria;

/// <summary>What must not happen in a level, by its number in the tables.</summary>
public static class LevelRule
{
    public const int NoTrash = 1;
    public const int NoBurning = 2;
    public const int NobodyLeaves = 3;
}
