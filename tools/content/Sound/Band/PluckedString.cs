namespace Talmoria.ContentTool.Sound;

/// <summary>A string that is drawn aside and let go: a wave that runs round in a delay line and loses a little in every round.</summary>
internal sealed class PluckedString
{
    /// <summary>Seconds that a string of 220 Hz rings.</summary>
    public required double Ring { get; init; }

    /// <summary>Seconds that the frequency <see cref="High"/> rings.</summary>
    public required double HighRing { get; init; }

    public required double High { get; init; }

    /// <summary>Where the string is plucked, as a part of its length.</summary>
    public required double PluckPlace { get; init; }

    /// <summary>Frequency up to which the finger excites the string.</summary>
    public required double Brightness { get; init; }

    public double Noise { get; init; } = .07;

    /// <summary>Seconds that the string still sounds after its note has ended.</summary>
    public double Release { get; init; } = .12;

    /// <summary>Cents between the two strings of a pair; 0 for a single string.</summary>
    public double PairDetune { get; init; }

    /// <summary>How much longer low strings ring than high ones.</summary>
    public double LowRing { get; init; } = .5;

    public double Click { get; init; } = .05;

    public Span<float> Play(Note note, Workspace workspace)
    {
        var ring = RingAt(note.Frequency);
        var sound = workspace.Take(Units.Samples(Math.Min(note.Duration + Release * 1.3, ring * 1.1)) + 64);
        var gain = Math.Pow(note.Velocity, 1.25);
        if (PairDetune > 0)
        {
            Pluck(sound, note, note.Frequency * Units.Cents(-PairDetune / 2), gain * .62);
            Pluck(sound, note, note.Frequency * Units.Cents(PairDetune / 2), gain * .45);
        }
        else
        {
            Pluck(sound, note, note.Frequency, gain);
        }
        var clickShape = FilterShape.BandPass(2600 + note.Chance.Between(-300, 500), 1.1);
        Strike.Burst(sound, Click * gain, .001, .012, clickShape, note.Chance);
        return sound;
    }

    private double RingAt(double frequency) => Ring * Math.Pow(220 / frequency, LowRing);

    private void Pluck(Span<float> sound, Note note, double frequency, double gain)
    {
        var period = Units.SampleRate / frequency;
        var ring = RingAt(frequency);
        var damping = Damping(frequency, period, ring);

        // The damping filter takes away some loudness and time in each round; both are given back here.
        var angle = Units.FullCircle * frequency / Units.SampleRate;
        var dampingGain = (1 - damping) / Math.Sqrt(1 - 2 * damping * Math.Cos(angle) + damping * damping);
        var dampingDelay = Math.Atan2(damping * Math.Sin(angle), 1 - damping * Math.Cos(angle)) / angle;
        var ringing = Math.Min(Math.Pow(10, -3 * period / Units.SampleRate / ring) / dampingGain, .9997);
        var released = ringing * Math.Pow(10, -3 * period / Units.SampleRate / Release);
        var round = period - dampingDelay;
        var length = Math.Max(2, (int)(round - .3));
        var rest = round - length;
        var tuning = (1 - rest) / (1 + rest);

        var line = DrawAside(length, note);
        var energy = 0.0;
        foreach (var value in line) energy += value * value;
        gain *= .3 / Math.Sqrt(energy / length + 1e-9);

        var releaseAt = Units.Samples(note.Duration);
        var (damped, tunedIn, tunedOut) = (0.0, 0.0, 0.0);
        var place = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var value = line[place];
            damped = value * (1 - damping) + damped * damping;
            var kept = damped * (i < releaseAt ? ringing : released);
            tunedOut = tuning * kept + tunedIn - tuning * tunedOut;
            tunedIn = kept;
            line[place] = tunedOut;
            if (++place == length) place = 0;
            sound[i] += (float)(value * gain * (i < 40 ? i / 40.0 : 1));
        }
    }

    // How strongly a one-pole filter must damp so that the high frequency rings as long as asked.
    private double Damping(double frequency, double period, double ring)
    {
        var highRing = Math.Min(HighRing, ring * .8);
        var loss = Math.Pow(10, -6 * period / Units.SampleRate * (1 / highRing - 1 / ring));
        var a = 1 - loss;
        if (a < 1e-9) return 0;
        var highAngle = Units.FullCircle * Math.Max(High, frequency * 1.6) / Units.SampleRate;
        var b = Math.Cos(Units.FullCircle * frequency / Units.SampleRate) - loss * Math.Cos(highAngle);
        return Math.Clamp((b - Math.Sqrt(Math.Max(0, b * b - a * a))) / a, 0, .97);
    }

    // A pulse as wide as the plucking place, softened by running a low-pass round the string.
    private double[] DrawAside(int length, Note note)
    {
        var line = new double[length];
        var place = Math.Clamp(PluckPlace + note.Chance.Between(-.02, .02), .04, .5);
        var width = Math.Max(1, (int)(place * length));
        for (var i = 0; i < length; i++) line[i] = (i < width ? 1 - place : -place) + note.Chance.Noise() * Noise;

        var follow = 1 - Math.Exp(-Units.FullCircle * Brightness * (.45 + note.Velocity * .9) / Units.SampleRate);
        var soft = 0.0;
        for (var pole = 0; pole < 2; pole++)
        {
            for (var i = 0; i < length; i++) soft += follow * (line[i] - soft);
            for (var i = 0; i < length; i++)
            {
                soft += follow * (line[i] - soft);
                line[i] = soft;
            }
        }
        var middle = line.Average();
        for (var i = 0; i < length; i++) line[i] -= middle;
        return line;
    }
}
