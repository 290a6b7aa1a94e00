namespace Talmoria;

// What the player gets for worlds, restaurants, signing in and teams, and how rewards are given.
public static partial class ConnectDB
{
    private const string Owned = "owned";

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
    public static void Reward(int type, int number)
    {
        var wallet = DataManager.GetInstance().m_DataCurrency;
        switch ((REWARD_TYPE)type)
        {
            case REWARD_TYPE.HeartIntiny: GameConstan.AddInfinityHeart(number); break;
            case REWARD_TYPE.SupperCook or (>= REWARD_TYPE.DoubleCoins and <= REWARD_TYPE.EasyCombo): wallet.AddBooster(BOOST_TYPE.BOOST1 + type - 1, number, "", ""); break;
            case REWARD_TYPE.HelpingHand: wallet.AddBooster(BOOST_TYPE.BOOST26, number, "", ""); break;
            case REWARD_TYPE.Heart:
                GameConstan.SetMaxHeart(8);
                GameConstan.AddHeart(number, false);
                break;
            case REWARD_TYPE.Coins: GameConstan.AddCoin("Earned", "Reward_missionBig", "Reward_missionBig", number, false); break;
            case REWARD_TYPE.Gems: GameConstan.AddGem("Earned", "Reward_missionBig", "Reward_missionBig", number, false); break;
            case REWARD_TYPE.Card: wallet.TotalCard += number; break;
            case REWARD_TYPE.Frame_puppy or REWARD_TYPE.FrameSSP2: wallet.Frame_puppy = Owned; break;
            case REWARD_TYPE.Avar_puppy_1 or REWARD_TYPE.Avar_SSP2_1: wallet.Avartar_puppy_1 = Owned; break;
            case REWARD_TYPE.Avar_puppy_2 or REWARD_TYPE.Avar_SSP2_2: wallet.Avartar_puppy_2 = Owned; break;
            case REWARD_TYPE.Avar_puppy_3 or REWARD_TYPE.Avar_SSP2_3: wallet.Avartar_puppy_3 = Owned; break;
            case REWARD_TYPE.Emoji_puppy_1 or REWARD_TYPE.Emoji_SSP_1: wallet.Emoji_puppy_1 = Owned; break;
            case REWARD_TYPE.Emoji_puppy_2 or REWARD_TYPE.Emoji_SSP_2: wallet.Emoji_puppy_2 = Owned; break;
            case REWARD_TYPE.Emoji_puppy_3 or REWARD_TYPE.Emoji_SSP_3: wallet.Emoji_puppy_3 = Owned; break;
            case REWARD_TYPE.InfinityBoost1: GameConstan.AddInfinityBoost1(number); break;
            case REWARD_TYPE.InfinityBoost6: GameConstan.AddInfinityBoost6(number); break;
            case REWARD_TYPE.InfinityBoost3: GameConstan.AddInfinityBoost3(number); break;
        }
    }

    [OnGameStart]
    private static void ResetRewards() => (_currentWorld, _tableRewardFullStarRes, dicRewardBox) = (new TableCompleteWorld(), new TableRewardFullStarRes(), []);
}
