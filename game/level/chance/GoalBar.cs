/*
 * Puts a progress bar with an icon on a panel and refreshes it from the score and goal only when
 * it is enabled, not while it is visible.
 */
namespace Talmoria;

/// <summary>Shows how near the goal of the running level is.</summary>
internal sealed class GoalBar : Component
{
    private const float Width = 330;

    private Image icon = null!;
    private ProgressView progress = null!;

    public static void AddTo(GameObject panel, float y) => panel.Area("Goal", 0, y, 0, 0).Add<GoalBar>(static bar =>
    {
        bar.progress = bar.GameObject.Progress(18, 0, Width);
        bar.icon = bar.GameObject.Icon("ui/reward/coin", 18 - Width / 2, 1, 46, 46);
    });

    protected override void OnEnable()
    {
        if (GoalLine.Goal is { } goal) icon.PictureName = goal.Picture;
        progress.Text.Text = $"{GameManage.Score}/{GameSetting.GOAL}";
        // The divisor is at least 1, so a goal of 0 can't divide by zero, and as a float it keeps
        // the fraction: 30 of 120 gives 0.25.
        progress.Bar.Value = GameManage.Score / Math.Max(1f, GameSetting.GOAL);
    }
}
