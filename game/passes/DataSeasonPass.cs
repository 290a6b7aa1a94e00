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

    public bool IsRunning => End > TimeUtils.GetStableServerTime() && !TimeUtils.IsFarAhead(SSP_TIME_START);

    /// <summary>All that counts when the season is over.</summary>
    public SettledPass Settled
    {
        get => new(SSP_POINT, SSP_PURCHASE == "OK", SettledPass.Mark(tier => IsTaken(tier, false)), SettledPass.Mark(tier => IsTaken(tier, true)));
        set
        {
            (SSP_POINT, SSP_PURCHASE, SSP_TUTORIAL) = (value.Points, value.HasPremium ? "OK" : "", "OK");
            foreach (var tier in SettledPass.TiersOf(value.Free)) NoteTaken(tier, false);
            foreach (var tier in SettledPass.TiersOf(value.Paid)) NoteTaken(tier, true);
        }
    }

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

    /// <summary>"CLAIMED" when the free reward of the tier was taken.</summary>
    public string SSP_CLAIM_FREE
    {
        get => Mark(nameof(SSP_CLAIM_FREE));
        set => Mark(nameof(SSP_CLAIM_FREE), value);
    }

    /// <summary>"CLAIMED" when the paid reward of the tier was taken.</summary>
    public string SSP_CLAIM_BUY
    {
        get => Mark(nameof(SSP_CLAIM_BUY));
        set => Mark(nameof(SSP_CLAIM_BUY), value);
    }

    /// <summary>The level was begun in this season.</summary>
    public string SSP_FIRST_PLAY_LEVEL
    {
        get => Mark(nameof(SSP_FIRST_PLAY_LEVEL));
        set => Mark(nameof(SSP_FIRST_PLAY_LEVEL), value);
    }

    public string SSP_WIN_FIRST
    {
        get => Mark(nameof(SSP_WIN_FIRST));
        set => Mark(nameof(SSP_WIN_FIRST), value);
    }

    public string SSP_LOSE_FIRST
    {
        get => Mark(nameof(SSP_LOSE_FIRST));
        set => Mark(nameof(SSP_LOSE_FIRST), value);
    }

    /// <summary>The level was begun a second time.</summary>
    public string SSP_SECOND_PLAYER_LEVEL
    {
        get => Mark(nameof(SSP_SECOND_PLAYER_LEVEL));
        set => Mark(nameof(SSP_SECOND_PLAYER_LEVEL), value);
    }

    public string SSP_WIN_SECOND
    {
        get => Mark(nameof(SSP_WIN_SECOND));
        set => Mark(nameof(SSP_WIN_SECOND), value);
    }

    public string SSP_LOSE_SECOND
    {
        get => Mark(nameof(SSP_LOSE_SECOND));
        set => Mark(nameof(SSP_LOSE_SECOND), value);
    }

    private static string KeyOf(int tier, bool isPremium) => $"{(isPremium ? nameof(SSP_CLAIM_BUY) : nameof(SSP_CLAIM_FREE))}_{tier}";

    private string Mark(string name) => GetString(name + DataKey.DataSeasonPassKey.change_key);

    private void Mark(string name, string value) => SetString(name + DataKey.DataSeasonPassKey.change_key, value);
}
