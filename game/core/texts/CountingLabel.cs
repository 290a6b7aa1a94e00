/*
 * Shows a number on a label, either at once through SetValue or step by step through CountTo,
 * whose routine adds a fixed amount after every wait. The fraction is kept in countValue and only
 * the whole part is shown.
 */
namespace Talmoria;

/// <summary>A number that counts to another one in steps.</summary>
public sealed class CountingLabel : Component
{
    private const float ShortestCount = 0.1f;

    private float countValue;
    private float countTime;
    private bool isGrow = true;
    private Routine? counting;

    public float totalCountTime { get; private set; } = 1;

    public float stepTime { get; set; } = 0.1f;

    public int targetValue { get; private set; }

    public bool IsCounting => counting is { IsRunning: true };

    /// <summary>The label; the one on the same object unless another one is set.</summary>
    public Label? lbCount { get; set; }

    private Label? Shown => lbCount ??= Get<Label>();

    public void SetValue(int value)
    {
        countValue = targetValue = value;
        Show();
    }

    public void CountTo(int target, float timeCount, Action? onCountFinish = null)
    {
        totalCountTime = Math.Max(timeCount, ShortestCount);
        countTime = 0;
        isGrow = targetValue < target;
        targetValue = target;
        counting = StartRoutine(Count(onCountFinish));
    }

    private IEnumerator<Wait> Count(Action? onCountFinish)
    {
        // Worked out once per count: from 0 to 100 in 1 second with steps of 0.1 seconds gives 100
        // / 10 = 10 a step.
        var step = (targetValue - countValue) / (totalCountTime / stepTime);
        while (true)
        {
            yield return Wait.Seconds(stepTime);
            countValue += step;
            countTime += stepTime;
            // The time limit also ends a count that rounding has left just short of its target.
            var isDone = (isGrow ? countValue >= targetValue : countValue <= targetValue) || countTime >= totalCountTime;
            // Lands exactly on the target, since Show cuts 99.9 down to 99.
            if (isDone) countValue = targetValue;
            Show();
            if (!isDone) continue;
            onCountFinish?.Invoke();
            yield break;
        }
    }

    private void Show()
    {
        if (Shown is { } label) label.Text = $"{(int)countValue}";
    }
}
