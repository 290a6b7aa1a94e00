namespace Talmoria;

// Stars, cards and what else a won level brings.
public sealed partial class DataCurrency
{
    /// <summary>The beginning of a time in which hearts cost nothing; empty when there is none.</summary>
    public string TimeHeartInfinity
    {
        get => StoredSettings.GetText("time_heart_infinity");
        set => StoredSettings.SetText("time_heart_infinity", value);
    }

    /// <summary>Not empty when the player has no ads any more.</summary>
    public string NoAds
    {
        get => StoredSettings.GetText("NoAds");
        set => StoredSettings.SetText("NoAds", value);
    }

    public int TotalStars
    {
        get => StoredSettings.GetInt("total_stars");
        set => StoredSettings.SetInt("total_stars", value);
    }

    public int TotalCard
    {
        get => StoredSettings.GetInt("total_card", 6);
        set => StoredSettings.SetInt("total_card", value);
    }

    /// <summary>1 when the welcome pack was taken.</summary>
    public int BUY_WELCOMEPACK
    {
        get => StoredSettings.GetInt("BUY_WELCOMEPACK");
        set => StoredSettings.SetInt("BUY_WELCOMEPACK", value);
    }

    /// <summary>The ends of the times in which boosters 1, 6 and 3 cost nothing; empty when there are none.</summary>
    public string InfinityBoostNoFire => StoredSettings.GetText("InfinityBoostNoFire");

    public string InfinityBoostFastDozadud => StoredSettings.GetText("InfinityBoostFastDozadud");

    public string InfinityBoost3 => StoredSettings.GetText("InfinityBoost3");
}
