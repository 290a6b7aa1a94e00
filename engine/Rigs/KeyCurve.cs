namespace Talmoria.Engine;

/// <summary>One value of one part over the time of an animation.</summary>
internal sealed class KeyCurve
{
    private readonly record struct Key(float Time, float Value, KeyEase Ease);

    private readonly List<Key> keys = [];

    public void Add(float time, float value, KeyEase ease) => keys.Add(new Key(time, value, ease));

    /// <summary>The value at a moment; before the first and after the last key it stands still.</summary>
    public float At(float time)
    {
        var next = 0;
        while (next < keys.Count && keys[next].Time <= time) next++;
        if (next == 0) return keys[0].Value;
        var from = keys[next - 1];
        if (next == keys.Count) return from.Value;
        var to = keys[next];
        if (from.Value == to.Value) return from.Value;
        return from.Value + (to.Value - from.Value) * EaseAt(from.Ease, (time - from.Time) / (to.Time - from.Time));
    }

    private static float EaseAt(KeyEase ease, float part)
    {
        var left = 1 - part;
        return ease switch
        {
            KeyEase.Linear => part,
            KeyEase.In => part * part,
            KeyEase.Out => 1 - left * left,
            KeyEase.Back => 1 - 2.7f * left * left * left + 1.7f * left * left,
            KeyEase.Step => 0,
            _ => 0.5f - 0.5f * MathF.Cos(MathF.PI * part),
        };
    }
}
