namespace Talmoria.Levels;

/// <summary>
/// The levels at which a restaurant has something for the first time, in between its new dishes: goals of likes and of combos, days of families, and the
/// three rules.
/// </summary>
internal sealed record Firsts(int Likes, int Families, int Combos, int NobodyLeaves, int NothingBurns, int NothingWasted)
{
    private const int Never = int.MaxValue;

    private static readonly Firsts[] All =
    [
        new(Likes: 1, Families: 10, NobodyLeaves: 10, NothingBurns: 10, NothingWasted: 10, Combos: 10),
        new(Likes: 11, NobodyLeaves: 15, Families: 20, NothingBurns: 21, Combos: 23, NothingWasted: 27),
        new(Likes: 31, Families: 31, NobodyLeaves: 39, Combos: 45, NothingBurns: 49, NothingWasted: 55),
        new(Likes: 61, NobodyLeaves: 70, Combos: 76, NothingBurns: 79, NothingWasted: 85, Families: 88),
        new(Likes: 1, NobodyLeaves: 10, Combos: 16, NothingBurns: 19, NothingWasted: 25, Families: 28),
        new(Likes: 31, Families: 31, NobodyLeaves: 40, Combos: 45, NothingBurns: 49, NothingWasted: 55),
        // Cabbage burns too easily for a rule against it.
        new(Likes: 61, NobodyLeaves: 70, Families: 79, NothingWasted: 85, Combos: 88, NothingBurns: Never),
        new(Likes: 100, NobodyLeaves: 106, Combos: 109, NothingBurns: 115, NothingWasted: 121, Families: 127),
    ];

    public static Firsts Of(int restaurant) => All[restaurant - 1];

    /// <summary>The rule that a level brings; 0 when it brings none.</summary>
    public int RuleAt(int level) => level == NobodyLeaves ? LevelRule.NobodyLeaves : level == NothingBurns ? LevelRule.NoBurning : level == NothingWasted ? LevelRule.NoTrash : 0;

    /// <summary>Whether a rule is known at a level.</summary>
    public bool Knows(int rule, int level) => level > (rule switch { LevelRule.NobodyLeaves => NobodyLeaves, LevelRule.NoBurning => NothingBurns, _ => NothingWasted });

    /// <summary>Whether a day can be at a level.</summary>
    public bool Allows(Day day, int level) =>
        (day.Type != LevelGoal.Combos || level >= Combos) && (day.Type != LevelGoal.Likes || level >= Likes) && (day.Crowd != Crowd.Families || level >= Families);

    /// <summary>Whether a day is what a level brings.</summary>
    public bool Brings(Day day, int level) =>
        (day.Type == LevelGoal.Combos && level == Combos) || (day.Type == LevelGoal.Likes && level == Likes) || (day.Crowd == Crowd.Families && level == Families);
}
