namespace Talmoria.Levels;

/// <summary>One level played to its end without a window, and the seconds or guests that were left when the goal was reached.</summary>
public sealed record Play(bool IsWon, bool BrokeRule, int Reached, int Goal, int Coins, double Idle, Moods Moods, double Seconds, int Spare)
{
    private const double LongestGame = 600;

    /// <summary>Plays a level of the tables.</summary>
    public static Play Run(int restaurant, int level, int tier, Skill skill, int seed) => Run(() => Job.Read(restaurant, level, tier), skill, seed);

    /// <summary>Plays a level; it is chosen once the game has begun.</summary>
    public static Play Run(Func<Job> choose, Skill skill, int seed)
    {
        using var game = new HeadlessGame(seed);
        AnyContent.Use();
        var job = choose();
        job.Choose();
        game.Load(6);
        GameManage.Instance!.PlaysToEnd = true;
        var (bot, moods, spare) = (new LevelBot(skill), new Moods(), 0);
        var isOver = game.RunUntil(() =>
        {
            bot.Step();
            moods.Look();
            if (spare == 0 && GameManage.Instance is { } kitchen && GameManage.Score >= GameSetting.GOAL)
            {
                spare = kitchen.CheckTimesInitCus() ? kitchen.totalCusLevel : GameSetting.CUS_NUM;
            }
            return GameSetting.isGamewin || GameSetting.isOnPause && (GameLoop.Find<LevelOffer>() != null || GameLoop.Find<LevelFailed>() != null);
        }, LongestGame);
        if (!isOver) throw new TimeoutException($"level {job.Level} of restaurant {job.Restaurant} doesn't end at tier {job.Tier}");
        return new Play(
            GameSetting.isGamewin, GameManage.BrokenRule != LEVEL_TYPE.NONE, GameManage.Score, GameSetting.GOAL, GameSetting.Current_Coins, bot.Idle, moods,
            Clock.Time, spare);
    }
}
