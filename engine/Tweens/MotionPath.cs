namespace Talmoria.Engine;

/// <summary>A way through points that is walked at an even speed.</summary>
public sealed class MotionPath
{
    private const int SamplesOfSegment = 10;

    private readonly List<Vector2> points = [];
    private readonly List<float> lengths = [];
    private bool isSmooth;

    public MotionPath() { }

    /// <summary>Straight from point to point, or on a smooth curve through all of them.</summary>
    public MotionPath(IReadOnlyList<Vector2> through, bool smooth = true) => Set(null, through, smooth);

    /// <summary>The length of the whole way.</summary>
    public float Length => lengths.Count == 0 ? 0 : lengths[^1];

    /// <summary>The place after a part of the way, from 0 to 1; the curve goes on straight beyond its ends.</summary>
    public Vector2 At(float part)
    {
        if (points.Count == 0) return Vector2.Zero;
        var way = part * Length;
        if (points.Count == 1 || part == 1 || Length == 0) return points[^1];
        var sample = lengths.BinarySearch(way);
        if (sample < 0) sample = ~sample;
        sample = Math.Clamp(sample, 1, lengths.Count - 1);
        while (sample < lengths.Count - 1 && lengths[sample] == lengths[sample - 1]) sample++;
        var (before, after) = (lengths[sample - 1], lengths[sample]);
        return OnCurve(sample - 1 + (after > before ? (way - before) / (after - before) : 0));
    }

    internal void Set(Vector2? start, IReadOnlyList<Vector2> through, bool smooth)
    {
        isSmooth = smooth;
        points.Clear();
        if (start is { } first) points.Add(first);
        for (var i = 0; i < through.Count; i++) points.Add(through[i]);
        lengths.Clear();
        lengths.Add(0);
        for (var i = 1; i <= (points.Count - 1) * SamplesOfSegment; i++) lengths.Add(lengths[^1] + Vector2.Distance(OnCurve(i - 1), OnCurve(i)));
    }

    private Vector2 OnCurve(float sample)
    {
        var segment = Math.Clamp((int)(sample / SamplesOfSegment), 0, points.Count - 2);
        var part = sample / SamplesOfSegment - segment;
        var (from, to) = (points[segment], points[segment + 1]);
        if (!isSmooth || part is < 0 or > 1) return Vector2.Lerp(from, to, part);
        var before = segment > 0 ? points[segment - 1] : 2 * from - to;
        var after = segment + 2 < points.Count ? points[segment + 2] : 2 * to - from;
        return (2 * from + (to - before) * part + (2 * before - 5 * from + 4 * to - after) * (part * part) + (3 * (from - to) + after - before) * (part * part * part)) / 2;
    }
}
