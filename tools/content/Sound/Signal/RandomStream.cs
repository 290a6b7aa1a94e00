namespace Talmoria.ContentTool.Sound;

/// <summary>Repeatable chance. Every part and every note owns a stream, so that the order of the work never changes a sound.</summary>
internal sealed class RandomStream
{
    private const ulong Step = 0x9E3779B97F4A7C15;

    private ulong state;

    public RandomStream(ulong seed)
    {
        state = seed * Step + 0xD1B54A32D192ED03;
        Next();
        Next();
    }

    public static ulong Seed(string text)
    {
        var hash = 1469598103934665603UL;
        foreach (var letter in text)
        {
            hash ^= letter;
            hash *= 1099511628211;
        }
        return hash;
    }

    /// <summary>From 0 up to 1.</summary>
    public double Unit() => (Next() >> 11) * (1.0 / (1UL << 53));

    public double Between(double low, double high) => low + (high - low) * Unit();

    /// <summary>Around 0 with a deviation of 1, never beyond 3.5.</summary>
    public double Normal() => (Unit() + Unit() + Unit() + Unit() - 2) * 1.7320508;

    /// <summary>One sample of white noise.</summary>
    public float Noise() => (float)(Unit() * 2 - 1);

    private ulong Next()
    {
        state += Step;
        var mixed = state;
        mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EB;
        return mixed ^ (mixed >> 31);
    }
}
