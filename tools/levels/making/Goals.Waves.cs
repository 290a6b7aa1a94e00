using static Talmoria.LevelGoal;

namespace Talmoria.Levels;

// First stars: they are to be felt, so patience follows from how many guests get angry, and the goal from how close the end should be.
public static partial class Goals
{
    private const int FewestTries = 16;
    private const int MostTries = 30;

    /// <summary>Quick hands gain more on slow ones where a clock runs, so there is more to spare.</summary>
    private const double SurplusAgainstClock = 0.1;

    private const int LeastPatienceForFirstStar = 11;

    /// <summary>The part of their tries that players win who spend little on better dishes.</summary>
    private const double WinsForAll = 0.6;

    /// <summary>So much more often than wished beginners may lose where the end would be far from the goal.</summary>
    private const double MoreLosses = 0.25;

    /// <summary>So much more often than wished a rule may be broken in a few tries.</summary>
    private const double Luck = 0.05;

    /// <summary>The guests whose likes are at stake besides those of the wave, and how often the usual player wins then.</summary>
    private const double MoreWorriedForLikes = 1.5;
    private const double WinsForLikes = 0.8;

    /// <summary>Sets the goal of a first star and the patience of its guests.</summary>
    public static void FindWave(Job job)
    {
        if (job.Row.Type == Likes)
        {
            FindLikes(job);
            return;
        }
        var (row, wave) = (job.Row, Wave.Of(job));
        (row.Goal, row.TimeWait) = (OutOfReach, FirstPatience);
        while (row.TimeInit > 1 && IsQuiet(job, wave.IsHard)) row.TimeInit--;
        FitLength(job, (float)(1 / (1 + wave.Surplus / 2)));
        var mostForAll = MostForAll(job);
        var (tooShort, most) = (LeastPatienceForFirstStar - 1, MostPatience);
        while (most - tooShort > 1)
        {
            row.TimeWait = (tooShort + most) / 2;
            var usual = Play(job, Skill.Usual, FewestTries);
            var isCalm = usual.Average(static play => play.Moods.Angry * play.Moods.Guests) <= wave.Red && usual.Average(static play => play.Moods.Lost) <= wave.Left
                && (row is { Mode: 1, Codition: not LevelRule.NobodyLeaves } || (IsNear(usual, wave.Usual) && IsNear(Play(job, Skill.Beginner, FewestTries), wave.Beginner)));

            bool IsNear(Play[] plays, double wins) =>
                (row.Codition != LevelRule.NobodyLeaves || plays.Average(static play => play.BrokeRule ? 1 : 0) <= 1 - wins + Luck)
                    && GoalFor(plays, wins) >= Math.Min(mostForAll, Outcome.MedianOf(usual) / (1 + wave.Surplus));

            if (isCalm) most = row.TimeWait;
            else tooShort = row.TimeWait;
        }
        row.TimeWait = most;
        var plays = Play(job, Skill.Usual, MostTries);
        var least = (int)Math.Ceiling(Outcome.MedianOf(plays) / (1 + SurplusOf(job, wave)));
        var beginners = Play(job, Skill.Beginner, MostTries);
        row.Goal = Math.Min(
            Math.Min(mostForAll, job.MostWithMercy),
            Math.Min(GoalFor(plays, wave.Usual), Math.Clamp(Rounded(least), GoalFor(beginners, wave.Beginner), GoalFor(beginners, wave.Beginner - MoreLosses))));
    }

    // Guests come close together, and wait only so long that some likes are always at stake.
    private static void FindLikes(Job job)
    {
        var (row, wave) = (job.Row, Wave.Of(job));
        (row.Goal, row.TimeWait, row.TimeInit) = (OutOfReach, FirstPatience, 1);
        FitLength(job, UsualPart);
        var (tooShort, most) = (LeastPatienceForFirstStar - 1, MostPatience);
        while (most - tooShort > 1)
        {
            row.TimeWait = (tooShort + most) / 2;
            if (Play(job, Skill.Usual, FewestTries).Average(static play => play.Moods.Worried * play.Moods.Guests) <= wave.Red + MoreWorriedForLikes) most = row.TimeWait;
            else tooShort = row.TimeWait;
        }
        row.TimeWait = most;
        row.Goal = Math.Min(job.MostWithMercy, GoalFor(Play(job, Skill.Usual, MostTries), WinsForLikes));
    }

    // Who never buys better dishes earns fewer coins, and mostly wins all the same. Where a clock runs, practised hands make up for some of it.
    private static int MostForAll(Job job)
    {
        var plain = GoalFor(Play(job with { BuysDishes = false }, Skill.Usual, FewestTries), WinsForAll);
        return job is { Restaurant: <= Odds.LastForSlowHands } or { Row.Mode: 0 } ? plain : Rounded((plain + GoalFor(Play(job, Skill.Usual, FewestTries), WinsForAll)) / 2);
    }

    // A rule that is broken ends a level whatever its goal.
    private static int GoalFor(Play[] plays, double wins) => ReachOf(Array.FindAll(plays, static play => !play.BrokeRule) is { Length: > 0 } played ? played : plays, wins);

    private static double SurplusOf(Job job, Wave wave) => wave.Surplus + (job.Row.Mode == 1 ? SurplusAgainstClock : 0);
}
