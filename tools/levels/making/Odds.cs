namespace Talmoria.Levels;

/// <summary>How often players of a skill should win a level.</summary>
internal sealed record Odds(Skill Skill, double Wins)
{
    /// <summary>Who wins this often is never in danger.</summary>
    public const double Safe = 0.97;

    /// <summary>Up to this restaurant slow hands have to get on, too.</summary>
    public const int LastForSlowHands = 2;

    /// <summary>The levels in which beginners can't lose.</summary>
    public const int SafeLevels = 4;

    /// <summary>What is aimed at in a level for a later star, the slowest players first.</summary>
    public static Odds[] Of(Job job) => job switch
    {
        { Tier: 2, Restaurant: 1 } or { Tier: 2, Restaurant: <= LastForSlowHands, IsAskedByGate: true } => [new(Skill.Slow, 0.4), new(Skill.Usual, 0.9)],
        { Tier: 2, IsAskedByGate: true } => [new(Skill.Beginner, 0.5), new(Skill.Usual, 0.9)],
        { Tier: 2 } => [new(Skill.Usual, job.Row.FlagHard == 1 ? 0.7 : 0.8), new(Skill.Expert, Safe)],
        _ => [new(Skill.Usual, 0.67), new(Skill.Expert, Safe)],
    };
}
