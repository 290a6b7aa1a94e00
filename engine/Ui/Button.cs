namespace Talmoria.Engine;

/// <summary>Answers clicks on its object and on everything below it.</summary>
public sealed class Button : Component, IPressTarget, IHoverTarget
{
    private const float SqueezeTime = 0.08f;
    private const float HoverGlow = 0.12f;

    private static readonly Color DisabledShade = new(0.62f, 0.62f, 0.66f);

    private Image? image;
    private bool interactable = true;
    [NotCloned] private Vector2? restScale;

    /// <summary>The image that shows the button's state: the one on the same object unless another one is set.</summary>
    public Image? Image
    {
        get => Alive(image) ? image : GameObject.Get<Image>();
        set => image = value;
    }

    /// <summary>What a click does; several listeners may be added, and null takes all of them away.</summary>
    public Action? Click { get; set; }

    /// <summary>What happens as soon as the pointer goes down.</summary>
    public Action? OnPress { get; set; }

    /// <summary>What happens when the pointer comes over the button, also while it can't be used.</summary>
    public Action? PointedAt { get; set; }

    /// <summary>Size while the button gives way to a press; 1 keeps it still.</summary>
    public float PressScale { get; set; } = 0.95f;

    /// <summary>The picture while the button is held down.</summary>
    public Picture? PressedPicture { get; set; }

    /// <summary>The picture while the button can't be used; without one the normal picture is darkened.</summary>
    public Picture? DisabledPicture { get; set; }

    /// <summary>Whether the button answers. It catches taps in any case.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            ShowState();
        }
    }

    bool IPressTarget.Answers => CanAnswer() && (Click ?? OnPress) != null;

    void IPressTarget.PointerDown(Vector2 point)
    {
        if (!CanAnswer()) return;
        if (PressedPicture != null && Image is { } shown) shown.StandIn = PressedPicture;
        if (PressScale != 1) StartRoutine(Squeeze());
        Listeners.Call(OnPress, this);
    }

    void IPressTarget.PointerUp(Vector2 point, bool isClick)
    {
        ShowState();
        if (isClick && CanAnswer()) Listeners.Call(Click, this);
    }

    void IHoverTarget.Hover(bool isOver)
    {
        if (Image is { } shown) shown.Glow = isOver && CanAnswer() ? HoverGlow : 0;
        if (isOver) Listeners.Call(PointedAt, this);
    }

    protected override void OnStart() => ShowState();

    protected override void OnDisable()
    {
        EndSqueeze();
        ShowState();
        if (Image is { } shown) shown.Glow = 0;
    }

    private bool CanAnswer() => interactable && PointerRouter.IsAnswering(GameObject);

    private void ShowState()
    {
        if (GameObject == null || Image is not { } shown) return;
        shown.StandIn = interactable ? null : DisabledPicture;
        shown.Shade = interactable || DisabledPicture != null ? Color.White : DisabledShade;
        if (!interactable) shown.Glow = 0;
    }

    private IEnumerator<Wait> Squeeze()
    {
        EndSqueeze();
        restScale = GameObject.LocalScale;
        GameObject.LocalScale *= PressScale;
        yield return Wait.Real(SqueezeTime);
        EndSqueeze();
    }

    // Whoever has scaled the button meanwhile keeps the last word.
    private void EndSqueeze()
    {
        if (restScale is { } rest && GameObject.LocalScale == rest * PressScale) GameObject.LocalScale = rest;
        restScale = null;
    }
}
