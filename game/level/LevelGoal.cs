namespace Talmoria;

/// <summary>What counts in a level, by its number in the tables.</summary>
public static class LevelGoal
{
    public const int Coins = 1;
    public const int Dishes = 2;
    public const int Likes = 3;
    public const int Combos = 4;
}
