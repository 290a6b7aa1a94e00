using static Talmoria.Levels.GoalType;

namespace Talmoria.Levels;

/// <summary>Lets the bot find out how much can be reached in a level, and asks for a part of that.</summary>
public static class Goals
{
    private const int OutOfReach = 100_000;
    private const int Tries = 3;
    private const int MostPatience = 70;

    /// <summary>Coins for a level; rich kitchens get shorter ones.</summary>
    private const int MostPay = 400;


    private const int FewCombos = 10;

    /// <summary>Sets the goal of a level; one whose guests or rules are too hard is made kinder.</summary>
    public static void Find(Job job)
    {
        var (row, rule) = (job.Row, job.Row.Codition);
        row.Codition = 0;
        row.Goal = OutOfReach;
        var usual = Play(job, Skill.Usual);
        while (row.TimeWait < MostPatience && Array.Exists(usual, play => IsRushed(job, play)))
        {
            row.TimeWait += 4;
            usual = Play(job, Skill.Usual);
        }
        while (usual.Average(static play => play.Coins) > MostPay)
        {
            row.CusNum -= row.Mode == 0 ? 1 : 5;
            usual = Play(job, Skill.Usual);
        }
        var reached = usual.Min(static play => play.Reached);
        var goal = job.Tier switch
        {
            1 => Math.Min(reached * 0.75f, Play(job, Skill.Beginner).Min(static play => play.Reached) * 0.95f),
            2 => reached * 0.84f,
            _ => reached * 0.93f,
        };
        if (IsDull(row, goal))
        {
            (row.Type, row.Codition, row.Boost) = (row.Type == Likes ? Dishes : Coins, rule, -1);
            Find(job);
            return;
        }
        (row.Codition, row.Goal) = (rule, Rounded(goal));
        var patience = row.TimeWait;
        while (!IsWon(job))
        {
            if (row.Codition == 3 && row.TimeWait < MostPatience) row.TimeWait += 4;
            else if (row.Codition != 0) (row.Codition, row.Boost, row.TimeWait) = (0, -1, patience);
            else row.Goal = Rounded(row.Goal * 0.93f - 1);
        }
    }

    // Whoever plays for the first star loses nobody, and most guests can be made happy where likes count.
    private static bool IsRushed(Job job, Play play) => job.Tier == 1 ? play.LostGuests : job.Row is { Type: Likes, Mode: 0 } && play.Reached < job.Row.CusNum * 0.6f;

    // A kitchen that is too slow for combos, or to make half of the guests happy, has something else to ask for.
    private static bool IsDull(TableGameplay row, float goal) => (row.Type == Combos && goal < FewCombos) || (row is { Type: Likes, Mode: 0 } && goal < row.CusNum * 0.5f);

    private static bool IsWon(Job job) => Play(job, Skill.Usual).All(static play => play.IsWon) && Play(job, job.Tier == 1 ? Skill.Beginner : Skill.Expert)[0].IsWon;

    private static Play[] Play(Job job, Skill skill) => [.. Enumerable.Range(0, Tries).Select(number => Levels.Play.Run(() => job, skill, Proof.SeedOf(job.Level, job.Tier) + number * 1000))];

    private static int Rounded(float goal) => goal < 1 ? throw new InvalidOperationException("nothing can be reached") : goal < 60 ? (int)goal : (int)(goal / 5) * 5;
}
