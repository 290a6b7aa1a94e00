namespace Talmoria;

// Coins, gems, hearts, and the times in which hearts or boosters cost nothing.
public static partial class GameConstan
{
    /// <summary>How many hearts the player can have, as long as no season gives room for more.</summary>
    public const int UsualHearts = 5;

    private const string Hearts = "PlayerHeart";

    /// <summary>How many hearts the player can have.</summary>
    public static int maxHeart { get; private set; }

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    /// <summary>The coins of the current world, or of another one.</summary>
    public static int GetCoin(bool customCoin = false, int IDMap = 0) => DataManager.GetInstance().GetWorldmapCoins(customCoin ? IDMap : GameSetting.IDWorldMap);

    /// <summary>Gives coins of the current world, or of another one, or takes some.</summary>
    public static void AddCoin(string changeType, string type, string detail, int number, bool refresh, bool customCoin = false, int CustomIDMap = 0)
    {
        var (before, world, data) = (GetCoin(), customCoin ? CustomIDMap : GameSetting.IDWorldMap, DataManager.GetInstance());
        if (number < 0) data.MinusWorldmapCoins(world, -number);
        else data.AddWorldmapCoins(world, number);
        ByteBrewTracking.TrackCoinChange(changeType, type, detail, ByteBrewTracking.Change(before, number));
        MyFirebaseTracking.SetUserProperties("PlayerCoins", $"{GetCoin()}");
        MyFirebaseTracking.TrackCoinChange(changeType, type, detail, number);
        if (refresh) RefreshCounters();
    }

    public static int GetGem() => Wallet.Gems;

    /// <summary>Gives gems, or takes some.</summary>
    public static void AddGem(string changeType, string type, string detail, int number, bool refresh)
    {
        var before = GetGem();
        if (number < 0) Wallet.CostGem(-number);
        else Wallet.AddGem(number);
        ByteBrewTracking.TrackGemChange(changeType, type, detail, ByteBrewTracking.Change(before, number));
        MyFirebaseTracking.SetUserProperties("PlayerGems1", $"{GetGem()}");
        MyFirebaseTracking.TrackGemChange(changeType, type, detail, number);
        if (refresh) RefreshCounters();
    }

    public static int GetHeart()
    {
        maxHeart = Wallet.PlayerMaxHeart;
        var hearts = StoredSettings.GetInt(Hearts, maxHeart);
        if (hearts >= 0) return Math.Min(maxHeart, hearts);
        StoredSettings.SetInt(Hearts, 0);
        return 0;
    }

    public static void SetHeart(int heart)
    {
        StoredSettings.SetInt(Hearts, Math.Clamp(heart, 0, UsualHearts));
        StoredSettings.Flush();
        TellHearts();
    }

    /// <summary>Gives hearts, or uses some, which starts their refill.</summary>
    public static void AddHeart(int number, bool refresh)
    {
        if (number < 0)
        {
            GameSetting.AddScoreDailyTask(DailyTaskId.HeartsUsed, -number);
            if (Wallet.TimeHeart.Length == 0) Wallet.TimeHeart = Moments.Now;
        }
        StoredSettings.SetInt(Hearts, Math.Clamp(GetHeart() + number, 0, Wallet.PlayerMaxHeart));
        if (!refresh) ManagerHeart.Instance?.updateHeart();
        TellHearts();
    }

    public static void SetMaxHeart(int Max) => Wallet.PlayerMaxHeart = Max;

    /// <summary>Lets hearts cost nothing for some minutes more. A time that is over already doesn't count.</summary>
    public static void AddInfinityHeart(int value)
    {
        var isRunning = GameSetting.CheckImmortalHeart();
        if (!isRunning) Wallet.TimeHeartInfinity = Moments.Now;
        var minutes = value + (isRunning ? StoredSettings.GetInt(GameSetting.InfinityMinutes) : 0);
        StoredSettings.SetInt(GameSetting.InfinityMinutes, minutes);
        // With the save they reach the player's other devices.
        Wallet.SetInt(GameSetting.InfinityMinutes, minutes);
        ManagerHeart.Instance?.updateHeart();
    }

    /// <summary>Lets a booster cost nothing for some minutes more: 1 no burning, 6 fast cooking, 3 double coins.</summary>
    public static void AddInfinityBoost1(int value) => Wallet.InfinityBoostNoFire = Later(Wallet.InfinityBoostNoFire, value);

    public static void AddInfinityBoost6(int value) => Wallet.InfinityBoostFastDozadud = Later(Wallet.InfinityBoostFastDozadud, value);

    public static void AddInfinityBoost3(int value) => Wallet.InfinityBoost3 = Later(Wallet.InfinityBoost3, value);

    private static string Later(string end, int minutes) => Moments.End(Clock.UtcNow + Moments.Until(end) + TimeSpan.FromMinutes(minutes));

    private static void TellHearts() => MyFirebaseTracking.SetUserProperties(Hearts, $"{GetHeart()}");

    private static void RefreshCounters()
    {
        TopBarMap.Instance?.updateCoinGem();
        MiniTopbar.Instance?.UpdateTopbar(true, true, true, true);
    }

    [OnGameStart]
    private static void ResetWallet() => maxHeart = UsualHearts;
}
