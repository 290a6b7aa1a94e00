namespace Talmoria.Levels;

/// <summary>How a level goes: the part of the tries that players of each skill win, for the usual player what is reached, earned and waited, and for which part of it two guests or more waited, and for beginners which part of the guests turned yellow and red and how many left.</summary>
public sealed record Outcome(IReadOnlyDictionary<Skill, double> Wins, int Goal, int Reached, double Coins, double Idle, double Busy, double Worried, double Angry, double Lost, double Seconds)
{
    /// <summary>The part of their tries that good players have to win at least.</summary>
    private const double LeastWins = 0.9;

    /// <summary>The part of the time in which there may be nothing to do but wait.</summary>
    private const double MostIdle = 0.3;

    /// <summary>Apart from the chances with which the levels were made.</summary>
    private const int FirstSeed = 500_000;

    /// <summary>The goal as a part of what the usual player reaches.</summary>
    public double Asked => Goal / (double)Math.Max(1, Reached);

    /// <summary>Whether good players win it nearly always, without boosters, and the usual player has something to do.</summary>
    public bool IsProved => Wins[Skill.Expert] >= LeastWins && Idle <= MostIdle;

    /// <summary>Plays a level some times with each skill.</summary>
    public static Outcome Of(int restaurant, int level, int star, int tries)
    {
        var plays = Skill.All.ToDictionary(static skill => skill, skill => Enumerable.Range(0, tries).Select(number => Play.Run(restaurant, level, star, skill, FirstSeed + Proof.SeedOf(level, star) + number * 1000)).ToArray());
        var usual = plays[Skill.Usual];
        return new Outcome(
            plays.ToDictionary(static pair => pair.Key, static pair => pair.Value.Count(static play => play.IsWon) / (double)pair.Value.Length),
            usual[0].Goal,
            usual.Select(static play => play.Reached).Order().ElementAt(tries / 2),
            usual.Average(static play => play.Coins),
            usual.Average(static play => play.Idle),
            usual.Average(static play => play.Moods.Busy),
            plays[Skill.Beginner].Average(static play => play.Moods.Worried),
            plays[Skill.Beginner].Average(static play => play.Moods.Angry),
            plays[Skill.Beginner].Average(static play => play.Moods.Lost),
            usual.Average(static play => play.Seconds));
    }

    public override string ToString() =>
        $"won {string.Join(' ', Skill.All.Select(skill => $"{Wins[skill],5:P0}"))}  goal {Goal,3} of {Reached,3} ({Asked,4:P0})  idle {Idle,4:P0}  two wait {Busy,4:P0}  yellow {Worried,4:P0} red {Angry,4:P0} lost {Lost:0.0}  {Coins,3:0} coins in {Seconds:0} s";
}
