namespace Talmoria;

/// <summary>
/// The moments that the game stores, and the time since. Clocks get set, and some were wrong when a moment was stored: then it lies ahead.
/// Such a moment counts from when the game first meets it so. Once the clock has come to it nobody knows which of the two was right: then pauses are over
/// as early as can be, and what was earned lasts as long as can be.
/// All go by the device's clock in UTC, unless another one is named.
/// </summary>
public static class Moments
{
    private const string Ahead = "MomentsAhead";
    private const string Begun = "MomentsBegun";

    private static MomentNotes met = null!;
    private static MomentNotes begun = null!;

    /// <summary>This moment, to be stored.</summary>
    public static string Now => GameSetting.ConvertTimeToString(Clock.UtcNow);

    /// <summary>A stored moment, never later than now; null when there is none, or one that can't be read.</summary>
    public static DateTime? Read(string stored, DateTime? clock = null)
    {
        if (!GameSetting.TryParseExactFormat(stored, out var moment)) return null;
        var now = clock ?? Clock.UtcNow;
        if (moment <= now) return moment;
        if (met.Of(stored) is { } first && first <= now) return first;
        met.Add(stored, now);
        return now;
    }

    /// <summary>The time since a stored moment; null when there is none, or one that can't be read.</summary>
    public static TimeSpan? Since(string stored, DateTime? clock = null)
    {
        if (Read(stored, clock) is not { } moment) return null;
        return (clock ?? Clock.UtcNow) - (met.Of(stored) is { } first && first < moment ? first : moment);
    }

    /// <summary>What is left of a pause that began at a stored moment; nothing when that can't be read.</summary>
    public static TimeSpan Left(string stored, TimeSpan pause, DateTime? clock = null) => Rest(pause, Since(stored, clock));

    /// <summary>What is left of a time that was earned and began at a stored moment; nothing when that can't be read.</summary>
    public static TimeSpan LeftOfEarned(string stored, TimeSpan length, DateTime? clock = null) => Rest(length, (clock ?? Clock.UtcNow) - Read(stored, clock));

    /// <summary>Whether a stored moment lies on the player's present day.</summary>
    public static bool IsToday(string stored) => Read(stored) is { } moment && Clock.ToLocal(moment).Date == Clock.Now.Date;

    /// <summary>The end of a time that begins now, to be stored.</summary>
    public static string End(DateTime end, DateTime? clock = null)
    {
        var (now, stored) = (clock ?? Clock.UtcNow, GameSetting.ConvertTimeToString(end));
        begun.Add(stored, now);
        return stored;
    }

    /// <summary>The time until a stored end; nothing when it is over or can't be read.</summary>
    public static TimeSpan Until(string stored, DateTime? clock = null)
    {
        var now = clock ?? Clock.UtcNow;
        if (!GameSetting.TryParseExactFormat(stored, out var end) || end <= now) return TimeSpan.Zero;
        return begun.Of(stored) is { } start && start > now ? LeftOfEarned(GameSetting.ConvertTimeToString(start), end - start, now) : end - now;
    }

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    private static TimeSpan Rest(TimeSpan length, TimeSpan? since) => since < length ? length - since.Value : TimeSpan.Zero;

    [OnGameStart]
    private static void Reset()
    {
        met = new MomentNotes(static () => StoredSettings.GetText(Ahead), static notes => StoredSettings.SetText(Ahead, notes));
        // What was earned travels with the save, and its beginning with it. Earlier versions kept that beside the save.
        begun = new MomentNotes(
            static () => Wallet.GetString(Begun) is { Length: > 0 } notes ? notes : StoredSettings.GetText(Begun),
            static notes => Wallet.SetString(Begun, notes));
    }
}
