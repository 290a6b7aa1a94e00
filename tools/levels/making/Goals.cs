using static Talmoria.LevelGoal;

namespace Talmoria.Levels;

/// <summary>Lets the bot play a level again and again, and finds the patience of the guests and the goal with which players win it as often as they should.</summary>
public static partial class Goals
{
    private const int OutOfReach = 100_000;
    private const int FewTries = 6;

    /// <summary>Who waits longer is never seen to become impatient.</summary>
    private const int MostPatience = 38;

    /// <summary>What is usual, until it is found.</summary>
    private const int FirstPatience = 20;

    /// <summary>With more time to spare than this, guests come sooner.</summary>
    private const double MostIdle = 0.17;

    /// <summary>Where players may lose, there is no time to rest.</summary>
    private const double MostIdleInDanger = 0.04;

    /// <summary>From here on, and for later stars, somebody else waits already while one guest is served, for this part of the time at least.</summary>
    private const int FirstBusyLevel = 31;
    private const double LeastBusy = 0.6;

    /// <summary>The goal as a part of what the usual player reaches, as it mostly is in the end.</summary>
    private const float UsualPart = 0.92f;

    private const int LeastGuests = 7;
    private const int MostGuests = 20;
    private const int LeastSeconds = 45;
    private const int MostSeconds = 75;
    private const int SecondsStep = 5;

    /// <summary>From here on goals are round numbers.</summary>
    private const int LeastRound = 60;
    private const int RoundStep = 5;

    // There is too much time to rest, or mostly one guest at a time. Who comes back for later stars has quicker hands than the usual player.
    private static bool IsQuiet(Job job, bool isDangerous)
    {
        var plays = PlayToEnd(job, job.Tier > 1 ? Skill.Expert : Skill.Usual);
        if (plays.Length == 0) return false;
        return plays.Average(static play => play.Idle) > (isDangerous ? MostIdleInDanger : MostIdle)
            || ((job.Tier > 1 || MapData.LevelsBefore(job.World) + job.Level >= FirstBusyLevel) && plays.Average(static play => play.Moods.Busy) < LeastBusy);
    }

    // Goals grow from level to level, whoever comes: a slow day takes longer.
    private static void FitLength(Job job, float askedPart, int leastGoal = 0)
    {
        var row = job.Row;
        for (var tries = 0; tries < 3; tries++)
        {
            var plays = PlayToEnd(job, Skill.Usual);
            if (plays.Length == 0) return;
            var asked = askedPart * Math.Max(1, Outcome.MedianOf(plays));
            var part = Math.Max(leastGoal, Curve.GoalOf(job)) / asked;
            var isTooShort = leastGoal > asked;
            if (Math.Abs(1 - part) <= Curve.Room && !isTooShort) return;
            var before = row.CusNum;
            row.CusNum = row.Mode == 0
                ? Math.Clamp((int)(isTooShort ? MathF.Ceiling(row.CusNum * part) : MathF.Round(row.CusNum * part)), Math.Min(LeastGuests, job.Orders.Count), MostGuests)
                : Math.Clamp(
                    (int)(isTooShort ? MathF.Ceiling(row.CusNum * part / SecondsStep) : MathF.Round(row.CusNum * part / SecondsStep)) * SecondsStep,
                    LeastSeconds, MostSeconds);
            if (row.CusNum == before) return;
        }
    }

    private static int ReachOf(Play[] plays, double part)
    {
        var reached = plays.Select(static play => play.BrokeRule ? 0 : play.Reached).Order().ElementAt((int)(plays.Length * (1 - part)));
        return Math.Max(1, Rounded(reached));
    }

    private static int Rounded(int goal) => goal < LeastRound ? goal : goal / RoundStep * RoundStep;

    // A broken rule ends a level early, which tells nothing about its length.
    private static Play[] PlayToEnd(Job job, Skill skill) => [.. Play(job, skill, FewTries).Where(static play => !play.BrokeRule)];

    private static Play[] Play(Job job, Skill skill, int tries) =>
        [.. Enumerable.Range(0, tries).Select(number => Levels.Play.Run(() => job, skill, Proof.SeedOf(job.Level, job.Tier) + number * 1000))];
}
