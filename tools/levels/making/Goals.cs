using static Talmoria.Levels.GoalType;

namespace Talmoria.Levels;

/// <summary>Lets the bot play a level again and again, and finds the patience of the guests and the goal with which players win it as often as they should.</summary>
public static partial class Goals
{
    private const int OutOfReach = 100_000;
    private const int FewTries = 6;
    private const int SomeTries = 12;
    private const int ManyTries = 30;

    /// <summary>Who waits longer is never seen to become impatient.</summary>
    private const int MostPatience = 38;

    /// <summary>What is usual, until it is found.</summary>
    private const int FirstPatience = 20;

    /// <summary>Seconds that every guest has, for the second and the third star. Only four sit there at a time, so whoever wants one dish must be in a hurry to be lost at all.</summary>
    private static readonly int[] LeastPatience = [12, 10];

    /// <summary>With more time to spare than this, guests come sooner.</summary>
    private const double MostIdle = 0.17;

    /// <summary>Where players may lose, there is no time to rest.</summary>
    private const double MostIdleInDanger = 0.04;

    /// <summary>The part of the guests whom the usual player may lose; with more, it isn't the player who decides.</summary>
    private const double MostLost = 0.15;

    /// <summary>From here on somebody else waits already while one guest is served, for this part of the time at least.</summary>
    private const int FirstBusyLevel = 31;
    private const double LeastBusy = 0.6;

    /// <summary>Coins for a level; rich kitchens get shorter ones.</summary>
    private const int MostPay = 400;

    /// <summary>The goal as a part of what the usual player reaches, as it mostly is in the end.</summary>
    private const float UsualPart = 0.92f;

    private const int LeastGuests = 7;
    private const int MostGuests = 20;
    private const int LeastSeconds = 45;
    private const int MostSeconds = 75;
    private const int SecondsStep = 5;

    private const int FewCombos = 10;

    /// <summary>From here on goals are round numbers.</summary>
    private const int LeastRound = 60;
    private const int RoundStep = 5;

    /// <summary>The part of what the usual player reaches that is asked for.</summary>
    private const float LeastPart = 0.8f;
    private const float MostPart = 0.95f;
    private const float MostPartInDanger = 1;

    /// <summary>The part of the coins for plain dishes that may be asked for: whoever serves everybody wins, whatever the dishes are worth.</summary>
    private const float PartOfPlainDishes = 0.88f;

    /// <summary>Sets the goal of a level and the patience of its guests.</summary>
    public static void Find(Job job)
    {
        if (job.Tier == 1)
        {
            FindWave(job);
            return;
        }
        var row = job.Row;
        var odds = Odds.Of(job);
        (row.Goal, row.TimeWait) = (OutOfReach, FirstPatience);
        while (row.TimeInit > 1 && IsQuiet(job, IsDangerous(odds))) row.TimeInit--;
        row.TimeWait = FindPatience(job, odds);
        FitLength(job, UsualPart);
        while (PlayToEnd(job).Select(static play => play.Coins).DefaultIfEmpty().Average() > MostPay) row.CusNum -= row.Mode == 0 ? 1 : SecondsStep;
        var plays = PlayAll(job, odds, ManyTries);
        var usual = UsualOf(odds, plays);
        if (IsDull(row, Median(usual)))
        {
            (row.Type, row.Boost) = (row.Type == Likes ? Dishes : Coins, -1);
            Find(job);
            return;
        }
        if (usual.Count(static play => play.BrokeRule) > ManyTries / 3)
        {
            (row.Codition, row.Boost) = (0, -1);
            Find(job);
            return;
        }
        var mostForAll = row.Type == Coins ? Rounded((int)(PartOfPlainDishes * Median(Play(job with { BuysDishes = false }, Skill.Usual, SomeTries)))) : OutOfReach;
        row.Goal = Math.Min(mostForAll, Best(job, odds, plays).Goal);
    }

    // There is too much time to rest, or mostly one guest at a time.
    private static bool IsQuiet(Job job, bool isDangerous)
    {
        var plays = PlayToEnd(job);
        if (plays.Length == 0) return false;
        return plays.Average(static play => play.Idle) > (isDangerous ? MostIdleInDanger : MostIdle)
            || (MapData.LevelsBefore(job.World) + job.Level >= FirstBusyLevel && plays.Average(static play => play.Moods.Busy) < LeastBusy);
    }

    // Goals grow from level to level, whoever comes: a slow day takes longer.
    private static void FitLength(Job job, float askedPart)
    {
        var row = job.Row;
        for (var tries = 0; tries < 3; tries++)
        {
            var plays = PlayToEnd(job);
            if (plays.Length == 0) return;
            var part = Curve.GoalOf(job) / (askedPart * Math.Max(1, Median(plays)));
            if (Math.Abs(1 - part) <= Curve.Room) return;
            var before = row.CusNum;
            row.CusNum = row.Mode == 0
                ? Math.Clamp((int)MathF.Round(row.CusNum * part), Math.Min(LeastGuests, job.Orders.Count), Math.Min(MostGuests, job.Orders.Count))
                : Math.Clamp((int)MathF.Round(row.CusNum * part / SecondsStep) * SecondsStep, LeastSeconds, MostSeconds);
            if (row.CusNum == before) return;
        }
    }

    // The usual player may lose.
    private static bool IsDangerous(Odds[] odds) => odds[0].Skill == Skill.Usual;

    private static int ReachOf(Play[] plays, double part)
    {
        var reached = plays.Select(static play => play.BrokeRule ? 0 : play.Reached).Order().ElementAt((int)(plays.Length * (1 - part)));
        return Math.Max(1, Rounded(reached));
    }

    private static int Rounded(int goal) => goal < LeastRound ? goal : goal / RoundStep * RoundStep;

    // Halves the span between guests who wait for ever and guests who never wait.
    private static int FindPatience(Job job, Odds[] odds)
    {
        var (least, most) = (LeastPatience[job.Tier - 2], MostPatience);
        while (most - least > 1)
        {
            job.Row.TimeWait = (least + most) / 2;
            var plays = PlayAll(job, odds, SomeTries);
            if (Best(job, odds, plays).Ease > 0 && UsualOf(odds, plays).Average(static play => play.Moods.LostPart) <= MostLost) most = job.Row.TimeWait;
            else least = job.Row.TimeWait;
        }
        return most;
    }

    // The goal with which the wins come closest to what they should be, and by how much the first players win too often.
    private static (int Goal, double Ease) Best(Job job, Odds[] odds, Play[][] plays)
    {
        var usual = Median(UsualOf(odds, plays));
        var least = Math.Max(1, (int)Math.Ceiling(usual * LeastPart));
        var most = IsDangerous(odds) ? MostPartInDanger : MostPart;
        var goals = Enumerable.Range(least, Math.Max(1, (int)(usual * most) - least + 1)).Where(goal => usual < LeastRound || goal % RoundStep == 0).DefaultIfEmpty(least);
        return goals.Reverse().Select(GapsOf).MinBy(static choice => choice.Miss).Result;

        ((int, double) Result, double Miss) GapsOf(int goal)
        {
            var gaps = odds.Select((wish, i) => plays[i].Count(play => !play.BrokeRule && play.Reached >= goal) / (double)plays[i].Length - wish.Wins).ToArray();
            return ((goal, gaps[0]), gaps.Sum(static gap => gap * gap));
        }
    }

    private static Play[] UsualOf(Odds[] odds, Play[][] plays) => plays[Array.FindIndex(odds, static wish => wish.Skill == Skill.Usual)];

    private static int Median(Play[] plays) => plays.Select(static play => play.Reached).Order().ElementAt(plays.Length / 2);

    // A kitchen that is too slow for combos, or to make half of the guests happy, has something else to ask for.
    private static bool IsDull(TableGameplay row, int reached) => (row.Type == Combos && reached < FewCombos) || (row is { Type: Likes, Mode: 0 } && reached < row.CusNum * 0.5f);

    // A broken rule ends a level early, which tells nothing about its length.
    private static Play[] PlayToEnd(Job job) => [.. Play(job, Skill.Usual, FewTries).Where(static play => !play.BrokeRule)];

    private static Play[][] PlayAll(Job job, Odds[] odds, int tries) => [.. odds.Select(wish => Play(job, wish.Skill, tries))];

    private static Play[] Play(Job job, Skill skill, int tries) => [.. Enumerable.Range(0, tries).Select(number => Levels.Play.Run(() => job, skill, Proof.SeedOf(job.Level, job.Tier) + number * 1000))];
}
