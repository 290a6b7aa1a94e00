namespace Talmoria.ContentTool.Sound;

/// <summary>Reads a pattern: bars divided by "|", each as many steps as it has signs; "-" holds, "." is silent, "*3" plays the bar three times.</summary>
internal static class PatternReader
{
    public static List<PatternStep> Read(string text, double start, int bars, int barLength)
    {
        var patterns = text.Split('|').SelectMany(ReadBar).ToList();
        var steps = new List<PatternStep>();
        for (var bar = 0; bar < bars; bar++)
        {
            var signs = patterns[bar % patterns.Count];
            var length = barLength / (double)signs.Length;
            for (var i = 0; i < signs.Length; i++)
            {
                if (signs[i] != '-') steps.Add(new PatternStep(signs[i], start + bar * barLength + i * length, length));
                else if (steps.Count > 0) steps[^1] = steps[^1] with { Length = steps[^1].Length + length };
            }
        }
        steps.RemoveAll(step => step.Sign == '.');
        return steps;
    }

    private static IEnumerable<string> ReadBar(string bar)
    {
        var parts = bar.Replace(" ", "").Split('*');
        if (parts[0].Length == 0) throw new FormatException("a bar is empty");
        return Enumerable.Repeat(parts[0], parts.Length > 1 ? ScoreFile.WholeNumber(parts[1]) : 1);
    }
}
