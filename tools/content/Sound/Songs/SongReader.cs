namespace Talmoria.ContentTool.Sound;

/// <summary>Reads the score of a song: its head, its parts, then its sections.</summary>
internal sealed class SongReader
{
    private readonly Song song;
    private readonly Dictionary<string, Section> sections = [];
    private Section? section;
    private ScoreLine form = new(1, "");

    private SongReader(ScoreFile file) => song = new Song(file);

    public static Song Read(string path)
    {
        var file = new ScoreFile(path);
        var reader = new SongReader(file);
        file.Read(reader.ReadLine);
        file.At(reader.form.Number, reader.PutInOrder);
        return reader.song;
    }

    private void ReadLine(ScoreLine line)
    {
        if (line.Text.StartsWith('['))
        {
            BeginSection(line.Text.Trim('[', ']'));
            return;
        }
        var space = line.Text.IndexOf(' ');
        if (space < 0) throw new FormatException($"\"{line.Text}\" says nothing");
        var (word, rest) = (line.Text[..space], line.Text[space..].Trim());
        if (section == null) ReadHead(word, line with { Text = rest });
        else ReadSection(section, word, line with { Text = rest });
    }

    // "A2 : A" begins with everything that A has.
    private void BeginSection(string title)
    {
        var names = title.Split(':', StringSplitOptions.TrimEntries);
        section = names.Length > 1 ? Find(names[1]).Copy() : new Section();
        sections[names[0]] = section;
    }

    private void ReadHead(string word, ScoreLine line)
    {
        switch (word)
        {
            case "title": break;
            case "tempo": song.Timing.Tempo = ScoreFile.Number(line.Text); break;
            case "swing": song.Timing.Swing = ScoreFile.Number(line.Text); break;
            case "meter": song.Timing.SetMeter(line.Text); break;
            case "key": song.Key = new KeySignature(line.Text); break;
            case "form": form = line; break;
            case "part": ReadPart(ScoreFile.Words(line.Text)); break;
            default: throw new FormatException($"a song has no \"{word}\"");
        }
    }

    private void ReadPart(string[] words)
    {
        if (words.Length < 2) throw new FormatException("a part needs a name and an instrument");
        var part = new SongPart(words[0], Band.Find(words[1]));
        foreach (var setting in words[2..]) part.Set(setting);
        song.Parts.Add(part);
    }

    private void ReadSection(Section section, string word, ScoreLine line)
    {
        switch (word)
        {
            case "chords": section.Chords = line; break;
            case "level": section.Level = ScoreFile.Number(line.Text); break;
            case "rest":
                foreach (var part in ScoreFile.Words(line.Text)) section.Lines.Remove(part);
                break;
            default:
                if (!song.Parts.Exists(part => part.Name == word)) throw new FormatException($"there is no part \"{word}\"");
                if (line.Text[0] is not ('=' or ':')) throw new FormatException("\"=\" and a melody or \":\" and a pattern expected");
                section.Lines[word] = new SectionLine(line.Number, line.Text[0] == '=', line.Text[1..].Trim());
                break;
        }
    }

    private void PutInOrder()
    {
        if (form.Text.Length == 0) throw new FormatException("the form is missing");
        song.Form.AddRange(ScoreFile.Words(form.Text).Select(Find));
        if (song.Form.Exists(part => part.Chords.Text == null)) throw new FormatException("a section has no chords");
    }

    private Section Find(string name) => sections.TryGetValue(name, out var found) ? found : throw new FormatException($"there is no section \"{name}\"");
}
