namespace Talmoria;

/// <summary>What the game has noted about its latest stored moments: another moment for each.</summary>
internal sealed class MomentNotes(Func<string> read, Action<string> write)
{
    private const int Most = 64;

    private string text = "";
    private OrderedDictionary<string, string> notes = [];

    /// <summary>What was noted about a stored moment; null when that is nothing.</summary>
    public DateTime? Of(string stored)
    {
        Load();
        return notes.TryGetValue(stored, out var noted) && GameSetting.TryParseExactFormat(noted, out var moment) ? moment : null;
    }

    public void Add(string stored, DateTime moment)
    {
        Load();
        notes.Remove(stored);
        notes.Add(stored, GameSetting.ConvertTimeToString(moment));
        if (notes.Count > Most) notes.RemoveAt(0);
        write(text = Json.Write(notes));
    }

    // Another save may have taken the place of this one.
    private void Load()
    {
        var stored = read();
        if (stored == text) return;
        (text, notes) = (stored, stored.Length > 0 ? Json.Read<OrderedDictionary<string, string>>(stored, "moments") : []);
    }
}
