namespace Talmoria;

// The reached goal is cheered where everybody sees it and no order is hidden: it jumps out of its board among confetti, and the guests cheer along.
public sealed partial class TopBar
{
    private const float CheerSize = 1.3f;
    private const float BurstSize = 1.5f;
    private const float JumpTime = 0.3f;
    private const float BurstStep = 0.35f;
    private const int LastMoments = 5;

    /// <summary>Below the middle of the board, where the awning hangs and no order.</summary>
    private static readonly Vector2 CheerPlace = new(0, -30);

    /// <summary>Confetti bursts here in turn, counted from the middle of the goal.</summary>
    private static readonly Vector2[] Bursts = [new(0, 0), new(-190, 0), new(190, 0)];

    /// <summary>Nearly nothing was left for it: the last guest, or the last seconds.</summary>
    private static bool IsNarrow => GameManage.Instance is { } level && (GameSetting.Mode_Level == 1 ? GameSetting.CUS_NUM <= LastMoments : level.totalCusLevel <= 1);

    private void CheerForGoal()
    {
        var isNarrow = IsNarrow;
        AudioManage.instance.PlayCongrat();
        if (isNarrow) AudioManage.instance.PlayFireSound();
        StartRoutine(ThrowConfetti(isNarrow ? 2 * Bursts.Length : Bursts.Length));
        foreach (var guest in GameSetting.LstCustomerCreate) guest.Cheer(isNarrow);
        var goal = objGoal;
        goal.Index = board.Children.Count - 1;
        var rest = goal.LocalPosition;
        goal.TweenLocalPosition(CheerPlace, JumpTime).Ease(Ease.OutBack);
        goal.TweenSequence()
            .Then(goal.TweenScale(CheerSize, JumpTime).Ease(Ease.OutBack))
            .Wait(PlayYummy.ShownTime - 2 * JumpTime)
            .OnDone(() =>
            {
                goal.TweenLocalPosition(rest, JumpTime);
                goal.TweenScale(1, JumpTime);
            });
    }

    // Behind the words, which have to be read.
    private IEnumerator<Wait> ThrowConfetti(int bursts)
    {
        for (var i = 0; i < bursts; i++)
        {
            var burst = Effects.Play("goal_reached", board.ToCanvas(CheerPlace + Bursts[i % Bursts.Length]), board).GameObject;
            burst.LocalScale = new Vector2(BurstSize);
            burst.Index = objGoal.Index;
            yield return Wait.Seconds(BurstStep);
        }
    }
}
