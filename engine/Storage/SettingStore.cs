using Microsoft.Data.Sqlite;

namespace Talmoria.Engine;

/// <summary>
/// All stored settings of one data folder: held in memory, written to two files one after the other, so that one good file is left
/// whatever happens to the other.
/// </summary>
internal sealed class SettingStore
{
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(5);

    private readonly SettingFile[] files;
    private readonly Dictionary<string, SettingValue> values;
    private readonly Dictionary<string, SettingValue> written;
    private readonly bool hasBegunAnew;
    private SettingChanges changes = new();
    private Task writing = Task.CompletedTask;
    private int number;
    private volatile bool hasFailed;

    public SettingStore(string folder)
    {
        files = [new SettingFile(Path.Combine(folder, "settings.db")), new SettingFile(Path.Combine(folder, "settings-copy.db"))];
        Prepare(folder);
        var stored = Load();
        hasBegunAnew = stored == null;
        values = stored ?? [];
        written = new Dictionary<string, SettingValue>(values, values.Comparer);
    }

    /// <summary>Whether anything will be written at all.</summary>
    public bool CanWrite { get; private set; } = true;

    /// <summary>What the player should know about the stored settings.</summary>
    public StorageTrouble Trouble =>
        !CanWrite || hasFailed ? StorageTrouble.NothingStored
        : Array.Exists(files, static file => file.WasDamaged) ? StorageTrouble.SaveSetAside
        : StorageTrouble.None;

    public SettingValue? Get(string key) => values.TryGetValue(key, out var value) ? value : null;

    public IEnumerable<string> Keys => values.Keys;

    public void Set(string key, SettingValue value)
    {
        if (values.TryGetValue(key, out var old) && old == value) return;
        values[key] = value;
        changes.Values[key] = value;
    }

    public void Delete(string key)
    {
        if (values.Remove(key)) changes.Values[key] = null;
    }

    public void DeleteAll()
    {
        if (values.Count == 0) return;
        values.Clear();
        changes.DeleteAll();
    }

    /// <summary>Whether the last changes that were taken are still on their way to the disk.</summary>
    public bool IsWriting => !writing.IsCompleted;

    /// <summary>Begins to write on a worker thread if there is anything to write; false while the last writing goes on.</summary>
    public bool BeginWriting()
    {
        if (!writing.IsCompleted) return false;
        if (!CanWrite || (changes.IsEmpty && !hasFailed)) return true;
        var batch = TakeChanges();
        writing = Task.Run(() => Write(batch));
        return true;
    }

    public void Wait() => writing.Wait(LongestWait);

    /// <summary>Writes everything before it returns, unless the disk takes unreasonably long.</summary>
    public void Save()
    {
        if (!writing.Wait(LongestWait)) return;
        BeginWriting();
        writing.Wait(LongestWait);
    }

    private SettingChanges TakeChanges()
    {
        var taken = changes;
        changes = new SettingChanges();
        return taken;
    }

    private void Write(SettingChanges batch)
    {
        if (hasBegunAnew && Array.Exists(files, static file => file.IsUnknown))
        {
            CanWrite = false;
            Log.Error("the data folder has come back with a save: it is kept, and the game that began without it stores nothing");
            return;
        }
        batch.ApplyTo(written);
        number++;
        hasFailed = false;
        foreach (var file in files)
        {
            try
            {
                file.Write(number, batch, written);
            }
            catch (Exception exception) when (exception is SqliteException or IOException or UnauthorizedAccessException)
            {
                file.IsComplete = false;
                hasFailed = true;
                Log.WarningOnce($"the settings can't be stored now, the game tries again: {exception.Message}");
            }
        }
    }

    private Dictionary<string, SettingValue>? Load()
    {
        Dictionary<string, SettingValue>? newest = null;
        var isUnreachable = false;
        foreach (var file in files)
        {
            try
            {
                if (file.Read() is not { } found || (newest != null && file.Number <= number)) continue;
                newest = found;
                number = file.Number;
            }
            catch (Exception exception) when (exception is SqliteException or IOException or UnauthorizedAccessException)
            {
                isUnreachable = true;
                Log.Error($"stored settings can't be read: {exception.Message}");
            }
        }
        foreach (var file in files) file.IsComplete = newest != null && file.Number == number;
        if (newest != null && !files[0].IsComplete) Log.Warning("the settings come from their copy: their first file is missing, damaged or older");
        if (newest == null && isUnreachable)
        {
            CanWrite = false;
            Log.Error("the game begins anew and stores nothing, so that the settings it can't read are kept");
        }
        return newest;
    }

    private static void Prepare(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"the data folder can't be written: {exception.Message}");
        }
    }
}
