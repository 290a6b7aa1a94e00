using Talmoria.GameServer;

namespace Talmoria;

/// <summary>What the save holds about one world.</summary>
public sealed class DataWorldmap : DataManagerBase
{
    public int Id { get; set; }

    public DataLevelStage dataLevelStage { get; } = new();

    /// <summary>The highest level that is open.</summary>
    public int UnlockState
    {
        get => GetInt("unlock", 0);
        set => SetInt("unlock", value);
    }

    /// <summary>The keys that were found.</summary>
    public int TotalKeys
    {
        get => GetInt("total_keys", 0);
        set => SetInt("total_keys", value);
    }

    /// <summary>The level at which the path is barred until enough keys are found.</summary>
    public int KeyUnlock
    {
        get => GetInt("level_key_lock", Id == 1 ? 3 : 11);
        set => SetInt("level_key_lock", value);
    }

    /// <summary>1 once the reward for the finished world was taken.</summary>
    public int RewardWorld
    {
        get => GetInt("RewardWorld", 0);
        set => SetInt("RewardWorld", value);
    }

    public int Coins
    {
        get => GetInt("map_coin", StorageData.FirstCoins(Id));
        set => SetInt("map_coin", value);
    }

    /// <summary>The stored time at which the player first came here.</summary>
    public string FIRSTPLAYMAP
    {
        get => GetString("FIRSTPLAYMAP", "");
        set => SetString("FIRSTPLAYMAP", value);
    }

    /// <summary>When the player first came here with the market open. The first version had none, and led further than its hour.</summary>
    public string MarketOpened
    {
        get => GetString("MarketOpened", "");
        set => SetString("MarketOpened", value);
    }

    public string FIRSTPLAYMAP2
    {
        get => GetString("FIRSTPLAYMAP2_1", "");
        set => SetString("FIRSTPLAYMAP2_1", value);
    }

    public override void SetPrefix(string prefix)
    {
        base.SetPrefix(prefix);
        dataLevelStage.SetPrefix($"lvlstg_{prefix}");
    }

    public void SetCoin(int delta, bool raiseEvents = true) => ChangeCoins(delta, delta, raiseEvents);

    public void AddCoin(int delta, bool raiseEvents = true) => ChangeCoins(Coins + delta, delta, raiseEvents);

    public void CostCoin(int delta, bool raiseEvents = true) => ChangeCoins(Coins - delta, delta, raiseEvents);

    private void ChangeCoins(int coins, int delta, bool raiseEvents)
    {
        Coins = coins;
        if (raiseEvents) DataManagerEvent.RaiseCurrencyEvents(DATA_CURRENCY.COINS, delta);
    }
}
