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

    /// <summary>The levels of each ten in which the first restaurants press harder than in others.</summary>
    private static readonly int[] Sharp = [4, 8, 0];

    /// <summary>What is aimed at in a level, the slowest players first.</summary>
    public static Odds[] Of(Job job) => job switch
    {
        { IsOpening: true } or { Restaurant: 1, Level: <= SafeLevels } when job.Tier == 1 => [new(Skill.Slow, Safe), new(Skill.Usual, 1)],
        { Tier: 1, Row.FlagHard: 1, Restaurant: <= LastForSlowHands } => [new(Skill.Beginner, 0.45), new(Skill.Usual, 0.9)],
        { Tier: 1, Restaurant: <= LastForSlowHands } when Sharp.Contains(job.Level % 10) => [new(Skill.Beginner, 0.85), new(Skill.Usual, Safe)],
        { Tier: 1, Row.FlagHard: 1 } => [new(Skill.Usual, 0.85), new(Skill.Expert, Safe)],
        { Tier: 1, Restaurant: 1 } => [new(Skill.Slow, 0.8 - 0.04 * (job.Level - SafeLevels)), new(Skill.Usual, 1)],
        { Tier: 1, Restaurant: <= LastForSlowHands } => [new(Skill.Slow, 0.7), new(Skill.Usual, 1)],
        // From restaurant to restaurant it gets harder step by step.
        { Tier: 1, Restaurant: LastForSlowHands + 1 } when job.Row.Mode == 1 || job is { Row.Type: GoalType.Coins, HasLesson: false } => [new(Skill.Beginner, 0.7), new(Skill.Usual, Safe)],
        { Tier: 1, Restaurant: LastForSlowHands + 1 } => [new(Skill.Beginner, 0.85), new(Skill.Usual, Safe)],
        // Beginners can't keep up with a clock; and where coins are asked for a better kitchen helps, so a loss is something to work on.
        { Tier: 1, Row.Mode: 1 } or { Tier: 1, Row.Type: GoalType.Coins, HasLesson: false } => [new(Skill.Beginner, 0.55), new(Skill.Usual, 0.95)],
        { Tier: 1 } => [new(Skill.Beginner, 0.8), new(Skill.Usual, 0.95)],
        { Tier: 2, Restaurant: 1 } or { Tier: 2, Restaurant: <= LastForSlowHands, IsAskedByGate: true } => [new(Skill.Slow, 0.4), new(Skill.Usual, 0.9)],
        { Tier: 2, IsAskedByGate: true } => [new(Skill.Beginner, 0.5), new(Skill.Usual, 0.9)],
        { Tier: 2 } => [new(Skill.Usual, job.Row.FlagHard == 1 ? 0.7 : 0.8), new(Skill.Expert, Safe)],
        _ => [new(Skill.Usual, 0.67), new(Skill.Expert, Safe)],
    };
}
