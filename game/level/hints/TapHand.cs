namespace Talmoria;

/// <summary>A hand that taps again and again, once or several times in quick succession. Of several ones only the last is seen, and none while a lesson has its own.</summary>
public sealed class TapHand : Component
{
    private const float Round = 0.9f;

    private static readonly List<TapHand> hands = [];

    public Image ring = null!;
    public GameObject hand = null!;

    /// <summary>How often it taps before it rests.</summary>
    public int Taps { get; set; } = 1;

    private float time;

    /// <summary>All other hands matter more than this one.</summary>
    public void LetOthersFirst()
    {
        hands.Remove(this);
        hands.Insert(0, this);
    }

    protected override void OnEnable() => hands.Add(this);

    protected override void OnDisable() => hands.Remove(this);

    protected override void OnFrame()
    {
        var isSeen = hands[^1] == this && TutorialManage.Instance?.Pointed == null;
        hand.SetActive(isSeen);
        ring.GameObject.SetActive(isSeen);
        time = (time + Clock.Delta) % Round;
        var part = time / Round;
        var tapped = Math.Min(1, part * 2) * Taps;
        var press = MathF.Abs(MathF.Sin(tapped * MathF.PI));
        var wave = Taps == 1 ? part : Math.Min(1, tapped - (int)Math.Min(tapped, Taps - 1));
        hand.AnchoredPosition = new Vector2(26, -34) + new Vector2(-10, 14) * press;
        hand.LocalScale = new Vector2(1 - 0.1f * press);
        ring.GameObject.LocalScale = new Vector2(0.5f + 0.8f * wave);
        ring.Alpha = 1 - wave;
    }

    [OnGameStart]
    private static void ForgetAll() => hands.Clear();
}
