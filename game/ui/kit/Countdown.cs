namespace Talmoria;

/// <summary>Shows how much time is left, and tells when it is over. Each feature brings the clock that it goes by.</summary>
public sealed class Countdown : Component
{
    private int shownSecond = int.MinValue;
    private bool isOver;

    public Label Text { get; set; } = null!;

    /// <summary>The time that is left; asked every second.</summary>
    public Func<TimeSpan> Left { get; set; } = null!;

    /// <summary>How it is written.</summary>
    public Func<TimeSpan, string> Format { get; set; } = TimeLeft.InDays;

    public Action? Ended { get; set; }

    /// <summary>Lets a label count down.</summary>
    public static void On(Label text, Func<TimeSpan> left, Func<TimeSpan, string> format, Action? ended = null) =>
        text.GameObject.Add<Countdown>(time => (time.Text, time.Left, time.Format, time.Ended) = (text, left, format, ended));

    protected override void OnEnable() => shownSecond = int.MinValue;

    // Real seconds, since time is left for the player and not for the game.
    protected override void OnFrame()
    {
        if (shownSecond == (int)Clock.RealTime) return;
        shownSecond = (int)Clock.RealTime;
        var left = Left();
        if (Format(left) is var text && Text.Text != text) Text.Text = text;
        if (isOver == left <= TimeSpan.Zero) return;
        isOver = !isOver;
        if (isOver) Ended?.Invoke();
    }
}
