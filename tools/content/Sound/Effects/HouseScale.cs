namespace Talmoria.ContentTool.Sound;

/// <summary>G A B D E: the notes that fit every kitchen's music.</summary>
internal static class HouseScale
{
    /// <summary>The G above the middle C.</summary>
    public const double Lowest = 391.995;

    private static readonly int[] Steps = [0, 2, 4, 7, 9];

    /// <summary>The frequency ratio of so many steps up the scale from a note, or down.</summary>
    public static double Up(double frequency, int count)
    {
        var semitones = 12 * Math.Log2(frequency / Lowest);
        var octave = (int)Math.Floor((semitones + .5) / 12);
        var nearest = Enumerable.Range(0, Steps.Length).MinBy(step => Math.Abs(semitones - octave * 12 - Steps[step]));
        var octaves = (int)Math.Floor((nearest + count) / (double)Steps.Length);
        return Units.Cents(100 * (octaves * 12 + Steps[nearest + count - octaves * Steps.Length] - Steps[nearest]));
    }

    /// <summary>A chance note of the scale in the octave of a frequency.</summary>
    public static double Near(double frequency, RandomStream chance)
    {
        var octave = (int)Math.Floor(12 * Math.Log2(frequency / Lowest) / 12);
        return Lowest * Math.Pow(2, octave + Steps[(int)(chance.Unit() * Steps.Length)] / 12.0);
    }
}
