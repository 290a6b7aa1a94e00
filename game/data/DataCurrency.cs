namespace Talmoria;

/// <summary>The player's wallet: gems, boosters and what belongs to them.</summary>
public sealed partial class DataCurrency
{
    public int Gems
    {
        get => StoredSettings.GetInt("pg");
        set => StoredSettings.SetInt("pg", Math.Max(0, value));
    }

    /// <summary>The start of the running heart refill; empty when none runs.</summary>
    public string TimeHeart
    {
        get => StoredSettings.GetText("time_heart1");
        set => StoredSettings.SetText("time_heart1", value);
    }

    /// <summary>The tournament whose popup was opened last.</summary>
    public int OpenPopupEvent
    {
        get => StoredSettings.GetInt("OpenPopupEvent");
        set => StoredSettings.SetInt("OpenPopupEvent", value);
    }

    public int GetBooster(BOOST_TYPE type) => StoredSettings.GetInt(KeyOf(type), type is BOOST_TYPE.BOOST7 or BOOST_TYPE.BOOST8 or BOOST_TYPE.BOOST9 or BOOST_TYPE.BOOST26 ? 3 : 0);

    /// <summary>Gives boosters, or takes some; there are never less than none.</summary>
    public void AddBooster(BOOST_TYPE type, int delta, string Definition, string typeTracking, IReadOnlyDictionary<string, string>? analyticDatas = null, bool updateImmediately = true, CURRENCY_CHANGE_TYPE currencyChangeType = CURRENCY_CHANGE_TYPE.EARNED) =>
        StoredSettings.SetInt(KeyOf(type), Math.Max(0, GetBooster(type) + delta));

    /// <summary>All boosters together.</summary>
    public int TotalBoost() => Enum.GetValues<BOOST_TYPE>().Sum(GetBooster);

    private static string KeyOf(BOOST_TYPE type) => type == BOOST_TYPE.BOOST26 ? "boost26" : $"boost{(int)type + 1}";
}
