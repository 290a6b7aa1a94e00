namespace Talmoria.Engine;

/// <summary>
/// Values that outlive the game, by case-sensitive name. A value is int, float or text; reading it as another kind gives the default.
/// What changes within one frame is stored together or not at all.
/// </summary>
public static class StoredSettings
{
    private const long WriteEveryMilliseconds = 1000;

    private static readonly List<Action> Waiting = [];
    private static readonly List<Action> Written = [];

    private static SettingStore? store;
    private static long nextWriting;

    private static SettingStore Store => store ??= new SettingStore(DataFolder.Path);

    /// <summary>Lets go of the files; what wasn't written is lost.</summary>
    [OnGameStart]
    internal static void Close()
    {
        store?.Wait();
        store = null;
        nextWriting = 0;
        Waiting.Clear();
        Written.Clear();
    }

    /// <summary>Reads the files now instead of at the first question.</summary>
    internal static void Open() => _ = Store;

    /// <summary>What the player should know about the stored settings.</summary>
    public static StorageTrouble Trouble => Store.Trouble;

    public static int GetInt(string key, int otherwise = 0) =>
        Store.Get(key) is { Kind: SettingKind.Int } value ? value.Number : otherwise;

    public static float GetFloat(string key, float otherwise = 0) =>
        Store.Get(key) is { Kind: SettingKind.Float } value ? BitConverter.Int32BitsToSingle(value.Number) : otherwise;

    public static string GetText(string key, string otherwise = "") =>
        Store.Get(key) is { Kind: SettingKind.Text } value ? value.Text! : otherwise;

    public static void SetInt(string key, int value) => Store.Set(key, SettingValue.Of(value));

    public static void SetFloat(string key, float value) => Store.Set(key, SettingValue.Of(value));

    public static void SetText(string key, string value) => Store.Set(key, SettingValue.Of(value));

    /// <summary>Whether there is a value of any kind.</summary>
    public static bool Has(string key) => Store.Get(key) != null;

    public static void Delete(string key) => Store.Delete(key);

    /// <summary>The names of all values, or of those that begin like this.</summary>
    public static string[] Names(string beginning = "") => [.. Store.Keys.Where(name => name.StartsWith(beginning, StringComparison.Ordinal))];

    public static void Rename(string key, string name)
    {
        if (Store.Get(key) is not { } value) return;
        Store.Set(name, value);
        Store.Delete(key);
    }

    /// <summary>Deletes everything but the values of these names.</summary>
    public static void DeleteAll(params IEnumerable<string> except)
    {
        var kept = except.Select(key => (Key: key, Value: Store.Get(key))).ToArray();
        Store.DeleteAll();
        foreach (var (key, value) in kept)
        {
            if (value is { } present) Store.Set(key, present);
        }
    }

    /// <summary>Has everything written at the end of this frame instead of within the next second.</summary>
    public static void Flush() => nextWriting = 0;

    /// <summary>Goes on in a later frame, when everything that has changed by the end of this one is on the disk, or can't get there.</summary>
    public static void AfterWriting(Action done)
    {
        _ = Store;
        Waiting.Add(done);
    }

    /// <summary>At the end of each frame. The machine's own clock counts here: how often a disk is written has nothing to do with the game's time.</summary>
    internal static void Step()
    {
        if (store == null) return;
        if (Written.Count > 0 && !store.IsWriting)
        {
            foreach (var done in Written) GameLoop.Post(done);
            Written.Clear();
        }
        var now = Environment.TickCount64;
        if ((now < nextWriting && Waiting.Count == 0) || !store.BeginWriting()) return;
        nextWriting = now + WriteEveryMilliseconds;
        Written.AddRange(Waiting);
        Waiting.Clear();
    }

    /// <summary>Lets no frame pass while somebody waits for the disk.</summary>
    internal static void WaitForDisk()
    {
        if (Waiting.Count + Written.Count > 0) store?.Wait();
    }

    /// <summary>Writes everything, and lets everybody go on who waits for that: the game pauses or ends, and no later frame does it.</summary>
    internal static void Finish()
    {
        while (true)
        {
            Save();
            Action[] waiting = [.. Written, .. Waiting];
            Written.Clear();
            Waiting.Clear();
            if (waiting.Length == 0) return;
            foreach (var done in waiting) GameLoop.Safely(done, "what has waited for the disk");
        }
    }

    /// <summary>Writes everything before it returns: for what must not be forgotten once others know of it.</summary>
    public static void Save() => store?.Save();
}
