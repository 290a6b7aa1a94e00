using System.Text.Json;

namespace Talmoria.Levels;

/// <summary>Writes the level tables of a restaurant, so that they keep all rules.</summary>
public sealed class Maker
{
    /// <summary>Up to this restaurant the first stars were tuned by hand, with people who played them.</summary>
    private const int LastTunedByHand = 2;

    /// <summary>The days that are tried out for a level until one keeps all rules.</summary>
    private const int MostDays = 8;

    private const int TriesOfEarlierStars = 40;

    /// <summary>What the extra job asks for, as a part of the third star.</summary>
    private const float PartOfExtraJob = 0.93f;

    private readonly int restaurant;
    private readonly LevelTables tables;
    private readonly bool keepsGuests;

    /// <summary>Writes the tables of a folder.</summary>
    public Maker(int restaurant, string folder, bool keepsGuests)
    {
        (this.restaurant, this.keepsGuests) = (restaurant, keepsGuests);
        tables = new LevelTables(restaurant, folder);
    }

    /// <summary>
    /// Makes all levels of a restaurant or one of them, from one star on. Levels that exist can keep who comes and get only pace, patience and goal anew.
    /// 0 when the tables keep all rules.
    /// </summary>
    public static int Run(int restaurant, int only, int firstStar, bool keepsGuests)
    {
        if (restaurant <= LastTunedByHand && only == 0 && firstStar == 1)
        {
            Console.WriteLine($"the levels of restaurant {restaurant} were tuned by hand: name the one that should be written anew");
            return 1;
        }
        var maker = new Maker(restaurant, LevelTables.Source, keepsGuests);
        var areHarder = true;
        foreach (var level in only > 0 ? [only] : Proof.LevelsOf(restaurant)) areHarder &= maker.Make(level, firstStar);
        var faults = maker.Faults();
        foreach (var fault in faults) Console.WriteLine(fault);
        return areHarder && faults.Length == 0 ? 0 : 1;
    }

    /// <summary>Makes a level from one star on, and saves it; whether each star is harder than the one before.</summary>
    public bool Make(int level, int firstStar)
    {
        var known = Faults();
        var former = Enumerable.Range(firstStar, LevelTables.Stars + 1 - firstStar)
            .Where(star => keepsGuests && tables.LevelsOf(star).Contains(level))
            .ToDictionary(static star => star, star => JobOf(level, star));
        for (var tier = firstStar; tier <= LevelTables.ExtraJob; tier++) tables.Remove(level, tier);
        known = [.. known, .. Faults()];
        var before = firstStar > 1 ? OutcomeOf(level, firstStar - 1) : null;
        var areHarder = true;
        for (var star = firstStar; star <= LevelTables.Stars; star++)
        {
            (before, var isHarder) = MakeStar(level, star, former.GetValueOrDefault(star), before, known);
            areHarder &= isHarder;
        }
        var extraJob = JobOf(level, LevelTables.Stars) with { Tier = LevelTables.ExtraJob };
        (extraJob.Row.Goal, extraJob.Row.RewardGem) = (Math.Max(1, (int)(extraJob.Row.Goal * PartOfExtraJob)), 0);
        tables.Put(extraJob);
        tables.Save();
        return areHarder;
    }

    /// <summary>The rules that the tables break.</summary>
    public LevelFault[] Faults()
    {
        using var game = new HeadlessGame();
        ConnectDB.LoadDataGame();
        return [.. LevelRules.FaultsOf(ResMap.dicRestaurant[restaurant], tables)];
    }

    // Tries out one day after the other until one breaks no rule that wasn't broken before.
    private (Outcome Outcome, bool IsHarder) MakeStar(int level, int star, Job? former, Outcome? before, LevelFault[] known)
    {
        TableGameplay[] earlier = [.. Enumerable.Range(1, star - 1).Select(other => JobOf(level, other).Row)];
        (Job Job, Outcome Outcome, bool IsHarder, int Faults)? best = null;
        if (former != null) Wave.Mark(former);
        for (var day = 0; day < MostDays && best is not { Faults: 0 }; day++)
        {
            var job = day == 0 && former != null ? former : Draw(level, star, day);
            if (star == 1) Goals.FindWave(job);
            var outcome = star == 1 ? OutcomeOf(job) : Goals.FindLater(job, earlier, before!);
            if (job.Row.Mode == 0) job = job with { Orders = [.. job.Orders.Take(job.Row.CusNum)] };
            tables.Put(job);
            var isHarder = before == null || (outcome is { IsProved: true, IsFair: true } && outcome.WhyNotHarderThan(before) == null);
            var faults = Faults().Count(fault => fault.Level == level || !known.Contains(fault)) + (isHarder ? 0 : 1);
            Console.WriteLine($"level {level,3} star {star}  {outcome}  {JsonSerializer.Serialize(job.Row)}{(faults > 0 ? $"  << {faults} faults" : "")}");
            if (best == null || faults < best.Value.Faults) best = (job, outcome, isHarder, faults);
        }
        tables.Put(best!.Value.Job);
        return (best.Value.Outcome, best.Value.IsHarder);
    }

    private Job Draw(int level, int star, int day)
    {
        using var game = new HeadlessGame();
        return new LevelPlan(restaurant).Draw(level, star, day);
    }

    // A copy, which may be changed.
    private Job JobOf(int level, int tier)
    {
        using var game = new HeadlessGame();
        var job = tables.JobOf(level, tier);
        return job with { Row = JsonSerializer.Deserialize<TableGameplay>(JsonSerializer.Serialize(job.Row))! };
    }

    private Outcome OutcomeOf(int level, int star) => OutcomeOf(JobOf(level, star));

    private static Outcome OutcomeOf(Job job) => Outcome.Of(Outcome.PlayAll(job, [Skill.Beginner, Skill.Usual], TriesOfEarlierStars), job.Row.Goal);
}
