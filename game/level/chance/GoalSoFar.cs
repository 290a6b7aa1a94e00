namespace Talmoria;

/// <summary>Shows how much of the running level's goal is reached.</summary>
internal sealed class GoalSoFar : Component
{
    public ProgressView Goal = null!;
    public Image Sign = null!;

    protected override void OnEnable()
    {
        if (GoalLine.Goal is { } goal) Sign.PictureName = goal.Picture;
        Goal.Text.Text = $"{GameManage.Score}/{GameSetting.GOAL}";
        Goal.Bar.Value = Math.Min(1, GameManage.Score / Math.Max(1f, GameSetting.GOAL));
    }
}
