namespace Talmoria;

/// <summary>The player's wallet: gems, boosters and what belongs to the player wherever the player is.</summary>
public sealed partial class DataCurrency : DataManagerBase
{
    /// <summary>So many boosters of a kind a player gets first.</summary>
    public const int FirstGift = 3;

    private static readonly string[] BoosterKeys = [.. Enum.GetNames<BOOST_TYPE>().Select(static name => name.ToLowerInvariant())];

    // The names by which the analytics know the boosters.
    private static readonly string[] BoosterLabels =
        ["SPUPER_COOK", "SPUPER_COOK", "DOUBLE_COIN", "SPUPER_COOK", "PATIENT", "FAST_COOK", "NMC", "NMT", "2ND", "CANDY", "COMBO", "SPUPER_COOK", "HELPING_HAND"];

    public override string StorageKeyPrefix => "cr";

    public int Gems
    {
        get => GetInt("pg");
        set => SetInt("pg", Math.Max(0, value));
    }

    public int Boost1
    {
        get => GetBooster(BOOST_TYPE.BOOST1);
        set => SetBooster(BOOST_TYPE.BOOST1, value);
    }

    public int Boost2
    {
        get => GetBooster(BOOST_TYPE.BOOST2);
        set => SetBooster(BOOST_TYPE.BOOST2, value);
    }

    public int Boost3
    {
        get => GetBooster(BOOST_TYPE.BOOST3);
        set => SetBooster(BOOST_TYPE.BOOST3, value);
    }

    public int Boost4
    {
        get => GetBooster(BOOST_TYPE.BOOST4);
        set => SetBooster(BOOST_TYPE.BOOST4, value);
    }

    public int Boost5
    {
        get => GetBooster(BOOST_TYPE.BOOST5);
        set => SetBooster(BOOST_TYPE.BOOST5, value);
    }

    public int Boost6
    {
        get => GetBooster(BOOST_TYPE.BOOST6);
        set => SetBooster(BOOST_TYPE.BOOST6, value);
    }

    public int Boost7
    {
        get => GetBooster(BOOST_TYPE.BOOST7);
        set => SetBooster(BOOST_TYPE.BOOST7, value);
    }

    public int Boost8
    {
        get => GetBooster(BOOST_TYPE.BOOST8);
        set => SetBooster(BOOST_TYPE.BOOST8, value);
    }

    public int Boost9
    {
        get => GetBooster(BOOST_TYPE.BOOST9);
        set => SetBooster(BOOST_TYPE.BOOST9, value);
    }

    public int Boost10
    {
        get => GetBooster(BOOST_TYPE.BOOST10);
        set => SetBooster(BOOST_TYPE.BOOST10, value);
    }

    public int Boost11
    {
        get => GetBooster(BOOST_TYPE.BOOST11);
        set => SetBooster(BOOST_TYPE.BOOST11, value);
    }

    public int Boost12
    {
        get => GetBooster(BOOST_TYPE.BOOST12);
        set => SetBooster(BOOST_TYPE.BOOST12, value);
    }

    public int Boost26
    {
        get => GetBooster(BOOST_TYPE.BOOST26);
        set => SetBooster(BOOST_TYPE.BOOST26, value);
    }

    /// <summary>All boosters together.</summary>
    public int TotalBoost()
    {
        var total = 0;
        for (var type = BOOST_TYPE.BOOST1; type <= BOOST_TYPE.BOOST26; type++) total += GetBooster(type);
        return total;
    }

    /// <summary>The place of a booster by its number.</summary>
    public static BOOST_TYPE SlotOf(int booster) => booster == BoosterId.HelpingHand ? BOOST_TYPE.BOOST26 : (BOOST_TYPE)(booster - 1);

    /// <summary>How many boosters of a kind there are; everybody begins with helping hands and some of those that continue a level.</summary>
    public int GetBooster(BOOST_TYPE type) => IsKnown(type)
        ? GetInt(BoosterKeys[(int)type], type is BOOST_TYPE.BOOST7 or BOOST_TYPE.BOOST8 or BOOST_TYPE.BOOST9 or BOOST_TYPE.BOOST26 ? FirstGift : 0)
        : 0;

    /// <summary>The same without the first helping hands as long as they lie on the map, where their lesson hands them over.</summary>
    public int GetReceivedBooster(BOOST_TYPE type) =>
        GetBooster(type) - (type == BOOST_TYPE.BOOST26 && !GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_BOOST_26) ? FirstGift : 0);

    /// <summary>Sets how many boosters of a kind there are.</summary>
    public void SetBooster(BOOST_TYPE type, int delta, IReadOnlyDictionary<string, string>? analyticDatas = null, bool updateImmediately = false)
    {
        if (!IsKnown(type)) return;
        SetInt(BoosterKeys[(int)type], Math.Max(0, delta));
        if (updateImmediately) DataManagerEvent.RaiseCurrencyEvents(DATA_CURRENCY.GEMS, 1);
    }

    /// <summary>Gives boosters, or takes some; there are never less than none.</summary>
    public void AddBooster(
        BOOST_TYPE type, int delta, string Definition, string typeTracking, IReadOnlyDictionary<string, string>? analyticDatas = null,
        bool updateImmediately = true, CURRENCY_CHANGE_TYPE currencyChangeType = CURRENCY_CHANGE_TYPE.EARNED)
    {
        if (!IsKnown(type)) return;
        var before = GetBooster(type);
        SetBooster(type, before + delta);
        ByteBrewTracking.TrackBoostChange($"{BoosterLabels[(int)type]}_{Definition}", typeTracking, ByteBrewTracking.Change(before, delta));
    }

    public void AddGem(int gem, bool updateImmediately = true)
    {
        Gems += gem;
        DataManager.GetInstance().GetDataAchievement().AddScoreAchiment(AchievementId.Gems, gem);
        GameSetting.AddScoreDailyTask(DailyTaskId.GemsCollected, gem);
    }

    public void CostGem(int gem, IReadOnlyDictionary<string, string>? analyticDatas = null, bool updateImmediately = true)
    {
        Gems -= gem;
        GameSetting.AddScoreDailyTask(DailyTaskId.GemsSpent, gem);
    }

    private static bool IsKnown(BOOST_TYPE type) => type is >= BOOST_TYPE.BOOST1 and <= BOOST_TYPE.BOOST26;
}
