namespace Talmoria.ContentTool.Sound;

/// <summary>How the band moves through time. Places in a song are counted in eighths.</summary>
internal sealed class Timing
{
    // Seconds by which the middle of a phrase comes early: a hundredth of the tempo, felt rather than heard.
    private const double PhraseLead = .028;

    public double Tempo { get; set; } = 110;

    /// <summary>The part of a pair of eighths that the first one takes.</summary>
    public double Swing { get; set; } = .5;

    /// <summary>Eighths in a bar.</summary>
    public int BarLength { get; private set; } = 8;

    /// <summary>Eighths in a beat.</summary>
    public int BeatLength { get; private set; } = 2;

    /// <summary>Seconds of an eighth.</summary>
    public double Eighth => 60 / Tempo / BeatLength;

    public void SetMeter(string meter) => (BarLength, BeatLength) = meter switch
    {
        "4/4" => (8, 2),
        "3/4" => (6, 2),
        "2/4" => (4, 2),
        "6/8" => (6, 3),
        "12/8" => (12, 3),
        _ => throw new FormatException($"there is no meter \"{meter}\""),
    };

    /// <summary>Moves a place as the swing asks.</summary>
    public double Swung(double place)
    {
        if (Swing == .5) return place;
        var pair = Math.Floor(place / 2) * 2;
        var within = place - pair;
        var first = 2 * Swing;
        return pair + (within < 1 ? within * first : first + (within - 1) * (2 - first));
    }

    /// <summary>When the band reaches a place. It hurries a little into every phrase of four bars and takes its time at the end.</summary>
    public double Seconds(double place) => Swung(place) * Eighth - PhraseLead * Math.Pow(Math.Sin(Math.PI * place / (4 * BarLength)), 2);

    /// <summary>How much louder a note is because of its place in the bar.</summary>
    public double Accent(double place)
    {
        var within = place % BarLength;
        if (within == 0) return .08;
        if (BarLength == 8 && within == 4) return .045;
        return within % BeatLength == 0 ? .015 : -.035;
    }

    /// <summary>Every four bars the band leans forward a little and lets go again.</summary>
    public double Swell(double place)
    {
        var within = place % (4 * BarLength) / (4 * BarLength);
        return .95 + .1 * Math.Sin(Math.PI * Math.Pow(within, 1.6));
    }
}
