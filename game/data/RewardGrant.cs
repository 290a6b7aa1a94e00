namespace Talmoria;

/// <summary>
/// Gives rewards with the labels of their source, and remembers them in order for the popup that shows them. Every source gives every kind;
/// the data tests tell which kinds each table may name.
/// </summary>
public sealed class RewardGrant(string source, string detail = "earned", string boosterSource = "")
{
    /// <summary>How many hearts the player can have in a season that gives room for more.</summary>
    public const int HeartsWithRoom = 8;

    private const string Owned = "owned";

    private readonly List<(REWARD_TYPE Type, int Quantity)> given = [];

    /// <summary>What has been given, in order.</summary>
    public List<(REWARD_TYPE Type, int Quantity)> Given => given;

    /// <summary>Lets hearts make room for themselves above the usual five.</summary>
    public bool RaisesMostHearts { get; init; }

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    /// <summary>Gives an amount of a reward. Times are in minutes; frames, avatars and stickers have their number in place of an amount. Coins and keys go to the present world unless another one is named.</summary>
    public void Give(REWARD_TYPE type, int number, int world = 0)
    {
        if (number <= 0) return;
        switch (type)
        {
            case REWARD_TYPE.Coins when world > 0 && world != GameSetting.IDWorldMap: DataManager.GetInstance().AddWorldmapCoins(world, number); break;
            case REWARD_TYPE.Coins: GameConstan.AddCoin(source, "earned", detail, number, false); break;
            case REWARD_TYPE.Gems: GameConstan.AddGem(source, "earned", detail, number, false); break;
            case REWARD_TYPE.Heart:
                if (RaisesMostHearts) GameConstan.SetMaxHeart(HeartsWithRoom);
                GameConstan.AddHeart(number, false);
                break;
            case REWARD_TYPE.HeartIntiny: GameConstan.AddInfinityHeart(number); break;
            case >= REWARD_TYPE.SupperCook and <= REWARD_TYPE.MusicPlayer: GiveBooster(BOOST_TYPE.BOOST1 + (int)type - 1, number); break;
            case REWARD_TYPE.HelpingHand: GiveBooster(BOOST_TYPE.BOOST26, number); break;
            case REWARD_TYPE.InfinityBoost1: GameConstan.AddInfinityBoost1(number); break;
            case REWARD_TYPE.InfinityBoost6: GameConstan.AddInfinityBoost6(number); break;
            case REWARD_TYPE.InfinityBoost3: GameConstan.AddInfinityBoost3(number); break;
            case REWARD_TYPE.Card: Wallet.TotalCard += number; break;
            case REWARD_TYPE.keys: DataManager.GetInstance().AddWorldmapKeys(world > 0 ? world : GameSetting.IDWorldMap, number); break;
            case REWARD_TYPE.NoAds: Wallet.NoAds = "ok"; break;
            case REWARD_TYPE.FrameGame: Wallet.SetDataFrame(number); break;
            case REWARD_TYPE.Avatar: Wallet.SetDataAvt(number); break;
            case REWARD_TYPE.Emoji: Wallet.SetDataEmoji(number); break;
            default:
                if (!GiveKeepsake(type)) return;
                break;
        }
        given.Add((type, number));
        APIServerManager.PushSoon();
    }

    /// <summary>Gives a list of rewards.</summary>
    public RewardGrant Give(IEnumerable<(REWARD_TYPE Type, int Quantity)> rewards)
    {
        foreach (var (type, quantity) in rewards) Give(type, quantity);
        return this;
    }

    // Frames, avatars and stickers of single seasons.
    private static bool GiveKeepsake(REWARD_TYPE type)
    {
        switch (type)
        {
            case REWARD_TYPE.Frame_puppy or REWARD_TYPE.FrameSSP2: Wallet.Frame_puppy = Owned; break;
            case REWARD_TYPE.Avar_puppy_1 or REWARD_TYPE.Avar_SSP2_1: Wallet.Avartar_puppy_1 = Owned; break;
            case REWARD_TYPE.Avar_puppy_2 or REWARD_TYPE.Avar_SSP2_2: Wallet.Avartar_puppy_2 = Owned; break;
            case REWARD_TYPE.Avar_puppy_3 or REWARD_TYPE.Avar_SSP2_3: Wallet.Avartar_puppy_3 = Owned; break;
            case REWARD_TYPE.Emoji_puppy_1 or REWARD_TYPE.Emoji_SSP_1: Wallet.Emoji_puppy_1 = Owned; break;
            case REWARD_TYPE.Emoji_puppy_2 or REWARD_TYPE.Emoji_SSP_2: Wallet.Emoji_puppy_2 = Owned; break;
            case REWARD_TYPE.Emoji_puppy_3 or REWARD_TYPE.Emoji_SSP_3: Wallet.Emoji_puppy_3 = Owned; break;
            default: return false;
        }
        return true;
    }

    private void GiveBooster(BOOST_TYPE booster, int number)
    {
        Wallet.AddBooster(booster, number, boosterSource, boosterSource.Length == 0 ? "" : "boostEarn");
        BoostGameplay.Instance?.CheckShowBoost();
    }
}
