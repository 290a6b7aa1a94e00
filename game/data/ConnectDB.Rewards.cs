namespace Talmoria;

// What the player gets for worlds, restaurants, signing in and teams, and how rewards are given.
public static partial class ConnectDB
{
    /// <summary>The reward of the world that was finished last.</summary>
    public static TableCompleteWorld _currentWorld { get; private set; } = null!;

    public static TableRewardFullStarRes _tableRewardFullStarRes { get; private set; } = null!;

    /// <summary>The gift boxes on the path of each world.</summary>
    public static Dictionary<int, List<ItemRewardBox>> dicRewardBox { get; private set; } = null!;

    /// <summary>Loads what a finished world brings.</summary>
    public static void LoadRewardWorld(int id) => _currentWorld = Read<Dictionary<int, TableCompleteWorld>>("CompleteWorld").GetValueOrDefault(id, _currentWorld);

    public static void LoadRewardLoginFB()
    {
        var row = Read<TableFBLogin>("FBLogin");
        (GameSetting.FB_RewardGem, GameSetting.FB_RewardHeart) = (row.RewardGem, row.RewardHeart);
    }

    public static void LoadDataCreateTeam()
    {
        var row = Read<TableCreateTeam>("CreateTeam");
        (GameSetting._gemCreateTeam, GameSetting._maxMember) = (row.GemCreate, row.Member);
    }

    public static void LoadRewardFullStarRes() => _tableRewardFullStarRes = Read<TableRewardFullStarRes>("RewardAllStar");

    public static void RewardBox() => dicRewardBox = Read<Dictionary<int, List<ItemRewardBox>>>("Reward_Box");

    public static void LoadThanksUpdate() => ThankUpdateVersion.item = Read<ItemThankUpdate>("ThanksUpdate");

    /// <summary>Gives a reward to the player without showing it; times are in minutes.</summary>
    public static void Reward(int type, int number) =>
        new RewardGrant("Earned", "Reward_missionBig") { RaisesMostHearts = true }.Give((REWARD_TYPE)type, number);

    [OnGameStart]
    private static void ResetRewards() => (_currentWorld, _tableRewardFullStarRes, dicRewardBox) = (new TableCompleteWorld(), new TableRewardFullStarRes(), []);
}
