namespace Talmoria.Levels;

/// <summary>
/// What a usual player lives through in a level: how many guests turn yellow and red and how many leave, how much is won by, and whether a moment of not
/// looking costs the star.
/// </summary>
public sealed record Tension(
    string Task, bool IsHard, double Wins, double WinsOfBeginners, double WinsWhenAway, double WinsWithPlainDishes, double Yellow, double Red, double Left,
    double Surplus, double Spare, double Coins)
{
    private const int Tries = 20;

    /// <summary>Apart from the chances with which the levels were made.</summary>
    private const int FirstSeed = 700_000;

    private static readonly string[] Goals = ["coins", "dishes", "likes", "combos"];

    /// <summary>Tells it of all levels of a restaurant or of one, for one star.</summary>
    public static int Run(int restaurant, int only, int star)
    {
        foreach (var level in only > 0 ? [only] : Proof.LevelsOf(restaurant)) Console.WriteLine($"level {level,3}-{star}  {Of(restaurant, level, star)}");
        return 0;
    }

    public override string ToString() =>
        $"{Task,-27} {(IsHard ? "hard" : "    ")}  won {Wins,4:P0} "
        + $"(beginners {WinsOfBeginners,4:P0}, away {WinsWhenAway,4:P0}, with plain dishes {WinsWithPlainDishes,4:P0})  "
        + $"yellow {Yellow,4:0.0} red {Red,3:0.0} left {Left,3:0.0}  {Surplus,4:P0} more than asked, {Spare,2:0} before the end  {Coins,3:0} coins";

    private static Tension Of(int restaurant, int level, int star)
    {
        TableGameplay row;
        using (var game = new HeadlessGame()) row = Job.Read(restaurant, level, star).Row;
        var plays = PlayAll(Skill.Usual);
        return new Tension(
            $"{row.Goal} {Goals[row.Type - 1]}, {row.CusNum} {(row.Mode == 1 ? "seconds" : "guests")}",
            row.FlagHard == 1,
            WinsOf(plays),
            WinsOf(PlayAll(Skill.Beginner)),
            WinsOf(PlayAll(Skill.Distracted)),
            WinsOf(PlayAll(Skill.Usual, false)),
            plays.Average(static play => play.Moods.Worried * play.Moods.Guests),
            plays.Average(static play => play.Moods.Angry * play.Moods.Guests),
            plays.Average(static play => play.Moods.Lost),
            plays.Select(static play => play.Reached).Order().ElementAt(Tries / 2) / (double)row.Goal - 1,
            plays.Average(static play => play.Spare),
            plays.Average(static play => play.Coins));

        Play[] PlayAll(Skill skill, bool buysDishes = true) =>
            [.. Enumerable.Range(0, Tries).Select(number => Play.Run(() => Job.Read(restaurant, level, star) with { BuysDishes = buysDishes }, skill, SeedOf(number)))];

        int SeedOf(int number) => FirstSeed + Proof.SeedOf(level, star) + number * 1000;
    }

    private static double WinsOf(Play[] plays) => plays.Average(static play => play.IsWon ? 1 : 0);
}
