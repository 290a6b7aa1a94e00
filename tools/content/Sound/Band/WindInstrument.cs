using System.Collections.Concurrent;

namespace Talmoria.ContentTool.Sound;

/// <summary>Everything that is blown or bowed: a dark and a bright wave, mixed as the player presses, with living pitch and breath.</summary>
internal sealed class WindInstrument
{
    private const int TableLength = 2048;

    // What moves slowly is worked out once in so many samples.
    private const int SlowStep = 16;

    // Breath and bow move loudness and brightness with the pitch, by so much for each cent.
    private const double LoudnessOfVibrato = .006;
    private const double BrightnessOfVibrato = .015;

    // Air is heard before the tone has risen.
    private const double AirLead = 5;

    private readonly ConcurrentDictionary<(int Key, bool Bright), float[]> tables = new();

    /// <summary>Strength of each partial, counted from 1.</summary>
    public required Func<int, double> Partials { get; init; }

    /// <summary>Frequency above which a soft note has little left.</summary>
    public required double Cutoff { get; init; }

    /// <summary>How much higher that frequency lies in a loud note.</summary>
    public required double Brightness { get; init; }

    public required double Attack { get; init; }

    public required double Release { get; init; }

    public required double VibratoCents { get; init; }

    public required double VibratoSpeed { get; init; }

    public required double Breath { get; init; }

    public int Players { get; init; } = 1;

    /// <summary>Cents between the outermost players and the middle.</summary>
    public double Detune { get; init; }

    /// <summary>Cents below the note at which it begins.</summary>
    public double Scoop { get; init; } = 15;

    /// <summary>What is left of the first loudness while the note is held.</summary>
    public double Sustain { get; init; } = .8;

    /// <summary>Seconds of the way from one slurred note to the next.</summary>
    public double Glide { get; init; } = .03;

    public Span<float> Play(Note note, Workspace workspace)
    {
        var slurred = note.PreviousFrequency > 0;
        var attack = slurred ? Math.Min(Attack, .03) : Attack * (1.25 - .5 * note.Velocity);
        var duration = Math.Max(note.Duration, attack * .8);
        var sound = workspace.Take(Units.Samples(duration + Release * 1.2) + 64);
        var breath = new Filter(FilterShape.BandPass(Math.Min(note.Frequency * 2, 6000), 2.2));
        for (var player = 0; player < Players; player++) Blow(sound, note, player, slurred, attack, duration, breath);
        if (slurred) Samples.FadeIn(sound, 220);
        return sound;
    }

    private void Blow(Span<float> sound, Note note, int player, bool slurred, double attack, double duration, Filter breath)
    {
        var chance = note.Chance;
        var (dark, bright) = (Table(note.Frequency, false), Table(note.Frequency, true));
        var gain = Math.Pow(note.Velocity, 1.1) * .4 / Math.Sqrt(Players);
        var release = Units.Decay(Release * 1.2);
        var releaseAt = Units.Samples(duration);
        var attackLength = attack * Units.SampleRate;

        var phase = chance.Unit() * TableLength;
        var detune = Players == 1 ? chance.Between(-2, 2) : Detune * (player / (Players - 1.0) * 2 - 1) + chance.Between(-1.5, 1.5);
        var vibratoPhase = chance.Unit() * 6.28;
        var vibratoStep = VibratoSpeed * chance.Between(.93, 1.07) * 2 * Math.PI / Units.SampleRate;
        var glide = slurred ? 12 * Math.Log2(note.PreviousFrequency / note.Frequency) * 100 : -Scoop * chance.Between(.5, 1.3);
        var glideFade = Math.Pow(Units.Decay(slurred ? Glide * 2.4 : .11), SlowStep);
        var (drift, driftAim) = (0.0, 0.0);
        var (step, held, pressure, puff) = (0.0, 1.0, 0.0, 0.0);
        var level = 1.0;
        for (var i = 0; i < sound.Length; i++)
        {
            if (i % SlowStep == 0)
            {
                var time = i / (double)Units.SampleRate;
                var vibrato = Math.Clamp((time - .16) / .3, 0, 1) * Math.Sin(vibratoPhase + i * vibratoStep);
                if (i % 4096 == 0) driftAim = chance.Between(-3, 3);
                drift += (driftAim - drift) * .002;
                var cents = detune + glide + drift + VibratoCents * vibrato;
                step = note.Frequency * Units.Cents(cents) * TableLength / Units.SampleRate;
                glide *= glideFade;
                held = Sustain + (1 - Sustain) * Math.Exp(-time / .18);
                if (duration > .55) held *= 1 - .13 * Math.Cos(6.283 * Math.Min(1, time / duration));
                held *= 1 + VibratoCents * LoudnessOfVibrato * vibrato;
                pressure = held * (.25 + .75 * note.Velocity) * (.9 + VibratoCents * BrightnessOfVibrato * vibrato);
                puff = Breath * (1 + 3 * Math.Exp(-time / .035));
            }

            var swell = 1.0;
            if (i < attackLength)
            {
                var rise = Math.Sin(Math.PI / 2 * i / attackLength);
                swell = rise * rise;
            }
            if (slurred) swell = .55 + .45 * swell;
            if (i > releaseAt) level *= release;

            var place = (int)phase;
            var between = phase - place;
            var darkWave = dark[place] + (dark[place + 1] - dark[place]) * between;
            var brightWave = bright[place] + (bright[place + 1] - bright[place]) * between;
            phase += step;
            if (phase >= TableLength) phase -= TableLength;

            var wave = (darkWave + (brightWave - darkWave) * Math.Min(1, swell * pressure)) * swell;
            if (player == 0) wave += breath.Next(chance.Noise()) * puff * Math.Min(1, swell * AirLead);
            sound[i] += (float)(wave * held * level * gain);
        }
    }

    /// <summary>One turn of the wave for the key nearest to a frequency, its first sample repeated at the end.</summary>
    private float[] Table(double frequency, bool bright)
    {
        var key = (int)Math.Round(12 * Math.Log2(frequency / 440));
        return tables.GetOrAdd((key, bright), MakeTable);
    }

    private float[] MakeTable((int Key, bool Bright) wanted)
    {
        var frequency = 440 * Math.Pow(2, wanted.Key / 12.0);
        var cutoff = Math.Max(wanted.Bright ? Cutoff * Brightness : Cutoff, frequency * 1.4);
        var table = new float[TableLength + 1];
        var energy = 0.0;
        for (var partial = 1; partial * frequency < 13000 && partial < 60; partial++)
        {
            var strength = Partials(partial) / (1 + Math.Pow(partial * frequency / cutoff, 3));
            energy += strength * strength;
            if (strength < 1e-5) continue;
            var phase = partial * partial * .7;
            for (var i = 0; i < TableLength; i++)
            {
                table[i] += (float)(strength * Math.Sin(2 * Math.PI * (partial * i % TableLength) / TableLength + phase));
            }
        }
        Samples.Multiply(table, (float)(1 / Math.Sqrt(energy)));
        table[TableLength] = table[0];
        return table;
    }
}
