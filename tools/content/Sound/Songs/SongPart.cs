namespace Talmoria.ContentTool.Sound;

/// <summary>One player of a song, with place and loudness in the mix.</summary>
internal sealed class SongPart
{
    private const double MelodyLag = .006;

    public SongPart(string name, Instrument instrument)
    {
        Name = name;
        Instrument = instrument;
        Lag = name.StartsWith("mel", StringComparison.Ordinal) ? MelodyLag : 0;
        Room = instrument.Room;
        (Lowest, Highest) = instrument.Kind == InstrumentKind.Bass ? (31, 50) : (55, 74);
    }

    public string Name { get; }

    public Instrument Instrument { get; }

    /// <summary>Seconds that this player comes after the beat.</summary>
    public double Lag { get; }

    /// <summary>Measured loudness against the whole band, in LU.</summary>
    public double Volume { get; private set; } = -8;

    /// <summary>From -1, left, to 1, right.</summary>
    public double Pan { get; private set; }

    public double Room { get; private set; }

    /// <summary>The range of basses and chords.</summary>
    public int Lowest { get; private set; }

    public int Highest { get; private set; }

    /// <summary>Notes of a chord.</summary>
    public int Voices { get; private set; } = 4;

    public int Octave { get; private set; }

    /// <summary>Whether a second recording sounds on the other side.</summary>
    public bool IsWide { get; private set; }

    /// <summary>Reads a setting like "vol=-3".</summary>
    public void Set(string setting)
    {
        var equals = setting.IndexOf('=');
        var (name, value) = equals < 0 ? (setting, "") : (setting[..equals], setting[(equals + 1)..]);
        switch (name)
        {
            case "vol": Volume = ScoreFile.Number(value); break;
            case "pan": Pan = ScoreFile.Number(value); break;
            case "verb": Room = ScoreFile.Number(value); break;
            case "lo": Lowest = ScoreFile.WholeNumber(value); break;
            case "hi": Highest = ScoreFile.WholeNumber(value); break;
            case "voices": Voices = Math.Clamp(ScoreFile.WholeNumber(value), 1, 5); break;
            case "oct": Octave = ScoreFile.WholeNumber(value); break;
            case "wide": IsWide = value != "0"; break;
            default: throw new FormatException($"a part has no setting \"{name}\"");
        }
    }
}
