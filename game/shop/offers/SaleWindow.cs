namespace Talmoria;

/// <summary>A time in which something is offered. Its end is stored; an end that can't be read counts as none.</summary>
public sealed class SaleWindow(Func<string> read, Action<string> write)
{
    /// <summary>A window whose end lies in the stored settings.</summary>
    public SaleWindow(string key) : this(() => StoredSettings.GetText(key), end => StoredSettings.SetText(key, end)) { }

    public DateTime? End => GameSetting.TryParseExactFormat(read(), out var end) ? end : null;

    /// <summary>The time that is left; none without an end.</summary>
    public TimeSpan Left => Moments.Until(read());

    public bool IsOpen => Left > TimeSpan.Zero;

    /// <summary>There was a window, and it is over.</summary>
    public bool IsOver => End != null && !IsOpen;

    public void Open(int hours) => OpenUntil(Clock.UtcNow.AddHours(hours));

    public void OpenUntil(DateTime end) => write(Moments.End(end));

    /// <summary>Forgets the window, so that the next one is the first.</summary>
    public void Forget() => write("");
}
