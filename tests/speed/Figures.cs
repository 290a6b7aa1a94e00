using System.Globalization;

namespace Talmoria.Speed;

/// <summary>Prints one figure a line: name, value, unit.</summary>
internal static class Figures
{
    public static void Print(string name, double value, string unit) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name} {value:0.###} {unit}"));

    /// <summary>The value below which this part of all values lies; sorts the list.</summary>
    public static double Quantile(List<double> values, double part)
    {
        values.Sort();
        return values[(int)Math.Min(values.Count - 1, values.Count * part)];
    }
}
