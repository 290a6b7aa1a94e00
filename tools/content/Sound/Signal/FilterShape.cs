namespace Talmoria.ContentTool.Sound;

/// <summary>The numbers of a second-order filter: three for what comes in, two for what went out.</summary>
internal readonly record struct FilterShape(double In0, double In1, double In2, double Out1, double Out2)
{
    private const double Flattest = .707;

    public static FilterShape LowPass(double frequency, double q = Flattest)
    {
        var (cos, width) = Angle(frequency, q);
        var scale = 1 + width;
        var outer = (1 - cos) / 2 / scale;
        return new(outer, (1 - cos) / scale, outer, -2 * cos / scale, (1 - width) / scale);
    }

    public static FilterShape HighPass(double frequency, double q = Flattest)
    {
        var (cos, width) = Angle(frequency, q);
        var scale = 1 + width;
        var outer = (1 + cos) / 2 / scale;
        return new(outer, -(1 + cos) / scale, outer, -2 * cos / scale, (1 - width) / scale);
    }

    public static FilterShape BandPass(double frequency, double q)
    {
        var (cos, width) = Angle(frequency, q);
        var scale = 1 + width;
        return new(width / scale, 0, -width / scale, -2 * cos / scale, (1 - width) / scale);
    }

    /// <summary>Raises or lowers the surroundings of a frequency.</summary>
    public static FilterShape Peak(double frequency, double q, double decibels)
    {
        var (cos, width) = Angle(frequency, q);
        var gain = Gain(decibels);
        var scale = 1 + width / gain;
        var middle = -2 * cos / scale;
        return new((1 + width * gain) / scale, middle, (1 - width * gain) / scale, middle, (1 - width / gain) / scale);
    }

    /// <summary>Raises or lowers everything below a frequency.</summary>
    public static FilterShape LowShelf(double frequency, double decibels, double q = .7)
    {
        var (cos, width) = Angle(frequency, q);
        var gain = Gain(decibels);
        var slope = 2 * Math.Sqrt(gain) * width;
        var scale = gain + 1 + (gain - 1) * cos + slope;
        return new(
            gain * (gain + 1 - (gain - 1) * cos + slope) / scale,
            2 * gain * (gain - 1 - (gain + 1) * cos) / scale,
            gain * (gain + 1 - (gain - 1) * cos - slope) / scale,
            -2 * (gain - 1 + (gain + 1) * cos) / scale,
            (gain + 1 + (gain - 1) * cos - slope) / scale);
    }

    /// <summary>Raises or lowers everything above a frequency.</summary>
    public static FilterShape HighShelf(double frequency, double decibels, double q = .7)
    {
        var (cos, width) = Angle(frequency, q);
        var gain = Gain(decibels);
        var slope = 2 * Math.Sqrt(gain) * width;
        var scale = gain + 1 - (gain - 1) * cos + slope;
        return new(
            gain * (gain + 1 + (gain - 1) * cos + slope) / scale,
            -2 * gain * (gain - 1 + (gain + 1) * cos) / scale,
            gain * (gain + 1 + (gain - 1) * cos - slope) / scale,
            2 * (gain - 1 - (gain + 1) * cos) / scale,
            (gain + 1 - (gain - 1) * cos - slope) / scale);
    }

    private static (double Cos, double Width) Angle(double frequency, double q)
    {
        var angle = Units.FullCircle * Math.Clamp(frequency, 10, Units.SampleRate * .47) / Units.SampleRate;
        return (Math.Cos(angle), Math.Sin(angle) / (2 * q));
    }

    private static double Gain(double decibels) => Math.Pow(10, decibels / 40);
}
