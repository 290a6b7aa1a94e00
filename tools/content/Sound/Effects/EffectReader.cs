namespace Talmoria.ContentTool.Sound;

/// <summary>Reads the score of an effect: settings of the whole sound, and one layer in every other line.</summary>
internal static class EffectReader
{
    private const double ShortestLoop = .5;
    private const int MostTakes = 9;

    public static Effect Read(string path)
    {
        var effect = new Effect(new ScoreFile(path));
        effect.File.Read(line => ReadLine(effect, line));
        return effect;
    }

    private static void ReadLine(Effect effect, ScoreLine line)
    {
        var words = ScoreFile.Words(line.Text);
        switch (words[0])
        {
            case "level": effect.Level = Value(words); break;
            case "verb": effect.Room = Value(words); break;
            case "room": effect.RoomSeconds = Value(words); break;
            case "top": effect.Top = Value(words); break;
            case "len": effect.Length = Value(words); break;
            case "loop":
                effect.LoopSeconds = Value(words);
                if (effect.LoopSeconds < ShortestLoop) throw new FormatException($"a loop lasts {ShortestLoop} s or longer");
                break;
            case "takes": effect.Takes = Math.Clamp((int)Value(words), 1, MostTakes); break;
            default: effect.Layers.Add(new Layer(line.Number, words)); break;
        }
    }

    private static double Value(string[] words) => words.Length == 2 ? ScoreFile.Number(words[1]) : throw new FormatException("one number expected");
}
