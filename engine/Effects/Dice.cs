namespace Talmoria.Engine;

/// <summary>A small series of chance numbers for one particle; neighbouring seeds have nothing in common.</summary>
internal struct Dice(ulong seed)
{
    private const ulong Step = 0x9E3779B97F4A7C15;

    private ulong state = seed * Step + 0xD1B54A32D192ED03;

    /// <summary>A number from 0 to 1.</summary>
    public float Next() => (float)NextDouble();

    /// <summary>A whole number from 0 up to, but not including, the count.</summary>
    public int Next(int count) => (int)(NextDouble() * count);

    private double NextDouble()
    {
        state += Step;
        var mixed = state;
        mixed = (mixed ^ mixed >> 30) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
        return ((mixed ^ mixed >> 31) >> 11) * (1.0 / (1UL << 53));
    }
}
