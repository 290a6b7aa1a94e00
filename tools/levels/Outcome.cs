namespace Talmoria.Levels;

/// <summary>
/// How a level goes: the part of the tries that players of each skill win, for the usual player what is reached, earned and waited, and for which part of
/// it two guests or more waited, and for beginners which part of the guests turned yellow and red and how many left.
/// </summary>
public sealed record Outcome(
    IReadOnlyDictionary<Skill, double> Wins, int Goal, int Reached, double Coins, double Idle, double Busy, double Worried, double Angry, double Lost,
    double Seconds)
{
    /// <summary>The part of their tries that good players have to win at least.</summary>
    public const double LeastWins = 0.9;

    private const double LeastWinsOfUsual = 0.45;

    /// <summary>What a later star asks for at least, as a part of what the usual player reaches.</summary>
    public const double LeastAsked = 0.75;

    /// <summary>The part of the time in which there may be nothing to do but wait.</summary>
    private const double MostIdle = 0.3;

    /// <summary>So much more often a harder star may be won in a few tries, by luck.</summary>
    public const double Luck = 0.1;

    /// <summary>Apart from the chances with which the first stars were made.</summary>
    private const int FirstSeed = 500_000;

    /// <summary>The players for whom each star has to be harder than the one before.</summary>
    private static readonly Skill[] Judges = [Skill.Beginner, Skill.Usual];

    /// <summary>The goal as a part of what the usual player reaches.</summary>
    public double Asked => Goal / (double)Math.Max(1, Reached);

    /// <summary>How often those win it for whom it is made.</summary>
    public double Ease => Judges.Average(skill => Wins[skill]);

    /// <summary>Whether good players win it nearly always, without boosters, and the usual player has something to do.</summary>
    public bool IsProved => Wins[Skill.Expert] >= LeastWins && Idle <= MostIdle;

    /// <summary>Whether the usual player wins it within a few tries.</summary>
    public bool IsFair => Wins[Skill.Usual] >= LeastWinsOfUsual;

    /// <summary>Lets players of some skills play a level some times.</summary>
    public static Dictionary<Skill, Play[]> PlayAll(Job job, IEnumerable<Skill> skills, int tries) =>
        skills.ToDictionary(
            static skill => skill,
            skill => Enumerable.Range(0, tries).Select(number => Play.Run(() => job, skill, FirstSeed + Proof.SeedOf(job.Level, job.Tier) + number * 1000)).ToArray());

    /// <summary>Sums up how a level went, with any goal.</summary>
    public static Outcome Of(IReadOnlyDictionary<Skill, Play[]> plays, int goal)
    {
        var (usual, beginner) = (plays[Skill.Usual], plays[Skill.Beginner]);
        return new Outcome(
            plays.ToDictionary(static pair => pair.Key, pair => WinsOf(pair.Value, goal)),
            goal,
            MedianOf(usual),
            usual.Average(static play => play.Coins),
            usual.Average(static play => play.Idle),
            usual.Average(static play => play.Moods.Busy),
            beginner.Average(static play => play.Moods.Worried),
            beginner.Average(static play => play.Moods.Angry),
            beginner.Average(static play => play.Moods.Lost),
            usual.Average(static play => play.Seconds));
    }

    /// <summary>The part of the tries in which a goal was reached and no rule was broken.</summary>
    public static double WinsOf(Play[] plays, int goal) => plays.Average(play => !play.BrokeRule && play.Reached >= goal ? 1 : 0);

    /// <summary>What is reached in half of the tries.</summary>
    public static int MedianOf(Play[] plays) => plays.Select(static play => play.Reached).Order().ElementAt(plays.Length / 2);

    /// <summary>Why this star is no harder than the one before; null when it is.</summary>
    public string? WhyNotHarderThan(Outcome before)
    {
        if (Asked < LeastAsked) return $"it asks for {Asked:P0} of what the usual player reaches";
        return Array.Find(Judges, skill => Wins[skill] > before.Wins[skill] + Luck) is { } winner
            ? $"{winner.Name} players win it more often than the star before: {Wins[winner]:P0} after {before.Wins[winner]:P0}"
            : null;
    }

    public override string ToString() =>
        $"won {string.Join(' ', Wins.Select(static pair => $"{pair.Value,5:P0}"))}  goal {Goal,3} of {Reached,3} ({Asked,4:P0})  idle {Idle,4:P0}  two wait {Busy,4:P0}  yellow {Worried,4:P0} red {Angry,4:P0} lost {Lost:0.0}  {Coins,3:0} coins in {Seconds:0} s";
}
