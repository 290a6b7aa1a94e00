namespace Talmoria;

/// <summary>
/// The warm light behind a dish that one tap would serve, both on its plate and in the order that gets it.
/// All of them breathe together, so that everybody sees what belongs together, and the room stays calm.
/// </summary>
public sealed class ReadyLight : Component
{
    private const float FadeSpeed = 6;
    private const float Depth = 0.07f;
    private const float BreathTime = 1.4f;

    private Image light = null!;
    private Func<bool> isReady = null!;

    /// <summary>Breathes with the light.</summary>
    private GameObject? dish;

    private static float Breath => 1 + Depth * MathF.Sin((float)(Clock.Time % BreathTime) / BreathTime * MathF.Tau);

    public static ReadyLight AddTo(GameObject parent, Vector2 size, Func<bool> isReady, GameObject? dish = null)
    {
        var light = parent.Fill("ui/level/ready_light", 0, 0, size.X, size.Y);
        (light.Alpha, light.TakesTaps) = (0, false);
        return light.GameObject.Add<ReadyLight>(ready => (ready.light, ready.isReady, ready.dish) = (light, isReady, dish));
    }

    /// <summary>Goes out at once.</summary>
    public void PutOut() => light.Alpha = 0;

    protected override void OnFrame()
    {
        var isOn = isReady();
        if (!isOn && light.Alpha == 0) return;
        light.Alpha = Math.Clamp(light.Alpha + (isOn ? FadeSpeed : -FadeSpeed) * Clock.Delta, 0, 1);
        GameObject.LocalScale = new Vector2(Breath);
        if (dish != null) dish.LocalScale = new Vector2(1 + light.Alpha * (Breath - 1));
    }
}
