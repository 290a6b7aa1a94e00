namespace Talmoria.ContentTool.Sound;

/// <summary>The two things that sound when something is struck: a ringing tone and a burst of noise.</summary>
internal static class Strike
{
    private const double HighestFrequency = 17500;

    /// <summary>Adds a tone that fades by 60 dB within the given time.</summary>
    public static void Ring(Span<float> sound, double frequency, double gain, double decay, double phase = 0, int start = 0)
    {
        if (frequency > HighestFrequency || gain == 0 || start >= sound.Length) return;
        var fade = Units.Decay(decay);
        var angle = Units.FullCircle * frequency / Units.SampleRate;
        var (turnX, turnY) = (Math.Cos(angle) * fade, Math.Sin(angle) * fade);
        var (x, y) = (gain * Math.Cos(phase), gain * Math.Sin(phase));
        var end = Math.Min(sound.Length, start + Units.Samples(decay * 1.15));
        for (var i = start; i < end; i++)
        {
            sound[i] += (float)y;
            (x, y) = (x * turnX - y * turnY, x * turnY + y * turnX);
        }
    }

    /// <summary>Adds filtered noise that swells for the time of the attack and then fades by 60 dB.</summary>
    public static void Burst(Span<float> sound, double gain, double attack, double decay, FilterShape shape, RandomStream chance, int start = 0)
    {
        var filter = new Filter(shape);
        var attackLength = Math.Max(1, Units.Samples(attack));
        var end = Math.Min(sound.Length, start + attackLength + Units.Samples(decay));
        var fade = Units.Decay(decay);
        var level = gain;
        for (var i = start; i < end; i++)
        {
            double now;
            if (i - start < attackLength)
            {
                var risen = (i - start) / (double)attackLength;
                now = gain * (risen * risen);
            }
            else
            {
                now = level *= fade;
            }
            sound[i] += filter.Next(chance.Noise() * now);
        }
    }
}
