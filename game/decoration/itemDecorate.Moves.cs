namespace Talmoria;

// How the object arrives, and how it shows that it is being decorated.
public sealed partial class itemDecorate
{
    private const float DropHeight = 6 * Screen.UnitsPerWorld;
    private const float DropDepth = 0.1f * Screen.UnitsPerWorld;
    private const float DropTime = 0.5f;
    private const float LargeObject = 250;

    private static readonly float[] Squash = [0.9f, 1.05f, 0.95f, 1.025f, 1];
    private static readonly float[] PulseX = [0.85f, 1.1f, 0.95f, 1.03f, 1];
    private static readonly float[] PulseY = [1.1f, 0.9f, 1.05f, 0.97f, 1];

    /// <summary>It was just built, and is on its way down.</summary>
    public bool IsLanding { get; private set; }

    // A house that is squashed looks wrong, so large objects change their colour instead.
    private bool isEffectColor => body.Size.X > LargeObject;

    // Falls from the sky onto its place, where it bounces.
    private void AnimBuild(bool isNew)
    {
        AudioManage.instance.PlayUpgrade();
        Tweens.KillAll(body);
        IsLanding = isNew;
        UpdateUI();
        var scale = GameObject.LocalScale.Y;
        body.LocalPosition = new Vector2(0, DropHeight / scale);
        body.TweenLocalY(-DropDepth / scale, DropTime).OnDone(() =>
        {
            Land();
            body.TweenLocalY(0, 0.1f);
        });
        body.LocalScale = new Vector2(1, 1.1f);
        var squash = body.TweenSequence().Wait(0.3f).Then(body.TweenScaleY(Squash[0], 0.2f));
        foreach (var height in Squash.AsSpan(1)) squash.Then(body.TweenScaleY(height, 0.1f));
        spriterenderer.Color = Color.White;
    }

    private void Land()
    {
        Effects.Play("upgrade_done", GameObject.ToCanvas(new Vector2(0, body.Rect.Center.Y)), GameObject);
        if (!IsLanding) return;
        IsLanding = false;
        UpdateUI();
        DecorateController.Instance?.RefreshScenery();
        AudioManage.instance.PlayCongrat();
        EffectController.ShootConfetti(GameObject.Parent!.Parent!);
        Effects.Play("butterflies", GameObject.ToCanvas(new Vector2(0, body.Rect.Center.Y)), GameObject);
        Neighbours.Cheer(GameObject.Parent!, this);
        Delay(LeaveView, Neighbours.CheerTime);
    }

    private static void LeaveView()
    {
        if (SelectOptionController.Instance == null) PichZoom.Instance?.LookAround();
    }

    private void StartHighlight()
    {
        Action pulse = isEffectColor ? EffectColor : EffectAnimScale;
        Cancel(pulse);
        Repeat(pulse, 0, isEffectColor ? 1 : 1.2f);
    }

    private void EffectColor()
    {
        if (!IsStillSelected(EffectColor)) return;
        Shade(1, 0.82f, 0.3f).OnDone(() => Shade(0.82f, 1, 0.3f));
    }

    private Tween Shade(float from, float to, float seconds) =>
        body.TweenFloat(from, to, seconds, light => spriterenderer.Color = new Color(light, light, light, spriterenderer.Alpha)).Ease(Ease.Linear);

    private void EffectAnimScale()
    {
        if (!IsStillSelected(EffectAnimScale)) return;
        var (x, y) = (body.TweenSequence(), body.TweenSequence());
        for (var i = 0; i < PulseX.Length; i++)
        {
            x.Then(body.TweenScaleX(PulseX[i], 0.2f).Ease(Ease.Linear));
            y.Then(body.TweenScaleY(PulseY[i], 0.2f).Ease(Ease.Linear));
        }
    }

    private bool IsStillSelected(Action pulse)
    {
        Selecting = SelectOptionController.Instance != null && SelectOptionController.IDMission == ID;
        if (!Selecting) Cancel(pulse);
        return Selecting;
    }
}
