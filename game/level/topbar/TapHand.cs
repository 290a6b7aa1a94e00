namespace Talmoria;

/// <summary>A hand that taps again and again.</summary>
public sealed class TapHand : Component
{
    private const float Round = 0.9f;

    public Image ring = null!;
    public GameObject hand = null!;

    private float time;

    protected override void OnFrame()
    {
        time = (time + Clock.Delta) % Round;
        var part = time / Round;
        var press = MathF.Sin(Math.Min(1, part * 2) * MathF.PI);
        hand.AnchoredPosition = new Vector2(26, -34) + new Vector2(-10, 14) * press;
        hand.LocalScale = new Vector2(1 - 0.1f * press);
        ring.GameObject.LocalScale = new Vector2(0.5f + 0.8f * part);
        ring.Alpha = 1 - part;
    }
}
