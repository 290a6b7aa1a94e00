namespace Talmoria.Levels;

/// <summary>How often players of a skill should win a level.</summary>
internal sealed record Odds(Skill Skill, double Wins)
{
    /// <summary>Who wins this often is never in danger.</summary>
    public const double Safe = 0.97;

    /// <summary>Up to this restaurant slow hands have to get on, too.</summary>
    private const int LastForSlowHands = 2;

    /// <summary>What is aimed at in a level, the slowest players first.</summary>
    public static Odds[] Of(Job job)
    {
        var isHard = job.Row.FlagHard == 1;
        return job.Tier switch
        {
            // The first restaurant is for beginners, and everybody enjoys the opening of another one.
            1 when job.Restaurant == 1 || job.IsOpening => [new(Skill.Slow, Safe), new(Skill.Usual, 1)],
            1 when job.Restaurant <= LastForSlowHands && !isHard => [new(Skill.Slow, 0.88), new(Skill.Usual, 1)],
            1 => [new(Skill.Beginner, isHard ? 0.65 : 0.8), new(Skill.Usual, isHard ? 0.85 : 0.95)],
            2 => [new(Skill.Usual, isHard ? 0.7 : 0.8), new(Skill.Expert, Safe)],
            _ => [new(Skill.Usual, 0.67), new(Skill.Expert, Safe)],
        };
    }
}
