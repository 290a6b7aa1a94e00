namespace Talmoria;

/// <summary>Gives rewards with the labels of their source, and remembers them in order for the chest that shows them.</summary>
public sealed class RewardGrant(string source, string detail = "earned", string boosterSource = "", bool givesRareBoosters = false)
{
    private readonly List<(REWARD_TYPE Type, int Quantity)> given = [];

    /// <summary>What has been given, in order.</summary>
    public IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Given => given;

    /// <summary>Gives an amount of a reward; times are in minutes. Kinds that no source gives are left out.</summary>
    public void Give(REWARD_TYPE type, int number)
    {
        if (number <= 0) return;
        switch (type)
        {
            case REWARD_TYPE.Coins: GameConstan.AddCoin(source, "earned", detail, number, false); break;
            case REWARD_TYPE.Gems: GameConstan.AddGem(source, "earned", detail, number, false); break;
            case REWARD_TYPE.CookDouble or REWARD_TYPE.MusicPlayer when givesRareBoosters: GiveBooster(BOOST_TYPE.BOOST1 + (int)type - 1, number); break;
            case REWARD_TYPE.SupperCook or (>= REWARD_TYPE.DoubleCoins and <= REWARD_TYPE.EasyCombo): GiveBooster(BOOST_TYPE.BOOST1 + (int)type - 1, number); break;
            case REWARD_TYPE.HelpingHand: GiveBooster(BOOST_TYPE.BOOST26, number); break;
            case REWARD_TYPE.HeartIntiny or REWARD_TYPE.Card or REWARD_TYPE.InfinityBoost1 or REWARD_TYPE.InfinityBoost6 or REWARD_TYPE.InfinityBoost3: ConnectDB.Reward((int)type, number); break;
            case REWARD_TYPE.Heart: GameConstan.AddHeart(number, false); break;
            default: return;
        }
        given.Add((type, number));
    }

    private void GiveBooster(BOOST_TYPE booster, int number) =>
        DataManager.GetInstance().m_DataCurrency.AddBooster(booster, number, boosterSource, boosterSource.Length == 0 ? "" : "boostEarn");
}
