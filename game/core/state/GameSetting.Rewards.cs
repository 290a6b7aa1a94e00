namespace Talmoria;

// What signing in and teams cost and bring, and what finished worlds and restaurants give.
public static partial class GameSetting
{
    /// <summary>The gems and hearts of the first sign-in to the social network.</summary>
    public static int FB_RewardGem { get; set; }

    public static int FB_RewardHeart { get; set; }

    /// <summary>The gems that a team costs, and how many players it holds.</summary>
    public static int _gemCreateTeam { get; set; }

    public static int _maxMember { get; set; }

    public static int World_RewardCoin => ConnectDB._currentWorld.Coin;
    public static int World_RewardGem => ConnectDB._currentWorld.Gem;
    public static int World_RewardHeart => ConnectDB._currentWorld.Heart;
    public static int World_RewardBoost1 => ConnectDB._currentWorld.Boost1;
    public static int World_RewardBoost2 => ConnectDB._currentWorld.Boost2;
    public static int World_RewardBoost3 => ConnectDB._currentWorld.Boost3;

    public static int HeartFullStar => ConnectDB._tableRewardFullStarRes.Heart_intiny;
    public static int GemFullStar => ConnectDB._tableRewardFullStarRes.Gem;
    public static int CupCakeFullStar => ConnectDB._tableRewardFullStarRes.Cupcake;
    public static int BoostFullStar => ConnectDB._tableRewardFullStarRes.DoubleCoin;

    [OnGameStart]
    private static void ResetRewards() => FB_RewardGem = FB_RewardHeart = _gemCreateTeam = _maxMember = 0;
}
