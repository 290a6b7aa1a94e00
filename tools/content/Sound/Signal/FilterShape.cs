namespace Talmoria.ContentTool.Sound;

/// <summary>The numbers of a second-order filter: three for what comes in, two for what went out.</summary>
internal readonly record struct FilterShape(double In0, double In1, double In2, double Out1, double Out2)
{
    private const double Flattest = .707;

    public static FilterShape LowPass(double frequency, double q = Flattest) => Of(FilterKind.LowPass, frequency, q);

    public static FilterShape HighPass(double frequency, double q = Flattest) => Of(FilterKind.HighPass, frequency, q);

    public static FilterShape BandPass(double frequency, double q) => Of(FilterKind.BandPass, frequency, q);

    public static FilterShape Peak(double frequency, double q, double decibels) => Of(FilterKind.Peak, frequency, q, decibels);

    public static FilterShape LowShelf(double frequency, double decibels) => Of(FilterKind.LowShelf, frequency, .7, decibels);

    public static FilterShape HighShelf(double frequency, double decibels, double q = .7) => Of(FilterKind.HighShelf, frequency, q, decibels);

    public static FilterShape Of(FilterKind kind, double frequency, double q, double decibels = 0)
    {
        var angle = Units.FullCircle * Math.Clamp(frequency, 10, Units.SampleRate * .47) / Units.SampleRate;
        var cos = Math.Cos(angle);
        var width = Math.Sin(angle) / (2 * q);
        var gain = Math.Pow(10, decibels / 40);
        var slope = 2 * Math.Sqrt(gain) * width;
        switch (kind)
        {
            case FilterKind.LowPass:
            {
                var scale = 1 + width;
                var outer = (1 - cos) / 2 / scale;
                return new(outer, (1 - cos) / scale, outer, -2 * cos / scale, (1 - width) / scale);
            }
            case FilterKind.HighPass:
            {
                var scale = 1 + width;
                var outer = (1 + cos) / 2 / scale;
                return new(outer, -(1 + cos) / scale, outer, -2 * cos / scale, (1 - width) / scale);
            }
            case FilterKind.BandPass:
            {
                var scale = 1 + width;
                return new(width / scale, 0, -width / scale, -2 * cos / scale, (1 - width) / scale);
            }
            case FilterKind.Peak:
            {
                var scale = 1 + width / gain;
                var middle = -2 * cos / scale;
                return new((1 + width * gain) / scale, middle, (1 - width * gain) / scale, middle, (1 - width / gain) / scale);
            }
            case FilterKind.LowShelf:
            {
                var scale = gain + 1 + (gain - 1) * cos + slope;
                return new(
                    gain * (gain + 1 - (gain - 1) * cos + slope) / scale,
                    2 * gain * (gain - 1 - (gain + 1) * cos) / scale,
                    gain * (gain + 1 - (gain - 1) * cos - slope) / scale,
                    -2 * (gain - 1 + (gain + 1) * cos) / scale,
                    (gain + 1 + (gain - 1) * cos - slope) / scale);
            }
            default:
            {
                var scale = gain + 1 - (gain - 1) * cos + slope;
                return new(
                    gain * (gain + 1 + (gain - 1) * cos + slope) / scale,
                    -2 * gain * (gain - 1 + (gain + 1) * cos) / scale,
                    gain * (gain + 1 + (gain - 1) * cos - slope) / scale,
                    2 * (gain - 1 - (gain + 1) * cos) / scale,
                    (gain + 1 - (gain - 1) * cos - slope) / scale);
            }
        }
    }
}
