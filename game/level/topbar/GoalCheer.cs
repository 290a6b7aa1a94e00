namespace Talmoria;

/// <summary>
/// The reached goal is cheered where everybody sees it and no order is hidden: it jumps out of its board among confetti, and the guests cheer along.
/// Praise lies before the guest whose last dish was served for it.
/// </summary>
public sealed class GoalCheer : Component
{
    private const float CheerSize = 1.2f;
    private const float BurstSize = 1.5f;
    private const float JumpTime = 0.3f;
    private const float BurstStep = 0.35f;
    private const int LastMoments = 5;

    /// <summary>Between the counter on the board and the first dishes of the orders.</summary>
    private static readonly Vector2 CheerPlace = new(0, -38);

    /// <summary>Confetti bursts here in turn, counted from the middle of the goal.</summary>
    private static readonly Vector2[] Bursts = [new(0, 0), new(-190, 0), new(190, 0)];

    /// <summary>Before the chest it hides neither a face nor the combo.</summary>
    private static readonly Vector2 PraisePlace = new(0, 122);

    /// <summary>Who got the last dish.</summary>
    public CustomerObject? Served { get; set; }

    private GameObject goal = null!;
    private GameObject praise = null!;

    /// <summary>Nearly nothing was left for it: the last guest, or the last seconds.</summary>
    private static bool IsNarrow => GameManage.Instance is { } level && (GameSetting.HasClock ? GameSetting.CUS_NUM <= LastMoments : level.totalCusLevel <= 1);

    /// <summary>Cheers for a goal on its board.</summary>
    public static GoalCheer AddTo(GameObject board, GameObject goal)
    {
        var praise = Templates.Create<PlayYummy>(board).GameObject;
        praise.LocalScale = new Vector2(0.56f);
        return board.Add<GoalCheer>(cheer => (cheer.goal, cheer.praise) = (goal, praise));
    }

    public void Begin()
    {
        var isNarrow = IsNarrow;
        AudioManage.instance.PlayCongrat();
        if (isNarrow) AudioManage.instance.PlayFireSound();
        StartRoutine(PraiseWhoWasServed());
        StartRoutine(ThrowConfetti(isNarrow ? 2 * Bursts.Length : Bursts.Length));
        foreach (var guest in GameSetting.LstCustomerCreate) guest.Cheer(isNarrow);
        goal.Index = GameObject.Children.Count - 1;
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

    // A dish counts a moment before it is known who gets it.
    private IEnumerator<Wait> PraiseWhoWasServed()
    {
        yield return Wait.FrameEnd;
        // Whoever still waits for more would only wonder.
        if (Served is not { ProductID.Count: 0 } || !Alive(Served)) yield break;
        praise.Position = Served.GameObject.Position + PraisePlace;
        praise.SetActive(true);
    }

    // Behind the words, which have to be read.
    private IEnumerator<Wait> ThrowConfetti(int bursts)
    {
        for (var i = 0; i < bursts; i++)
        {
            var burst = Effects.Play("goal_reached", GameObject.ToCanvas(CheerPlace + Bursts[i % Bursts.Length]), GameObject).GameObject;
            burst.LocalScale = new Vector2(BurstSize);
            burst.Index = goal.Index;
            yield return Wait.Seconds(BurstStep);
        }
    }
}
