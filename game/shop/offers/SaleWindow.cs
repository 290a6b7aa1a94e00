namespace Talmoria;

/// <summary>A time in which something is offered. Its end is stored; an end that can't be read counts as none.</summary>
public sealed class SaleWindow(Func<DateTime> clock, Func<string> read, Action<string> write)
{
    /// <summary>A window whose end lies in the stored settings.</summary>
    public SaleWindow(string key, Func<DateTime> clock) : this(clock, () => StoredSettings.GetText(key), end => StoredSettings.SetText(key, end)) { }

    public DateTime? End => GameSetting.TryParseExactFormat(read(), out var end) ? end : null;

    /// <summary>The time that is left; none without an end.</summary>
    public TimeSpan Left => End - clock() is { } left && left > TimeSpan.Zero ? left : TimeSpan.Zero;

    public bool IsOpen => Left > TimeSpan.Zero;

    /// <summary>There was a window, and it is over.</summary>
    public bool IsOver => End <= clock();

    public void Open(int hours) => OpenUntil(clock().AddHours(hours));

    public void OpenUntil(DateTime end) => write(GameSetting.ConvertTimeToString(end));

    /// <summary>Forgets the window, so that the next one is the first.</summary>
    public void Forget() => write("");
}
