using System.Globalization;

namespace Talmoria.ContentTool.Sound;

/// <summary>A text file that describes a sound, line by line.</summary>
internal sealed class ScoreFile(string path)
{
    /// <summary>The name of the sound.</summary>
    public string Name { get; } = Path.GetFileNameWithoutExtension(path);

    /// <summary>Reads all lines that say something; a fault in one of them is told with its number.</summary>
    public void Read(Action<ScoreLine> readLine)
    {
        var number = 0;
        foreach (var line in File.ReadLines(path))
        {
            number++;
            var comment = line.IndexOf("//", StringComparison.Ordinal);
            var text = (comment < 0 ? line : line[..comment]).Trim();
            if (text.Length > 0) At(number, () => readLine(new ScoreLine(number, text)));
        }
    }

    /// <summary>Does something that a line asks for; a fault is told with the line's number.</summary>
    public void At(int line, Action action)
    {
        try
        {
            action();
        }
        catch (FormatException fault)
        {
            throw new ScoreException(path, line, fault.Message);
        }
    }

    public static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    public static double Number(string text) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"\"{text}\" is not a number");

    public static int WholeNumber(string text) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"\"{text}\" is not a whole number");
}
