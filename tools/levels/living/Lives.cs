namespace Talmoria.Levels;

/// <summary>Lets some players live through the first levels, and tells what they meet there.</summary>
public static class Lives
{
    private const int Players = 20;
    private const double Hours = 3;

    /// <summary>Plays on until a level is open, and prints a line for each star on the way there.</summary>
    public static int Run(int level, Skill skill)
    {
        var lives = Enumerable.Range(1, Players).Select(seed => LiveOne(skill, level, seed)).ToArray();
        Console.WriteLine("level  tries  most  won at once  without help  of the goal  guests to go  yellow  red  left  coins  seconds  minute");
        foreach (var star in lives.SelectMany(static life => life).GroupBy(static tried => (tried.Level, tried.Star)).OrderBy(static star => star.Average(static tried => tried.Minute)))
        {
            var players = lives.Select(life => life.FindAll(tried => (tried.Level, tried.Star) == star.Key)).Where(static tries => tries.Count > 0).ToArray();
            Console.WriteLine($"{star.Key.Level,3}-{star.Key.Star}  {players.Average(static tries => tries.Count),5:0.0}  {players.Max(static tries => tries.Count),4}  {players.Average(static tries => tries[0].IsWon ? 1 : 0),11:P0}  {players.Average(static tries => tries[0] is { IsWon: true, WasHelped: false } ? 1 : 0),12:P0}  {star.Where(static tried => tried.IsWon).Select(static tried => tried.Reached).DefaultIfEmpty().Average(),11:P0}  {star.Where(static tried => tried.IsWon).Select(static tried => tried.ToGo).DefaultIfEmpty().Average(),12:0.0}  {players.Average(static tries => tries[0].Moods.Worried * tries[0].Moods.Guests),6:0.0}  {players.Average(static tries => tries[0].Moods.Angry * tries[0].Moods.Guests),3:0.0}  {players.Average(static tries => tries[0].Moods.Lost),4:0.0}  {players.Average(static tries => tries[0].Coins),5:0}  {star.Average(static tried => tried.Seconds),7:0}  {star.Average(static tried => tried.Minute),6:0}");
        }
        var firstLosses = lives.Select(life => life.Find(static tried => !tried.IsWon)?.Level ?? level).Order().ToArray();
        Console.WriteLine($"{skill.Name} players lose {lives.SelectMany(static life => life).Average(static tried => tried.IsWon ? 0 : 1):P0} of their tries, and half of them for the first time before level {firstLosses[Players / 2] + 1}");
        return 0;
    }

    private static List<LivedTry> LiveOne(Skill skill, int level, int seed)
    {
        using var life = new Life(skill, seed);
        return [.. life.Reach(level, Hours)];
    }
}
