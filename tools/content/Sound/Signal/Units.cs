namespace Talmoria.ContentTool.Sound;

/// <summary>Conversions between what scores say and what samples need.</summary>
internal static class Units
{
    public const int SampleRate = 48000;

    public const double FullCircle = 2 * Math.PI;

    public static double FromDecibels(double decibels) => Math.Pow(10, decibels / 20);

    /// <summary>The frequency of a key, 69 being the A of 440 Hz.</summary>
    public static double Hertz(double key) => 440 * Math.Pow(2, (key - 69) / 12);

    /// <summary>The frequency ratio of an interval, 1200 cents being an octave.</summary>
    public static double Cents(double cents) => Math.Pow(2, cents / 1200);

    /// <summary>The factor from sample to sample of a sound that fades by 60 dB within the given time.</summary>
    public static double Decay(double seconds) => Math.Pow(10, -3 / (Math.Max(seconds, 1e-4) * SampleRate));

    public static int Samples(double seconds) => (int)(seconds * SampleRate);
}
