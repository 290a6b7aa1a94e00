namespace Talmoria.Levels;

/// <summary>One level played to its end without a window.</summary>
public sealed record Play(bool IsWon, int Reached, int Goal, float Spare)
{
    private const double LongestGame = 600;
    private const int ExtraJob = 4;

    /// <summary>Plays a level for its first, second or third star, or as an extra job.</summary>
    public static Play Run(int level, int tier, Skill skill, int seed)
    {
        using var game = new HeadlessGame(seed);
        AnyContent.Use();
        Kitchen.Prepare(level, tier);
        LevelRoad.Choose(level);
        if (tier == ExtraJob)
        {
            ConnectDB.LoadInfoGameplay(level, tier);
            ConnectDB.LoadCusNum($"Cus_Order{GameSetting.IDRestaurant}{tier}", level);
        }
        game.Load(6);
        var bot = new LevelBot(skill);
        float? spare = null;
        var isOver = game.RunUntil(() =>
        {
            bot.Step();
            if (spare == null && GameSetting.isStartGame && Score() >= GameSetting.GOAL) spare = Left();
            return GameSetting.isGamewin || GameLoop.Find<LevelOffer>() != null;
        }, LongestGame);
        if (!isOver) throw new TimeoutException($"level {level} at tier {tier} doesn't end");
        return new Play(GameSetting.isGamewin, Score(), GameSetting.GOAL, spare ?? 0);
    }

    private static int Score() => GameSetting.Type_Level switch
    {
        2 => GameSetting.Current_Dishes,
        3 => GameSetting.Current_Likes,
        4 => GameSetting.Coins_Combo,
        _ => GameSetting.Current_Coins,
    };

    // The part of the time or of the guests that is left.
    private static float Left() => (GameSetting.Mode_Level == 1 ? GameSetting.CUS_NUM : GameManage.Instance!.totalCusLevel) / (float)GameSetting.CacheTarget;
}
