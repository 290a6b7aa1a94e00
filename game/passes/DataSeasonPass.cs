namespace Talmoria;

/// <summary>What the save holds about one season pass. A mark is set when it reads "OK".</summary>
public sealed partial class DataSeasonPass : DataManagerBase
{
    private const string Taken = "CLAIMED";

    public int Id { get; set; }

    public string SSP_TIME_START
    {
        get => GetString(nameof(SSP_TIME_START));
        set => SetString(nameof(SSP_TIME_START), value);
    }

    public string SSP_TIME_TO
    {
        get => GetString(nameof(SSP_TIME_TO));
        set => SetString(nameof(SSP_TIME_TO), value);
    }

    /// <summary>The end that the server has told, else a month after the start; null when the season hasn't begun.</summary>
    public DateTime? End =>
        !GameSetting.TryParseExactFormat(SSP_TIME_START, out var start) ? null
        : GameSetting.TryParseExactFormat(SSP_TIME_TO, out var told) ? told : start.AddMonths(1);

    public bool IsRunning => End > TimeUtils.GetStableServerTime();

    /// <summary>The number of its content: tables and pictures.</summary>
    public int ID_BUNDLE
    {
        get => GetInt(nameof(ID_BUNDLE)) is > 0 and var content ? content : 1;
        set => SetInt(nameof(ID_BUNDLE), value);
    }

    public int SSP_POINT
    {
        get => GetInt(nameof(SSP_POINT));
        set => SetInt(nameof(SSP_POINT), value);
    }

    /// <summary>The lesson about the season was given.</summary>
    public string SSP_TUTORIAL
    {
        get => GetString(nameof(SSP_TUTORIAL));
        set => SetString(nameof(SSP_TUTORIAL), value);
    }

    /// <summary>The paid rewards are open.</summary>
    public string SSP_PURCHASE
    {
        get => GetString(nameof(SSP_PURCHASE));
        set => SetString(nameof(SSP_PURCHASE), value);
    }

    /// <summary>What was left untaken was given after the end of the season.</summary>
    public string SSP_CLAIMED_OUTTIME
    {
        get => GetString(nameof(SSP_CLAIMED_OUTTIME));
        set => SetString(nameof(SSP_CLAIMED_OUTTIME), value);
    }

    /// <summary>Whether the free or the paid reward of a tier was taken.</summary>
    public bool IsTaken(int tier, bool isPremium) => GetString(KeyOf(tier, isPremium)) == Taken;

    public void NoteTaken(int tier, bool isPremium) => SetString(KeyOf(tier, isPremium), Taken);

    /// <summary>What this season remembers of a level at one of its stars.</summary>
    public SeasonLevel LevelAt(int world, int level, int star) => new(this, $"{world}_{level}{star}");

    private static string KeyOf(int tier, bool isPremium) => $"{(isPremium ? PlayerPrefKey.SSP_CLAIM_BUY : PlayerPrefKey.SSP_CLAIM_FREE)}_{tier}";
}
