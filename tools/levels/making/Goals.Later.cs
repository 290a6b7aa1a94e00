using static Talmoria.LevelGoal;

namespace Talmoria.Levels;

// Later stars: the kitchen is better by then, so guests hurry, and the goal rises until beginners and usual players win less often than the star before.
public static partial class Goals
{
    private const int SomeTries = 10;
    private const int TriesToJudge = 40;

    /// <summary>Only four guests sit there at a time, so whoever wants one dish must be in a hurry to be lost at all.</summary>
    private const int LeastPatienceForLaterStars = 10;

    private const int FirstSeconds = 50;

    /// <summary>Coins for a level; rich kitchens get shorter ones.</summary>
    private const int MostPay = 400;

    private const int FewCombos = 10;

    /// <summary>A little more than the least that is asked for, so that it is still enough when the kitchen changes a little.</summary>
    private const double AskedPart = Outcome.LeastAsked + 0.03;

    private static readonly Skill[] Players = [Skill.Beginner, Skill.Usual, Skill.Expert];

    /// <summary>Sets the goal of a later star and the patience of its guests, and tells how it goes. Whatever earlier stars ask for, it asks for more of it.</summary>
    public static Outcome FindLater(Job job, IReadOnlyList<TableGameplay> earlier, Outcome before)
    {
        var (row, wish) = (job.Row, Wave.Of(job));
        var leastGoal = earlier.Where(star => star.Type == row.Type).Select(static star => star.Goal + 1).DefaultIfEmpty().Max();
        (row.Goal, row.TimeWait) = (OutOfReach, FirstPatience);
        if (row.Mode == 1) row.TimeInit = 1;
        while (row.TimeInit > 1 && IsQuiet(job, true)) row.TimeInit--;
        FitLength(job, UsualPart, leastGoal);
        while (PlayToEnd(job, Skill.Usual).Select(static play => play.Coins).DefaultIfEmpty().Average() > MostPay) row.CusNum -= row.Mode == 0 ? 1 : SecondsStep;
        for (row.TimeWait = CalmPatience(job, wish); ; row.TimeWait = (row.TimeWait + LeastPatienceForLaterStars) / 2)
        {
            var plays = Outcome.PlayAll(job, Players, TriesToJudge);
            var usual = plays[Skill.Usual];
            if (IsDull(row, Outcome.MedianOf(usual)) || IsCruel(row, usual, wish))
            {
                if (IsCruel(row, usual, wish)) row.Codition = 0;
                else row.Type = row.Type == Likes ? Dishes : Coins;
                row.Boost = -1;
                return FindLater(job, earlier, before);
            }
            row.Goal = GoalFor(plays, leastGoal, wish, before);
            var isPossible = Outcome.WinsOf(plays[Skill.Expert], row.Goal) >= Outcome.LeastWins
                && (!job.NeedsEverybody || (row.Type != Likes && row.Codition is 0 or LevelRule.NobodyLeaves));
            if (isPossible || (row is { Mode: 1, TimeWait: LeastPatienceForLaterStars }))
            {
                if (job.NeedsEverybody) row.Codition = LevelRule.NobodyLeaves;
                return Outcome.Of(plays, row.Goal);
            }
            if (row.TimeWait == LeastPatienceForLaterStars)
            {
                // Whoever comes is served in time, by everybody: only a clock tells who is quick.
                (row.Mode, row.CusNum) = (1, FirstSeconds);
                return FindLater(job, earlier, before);
            }
            row.Goal = OutOfReach;
        }
    }

    // The kitchen is too slow for combos, or to make half of the guests happy.
    private static bool IsDull(TableGameplay row, int reached) => (row.Type == Combos && reached < FewCombos) || (row is { Type: Likes, Mode: 0 } && reached < row.CusNum * 0.5f);

    // The rule alone decides who wins.
    private static bool IsCruel(TableGameplay row, Play[] usual, Wave wish) => row.Codition is LevelRule.NoTrash or LevelRule.NoBurning && usual.Average(static play => play.BrokeRule ? 1 : 0) > 1 - wish.Usual;

    // As short as the usual player can bear.
    private static int CalmPatience(Job job, Wave wish)
    {
        var (tooShort, most) = (LeastPatienceForLaterStars - 1, MostPatience);
        while (most - tooShort > 1)
        {
            job.Row.TimeWait = (tooShort + most) / 2;
            var plays = Play(job, Skill.Usual, SomeTries);
            var isCalm = job.Row.Type == Likes
                ? plays.Average(static play => play.Moods.Worried * play.Moods.Guests) <= wish.Red + MoreWorriedForLikes
                : plays.Average(static play => play.Moods.Angry * play.Moods.Guests) <= wish.Red && plays.Average(static play => play.Moods.Lost) <= wish.Left;
            if (isCalm && (job.Row.Codition != LevelRule.NobodyLeaves || plays.Average(static play => play.BrokeRule ? 1 : 0) <= 1 - wish.Usual)) most = job.Row.TimeWait;
            else tooShort = job.Row.TimeWait;
        }
        return most;
    }

    // Of all goals that beginners and usual players reach no more often than the one before, the one whose wins come closest to what is wished.
    private static int GoalFor(Dictionary<Skill, Play[]> plays, int leastGoal, Wave wish, Outcome before)
    {
        var (usual, beginner) = (plays[Skill.Usual], plays[Skill.Beginner]);
        var reached = Outcome.MedianOf(usual);
        // Where little is reached, a single dish or heart more is a large part of it.
        var goal = Next(Math.Max(leastGoal, (int)Math.Ceiling(Math.Max(AskedPart * reached, Outcome.LeastAsked * (reached + 1)))) - 1);
        while (Outcome.WinsOf(usual, goal) > before.Wins[Skill.Usual] || Outcome.WinsOf(beginner, goal) > Math.Max(Outcome.Luck / 2, before.Wins[Skill.Beginner]))
        {
            goal = Next(goal);
        }
        var best = goal;
        for (; Outcome.WinsOf(usual, goal) > 0; goal = Next(goal))
        {
            if (MissOf(goal) <= MissOf(best)) best = goal;
        }
        return best;

        // Beginners seldom come for these stars.
        double MissOf(int goal) => 2 * Math.Abs(Outcome.WinsOf(usual, goal) - wish.Usual) + Math.Abs(Outcome.WinsOf(beginner, goal) - wish.Beginner);
    }

    private static int Next(int goal) => goal + 1 < LeastRound ? goal + 1 : (goal / RoundStep + 1) * RoundStep;
}
