namespace Talmoria.Levels;

/// <summary>What a level counts, as its table says it.</summary>
internal static class GoalType
{
    public const int Coins = 1;
    public const int Dishes = 2;
    public const int Likes = 3;
    public const int Combos = 4;
}
