namespace Talmoria;

/// <summary>
/// Lets a popup and its elements arrive whenever it is shown. Every element starts from its resting place and size, however it was left;
/// hiding the popup puts all of them back.
/// </summary>
public sealed partial class EFPopupBtn : Component
{
    private const float LightEvery = 4;
    private const float LightAlpha = 0.3f;

    private Vector2? restScale;

    public List<ButtonEF> Btn { get; } = [];

    public List<ButtonTrigerEF> EventTriggers { get; } = [];

    public List<GameObjectEF> Page { get; } = [];

    public List<Light> LightBtn { get; } = [];

    /// <summary>Seconds before the first element moves.</summary>
    public float TimeWaitBeforeShowBtn { get; set; } = 0.1f;

    /// <summary>The time from which all steps are derived.</summary>
    public float TimeBack { get; set; } = 0.4f;

    /// <summary>How far outside the bouncing elements begin.</summary>
    public float Range { get; set; } = 50;

    /// <summary>How far they bounce.</summary>
    public float Rangesmall { get; set; } = 10;

    public Vector2 scalePopup { get; set; } = new(0.99f);

    public Vector2 scaleSmall { get; set; } = new(0.9f);

    public Vector2 scaleSmall1 { get; set; } = new(0.95f);

    public Vector2 scaleBig { get; set; } = new(1.1f);

    public Vector2 ScaleBig1 { get; set; } = new(1.05f);

    public Vector2 scaleDefaul { get; set; } = new(1);

    /// <summary>Whether bouncing elements nudge the popup.</summary>
    public bool AcceptScalePopup { get; set; } = true;

    /// <summary>Whether the popup grows from nothing.</summary>
    public bool ScaleWhenShowPopup { get; set; } = true;

    /// <summary>Set while all elements arrive again.</summary>
    public bool ShowPageFull { get; private set; }

    public bool RunLightBtn { get; set; }

    /// <summary>Whether the popup grows slowly.</summary>
    public bool ScalePopupSlow { get; set; }

    /// <summary>Whether the popup grows, shrinks a little and settles.</summary>
    public bool ScalePopupGradenScape { get; set; }

    /// <summary>How far a strip of light sweeps.</summary>
    public float RangeRunLight { get; set; } = 450;

    /// <summary>Seconds of a sweep.</summary>
    public float timerunLight { get; set; } = 1;

    /// <summary>Whether the popup only pulses gently; then the elements neither wait nor begin hidden.</summary>
    public bool popuptaty { get; set; }

    /// <summary>Whether the popup shrinks and fades when this component is switched off.</summary>
    public bool HideCV { get; set; }

    /// <summary>Set when the slow growing has ended.</summary>
    public bool CompleteCorotine { get; private set; } = true;

    private IEnumerable<ElementEF> Elements => Btn.Concat<ElementEF>(EventTriggers).Concat(Page);

    /// <summary>Lets all elements arrive again, with their other durations.</summary>
    public void ReCallShowPopup()
    {
        ShowPageFull = true;
        MoveBtnAndAddEvent();
        SetPosDefaulLight();
        if (RunLightBtn) LightbtnEF();
    }

    protected override void OnEnable()
    {
        TakeRest();
        ComeBack();
        if (RunLightBtn) Repeat(LightbtnEF, 0, LightEvery);
        if (Name.StartsWith("DailyBonus", StringComparison.Ordinal) || Name.StartsWith("Mask", StringComparison.Ordinal)) StartRoutine(WaitDailyBonus());
        else Eable(false);
    }

    protected override void OnDisable()
    {
        CompleteCorotine = false;
        StopAllRoutines();
        CancelAll();
        Tweens.KillAll(GameObject);
        if (restScale is { } scale) GameObject.LocalScale = scale;
        foreach (var element in Elements)
        {
            if (!Alive(element.Element)) continue;
            Tweens.KillAll(element.Element);
            PutToRest(element);
        }
        SetPosDefaulLight();
        if (HideCV && GameObject.ActiveInHierarchy) HidePopup();
    }

    private void TakeRest()
    {
        restScale ??= GameObject.LocalScale;
        foreach (var element in Elements)
        {
            if (element.Element is { } shown) element.Rest ??= (shown.LocalPosition, shown.LocalScale, shown.LocalRotation);
        }
        foreach (var light in LightBtn) light.RestX ??= light.LightEfBtn?.LocalPosition.X;
    }

    // The popup may have been left while it was shrinking away.
    private void ComeBack()
    {
        if (!HideCV) return;
        Tweens.KillAll(GameObject);
        if (restScale is { } scale) GameObject.LocalScale = scale;
        if (Get<CanvasGroup>() is { } group) group.Alpha = 1;
    }

    private static void PutToRest(ElementEF element)
    {
        if (element.Rest is not { } rest || element.Element is not { } shown) return;
        shown.LocalPosition = rest.Place;
        shown.LocalScale = rest.Scale;
        shown.LocalRotation = rest.Rotation;
        if (shown.Get<CanvasGroup>() is { } group) group.Alpha = 1;
    }

    // Shown one frame late, so that nobody sees the popup before it has filled itself.
    private IEnumerator<Wait> WaitDailyBonus()
    {
        if (Get<CanvasGroup>() is { } group) group.Alpha = 0;
        yield return Wait.FrameEnd;
        Eable(true);
    }

    private void Eable(bool autohide)
    {
        if (autohide && Get<CanvasGroup>() is { } group) group.Alpha = 1;
        ShowPageFull = false;
        var scale = restScale ?? GameObject.LocalScale;
        if (ScaleWhenShowPopup)
        {
            GameObject.LocalScale = Vector2.Zero;
            GameObject.TweenScale(scale, TimeBack / 4).RealTime();
        }
        if (ScalePopupSlow) StartRoutine(ScalePopup(scale));
        if (ScalePopupGradenScape)
        {
            GameObject.LocalScale = Vector2.Zero;
            Chain(GameObject, (scale, TimeBack / 4), (scaleSmall, TimeBack / 2), (scale, TimeBack / 4));
        }
        if (popuptaty) Chain(GameObject, (scale * 1.01f, 0.15f), (scale * 0.995f, 0.1f), (scale, 0.1f));
        MoveBtnAndAddEvent();
    }

    private void MoveBtnAndAddEvent()
    {
        foreach (var element in Elements)
        {
            if (element.Element is { ActiveInHierarchy: true } shown) StartRoutine(MoveBtn(element, shown));
        }
    }

    private IEnumerator<Wait> ScalePopup(Vector2 scale)
    {
        CompleteCorotine = false;
        GameObject.LocalScale = Vector2.Zero;
        GameObject.TweenScale(scale, TimeBack * 0.75f).RealTime();
        yield return Wait.Seconds(TimeBack * 0.75f);
        CompleteCorotine = true;
    }

    private void HidePopup()
    {
        var scale = GameObject.LocalScale;
        GameObject.LocalScale = GameSupportUI.startScale;
        GameObject.TweenScale(scale * 0.5f, 0.15f).Ease(Ease.Linear);
        if (Get<CanvasGroup>() is not { } group) return;
        group.Alpha = 0.5f;
        group.TweenAlpha(0, 0.2f).Ease(Ease.Linear);
    }

    private static void Chain(GameObject target, params ReadOnlySpan<(Vector2 Scale, float Seconds)> steps)
    {
        var sequence = target.TweenSequence();
        foreach (var (scale, seconds) in steps) sequence = sequence.Then(target.TweenScale(scale, seconds).Ease(Ease.Linear));
    }

    private void LightbtnEF()
    {
        foreach (var light in LightBtn)
        {
            if (Alive(light.LightEfBtn)) StartRoutine(RunLightBtns(light, light.LightEfBtn, ShowPageFull ? light.durationShowFull : light.duration));
        }
    }

    private IEnumerator<Wait> RunLightBtns(Light light, GameObject strip, float delay)
    {
        if (strip.Get<Image>() is { } image) image.Alpha = LightAlpha;
        yield return Wait.Seconds(delay);
        var x = light.RestX ?? strip.LocalPosition.X;
        strip.TweenLocalX(x + RangeRunLight, timerunLight).RealTime().OnDone(() => strip.LocalPosition = strip.LocalPosition with { X = x });
    }

    private void SetPosDefaulLight()
    {
        foreach (var light in LightBtn)
        {
            if (light.RestX is { } x && Alive(light.LightEfBtn)) light.LightEfBtn.LocalPosition = light.LightEfBtn.LocalPosition with { X = x };
        }
    }
}
