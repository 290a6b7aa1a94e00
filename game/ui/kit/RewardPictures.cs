namespace Talmoria;

/// <summary>The pictures of the reward types.</summary>
public static class RewardPictures
{
    private const int FreeDoubleCoins = 52;

    private static readonly string[] ByType =
    [
        "reward/heart_infinite", "boost/boost_1", "boost/boost_2", "boost/boost_3", "boost/boost_4", "boost/boost_5", "boost/boost_6", "boost/boost_7",
        "boost/boost_8", "boost/boost_9", "boost/boost_10", "boost/boost_11", "boost/boost_12", "reward/heart", "reward/coin", "reward/gem",
        "reward/key", "reward/card", "reward/medal", "reward/frame_1", "reward/avatar_1", "reward/avatar_2", "reward/avatar_3", "reward/sticker_1",
        "reward/sticker_2", "reward/sticker_3", "boost/boost_26", "reward/no_ads", "reward/frame_2", "reward/avatar_4", "reward/avatar_5", "reward/avatar_6",
        "reward/sticker_4", "reward/sticker_5", "reward/sticker_6", "reward/sticker_7", "reward/sticker_8", "reward/sticker_9", "reward/sticker_10", "reward/frame_3",
        "reward/avatar_7", "reward/avatar_8", "reward/avatar_9", "reward/frame_4", "reward/avatar_10", "reward/avatar_11", "reward/avatar_12", "reward/sticker_11",
        "reward/sticker_12", "reward/sticker_13", "reward/boost_1_infinite", "reward/boost_6_infinite", "reward/boost_3_infinite", "reward/frame", "reward/avatar", "reward/sticker",
    ];

    /// <summary>The picture of a reward type, with the coin of the present world; a gift for an unknown one.</summary>
    public static string Of(int type)
    {
        var picture = "ui/" + (type >= 0 && type < ByType.Length ? ByType[type] : "reward/gift");
        return type is (int)REWARD_TYPE.Coins or BoosterId.DoubleCoins or FreeDoubleCoins ? InWorld(picture, GameSetting.IDWorldMap) : picture;
    }

    /// <summary>The coin of a world.</summary>
    public static string CoinOf(int world) => InWorld("ui/reward/coin", world);

    private static string InWorld(string picture, int world) => world is 2 or 3 ? $"{picture}_world{world}" : picture;
}
