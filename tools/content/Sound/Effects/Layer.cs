namespace Talmoria.ContentTool.Sound;

/// <summary>One line of an effect: its kind, plain words and settings like "f=300>900".</summary>
internal sealed class Layer
{
    private readonly Dictionary<string, string> settings = [];

    public Layer(int line, string[] words)
    {
        Line = line;
        Kind = words[0];
        foreach (var word in words[1..])
        {
            var equals = word.IndexOf('=');
            if (equals > 0) settings[word[..equals]] = word[(equals + 1)..];
            else Words.Add(word);
        }
    }

    public int Line { get; }

    public string Kind { get; }

    public List<string> Words { get; } = [];

    /// <summary>The first word after the kind.</summary>
    public string Type => Words.Count > 0 ? Words[0] : throw new FormatException($"\"{Kind}\" needs to know what");

    public bool Has(string setting) => settings.ContainsKey(setting);

    public string Text(string setting, string otherwise) => settings.GetValueOrDefault(setting, otherwise);

    /// <summary>A number, or a chance number from a range like 2~3; of a sweep like 2>3 its beginning.</summary>
    public double Number(string setting, double otherwise, RandomStream chance)
    {
        if (!settings.TryGetValue(setting, out var text)) return otherwise;
        var range = text.Split('>')[0].Split('~');
        var low = ScoreFile.Number(range[0]);
        return range.Length == 1 ? low : chance.Between(low, ScoreFile.Number(range[1]));
    }

    /// <summary>Both ends of a sweep like 2>3; they are the same for a plain number.</summary>
    public (double From, double To) Sweep(string setting, double otherwise, RandomStream chance)
    {
        var from = Number(setting, otherwise, chance);
        var text = Text(setting, "");
        var arrow = text.IndexOf('>');
        return (from, arrow < 0 ? from : ScoreFile.Number(text[(arrow + 1)..]));
    }

    /// <summary>Both ends of a range like 2~3.</summary>
    public (double Low, double High) Range(string setting, string otherwise)
    {
        var ends = Text(setting, otherwise).Split('~');
        return (ScoreFile.Number(ends[0]), ScoreFile.Number(ends[^1]));
    }

    /// <summary>Depth and turns in a second of a slow change, like .3@1.2.</summary>
    public (double Depth, double Speed) Wobble()
    {
        var parts = Text("wob", "0@1").Split('@');
        return parts.Length == 2 ? (ScoreFile.Number(parts[0]), ScoreFile.Number(parts[1])) : throw new FormatException("\"wob\" is a depth @ a speed");
    }
}
