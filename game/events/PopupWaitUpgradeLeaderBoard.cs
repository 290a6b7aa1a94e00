/*
 * Fills the wait between the end of a tournament and its results. OnEnable sets the bar to the
 * share that has passed and lets it run to the end, while a countdown writes the time left. When
 * that countdown ends, ShowResults closes the popup and goes on as a click on the event button
 * does.
 */
namespace Talmoria;

/// <summary>Asks for patience while the last points of a tournament are counted, and then shows the results.</summary>
public sealed class PopupWaitUpgradeLeaderBoard : PopupOnMap
{
    private static readonly float[] MedalPlaces = [-175, -100, 100, 175];

    private ProgressBar counted = null!;

    protected override void OnEnable()
    {
        base.OnEnable();
        var left = Tournament.CountingLeft;
        // If 3 of 10 minutes were left, the bar would start at 1 - 0.3 = 0.7 and fill within 180
        // seconds, to be full when the counting ends.
        counted.Value = 1 - (float)(left / Tournament.CountingTime);
        counted.MoveTo(1, (float)left.TotalSeconds);
    }

    [Template("Prefab/PopupWaitUpdateLeaderBoard")]
    private static GameObject Build() => Popup.Window<PopupWaitUpgradeLeaderBoard>("PopupWaitUpdateLeaderBoard", 620, 400, (window, popup) =>
    {
        Pictures.Load("feature");
        window.Title("PopupWaitUpdateLeaderBoard/Title", Tone.Red);
        window.Close(popup.Hide);
        var panel = window.Panel;
        var cup = panel.Breathing("feature/tournament/cup", 0, 92, 104);
        var medals = MedalPlaces.Select((x, i) => panel.Picture($"feature/tournament/rank_{i + 1}", x, 86, 66)).ToArray();
        var bar = panel.Progress(0, 10, 320);
        popup.counted = bar.Bar;
        bar.Bar.GameObject.Add<Countdown>(left => (left.Text, left.Left, left.Format, left.Ended) = (bar.Text, static () => Tournament.CountingLeft, TimeLeft.Clock, popup.ShowResults));
        panel.Term("PopupWaitUpdateLeaderBoard/Content", 0, -62, 520, 90, 26);
        window.PopIn([cup, .. medals, panel.WideButton("OK", 0, -146, 220, click: Kit.Closing(popup.Hide))]);
    });

    private void ShowResults()
    {
        Hide();
        ButtonMap.ClickButtonEvent();
    }
}
