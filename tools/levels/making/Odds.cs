namespace Talmoria.Levels;

/// <summary>How often players of a skill should win a level.</summary>
internal sealed record Odds(Skill Skill, double Wins)
{
    /// <summary>Who wins this often is never in danger.</summary>
    public const double Safe = 0.97;

    /// <summary>What is aimed at in a level.</summary>
    public static Odds[] Of(Job job)
    {
        var isHard = job.Row.FlagHard == 1;
        // The first restaurant is for beginners, and everybody enjoys the opening of another one.
        if (job.Tier == 1 && (job.Restaurant == 1 || job.Level == ResMap.dicRestaurant[job.Restaurant].LevelStart)) return [new(Skill.Beginner, job.Restaurant == 1 ? 1 : Safe), new(Skill.Usual, 1)];
        return job.Tier switch
        {
            1 => isHard ? [new(Skill.Usual, 0.75)] : [new(Skill.Beginner, 0.82), new(Skill.Usual, 0.92)],
            2 => [new(Skill.Usual, isHard ? 0.7 : 0.8), new(Skill.Expert, 0.97)],
            _ => [new(Skill.Usual, 0.67), new(Skill.Expert, 0.96)],
        };
    }
}
