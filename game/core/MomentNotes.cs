namespace Talmoria;

/// <summary>What the game has noted about stored moments that lie ahead: another moment for each. What has passed is forgotten.</summary>
internal sealed class MomentNotes(string key)
{
    private string text = "";
    private Dictionary<string, string> notes = [];

    /// <summary>What was noted about a stored moment; null when that is nothing.</summary>
    public DateTime? Of(string stored)
    {
        Load();
        return GameSetting.TryParseExactFormat(notes.GetValueOrDefault(stored, ""), out var moment) ? moment : null;
    }

    public void Add(string stored, DateTime moment, DateTime now)
    {
        Load();
        foreach (var passed in notes.Keys.Where(noted => !GameSetting.TryParseExactFormat(noted, out var time) || time <= now).ToArray()) notes.Remove(passed);
        notes[stored] = GameSetting.ConvertTimeToString(moment);
        StoredSettings.SetText(key, text = Json.Write(notes));
    }

    // Another save may have taken the place of this one.
    private void Load()
    {
        var stored = StoredSettings.GetText(key);
        if (stored == text) return;
        (text, notes) = (stored, stored.Length > 0 ? Json.Read<Dictionary<string, string>>(stored, key) : []);
    }
}
