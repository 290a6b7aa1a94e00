namespace Talmoria.Engine;

/// <summary>The particles of one layer that live just now.</summary>
internal sealed class Emitter(EffectLayer layer, bool isEndless)
{
    private readonly record struct Birth(int Number, double Time, Vector2 Place);

    private readonly Queue<Birth> living = [];
    private double last;
    private double next;
    private int number;
    private bool hasEnded = true;

    /// <summary>Whether particles live or are still to be born.</summary>
    public bool IsPlaying => !hasEnded || living.Count > 0;

    public void Start()
    {
        living.Clear();
        next = layer.Delay;
        number = 0;
        hasEnded = false;
    }

    public void Stop() => hasEnded = true;

    /// <summary>Lets particles be born between two moments, on the way from one place to another, and forgets the dead ones.</summary>
    public void Advance(double from, double to, Vector2 placeFrom, Vector2 placeTo, float rate)
    {
        if (layer.Rate <= 0) Burst(to, placeTo);
        else if (rate <= 0) next = Math.Max(next, to);
        else Flow(from, to, placeFrom, placeTo, rate);
        while (living.TryPeek(out var oldest) && to - oldest.Time >= layer.Life.Max) living.Dequeue();
    }

    /// <summary>Draws all particles around their object, or around the places of their birth.</summary>
    public void Draw(Painter painter, Matrix3x2 canvas, bool staysAtBirth, ulong seed, double now, Color tint)
    {
        foreach (var birth in living)
        {
            if (staysAtBirth) canvas.Translation = birth.Place;
            layer.Draw(painter, canvas, seed, birth.Number, (float)(now - birth.Time), tint);
        }
    }

    private void Burst(double now, Vector2 place)
    {
        if (hasEnded || now < next) return;
        while (number < layer.Count) living.Enqueue(new Birth(number++, next, place));
        hasEnded = true;
    }

    private void Flow(double from, double to, Vector2 placeFrom, Vector2 placeTo, float rate)
    {
        if (to <= from && number > 0) return;
        var interval = 1 / (layer.Rate * (double)rate);
        var distance = Vector2.Distance(placeFrom, placeTo);
        if (layer.Gap > 0 && distance > 0) interval = Math.Min(interval, (to - from) * layer.Gap / distance);
        if (number > 0) next = Math.Min(next, Math.Max(from, last + interval));
        var end = isEndless ? double.MaxValue : layer.Delay + layer.Time;
        while (!hasEnded && next <= to)
        {
            var way = to > from ? (float)Math.Clamp((next - from) / (to - from), 0, 1) : 1;
            living.Enqueue(new Birth(number++, next, Vector2.Lerp(placeFrom, placeTo, way)));
            last = next;
            next += interval;
            hasEnded = next > end;
        }
    }
}
