using Microsoft.Data.Sqlite;

namespace Talmoria.Engine;

/// <summary>One file of stored settings. Every writing gives it the next number, so that of two files the newer one is known.</summary>
internal sealed class SettingFile(string path)
{
    private const int SqliteCorrupt = 11;
    private const int SqliteNoDatabase = 26;
    private const int SqliteError = 1;
    private const int SqliteCutOff = 522;

    private readonly string connectionText = new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 1 }.ToString();

    /// <summary>Whether the file holds all that was handed to it so far; if not, the next writing replaces everything.</summary>
    public bool IsComplete { get; set; }

    /// <summary>A damaged file was found and set aside.</summary>
    public bool WasDamaged { get; private set; }

    // What this game has read from the file or written into it, and what it was about to write when it last tried.
    private (int Number, int Digest)? known;
    private (int Number, int Digest)? tried;

    /// <summary>Whether there is a file that this game has neither read nor written, as when a drive is mounted over the folder.</summary>
    public bool IsUnknown => new FileInfo(path) is { Exists: true, Length: > 0 } && ((known ?? tried) == null || !IsOwn());

    /// <summary>The number of the last writing that the file holds.</summary>
    public int Number { get; private set; }

    /// <summary>Reads everything; null when there is nothing, or only a damaged file, which is set aside. Throws when a sound file can't be reached.</summary>
    public Dictionary<string, SettingValue>? Read()
    {
        if (new FileInfo(path) is not { Exists: true, Length: > 0 }) return null;
        try
        {
            return ReadAll();
        }
        catch (Exception exception) when (IsDamage(exception))
        {
            WasDamaged = true;
            SetAside($"are damaged ({exception.Message})");
            return null;
        }
    }

    /// <summary>Writes changes in one transaction; throws when that isn't possible, and nothing has changed then.</summary>
    public void Write(int number, SettingChanges changes, Dictionary<string, SettingValue> all)
    {
        if (IsUnknown)
        {
            SetAside("are none that this game has read or written");
            IsComplete = false;
        }
        try
        {
            WriteOnce(number, changes, all);
        }
        catch (SqliteException exception) when (IsDamage(exception))
        {
            WasDamaged = true;
            SetAside($"are damaged ({exception.Message})");
            IsComplete = false;
            WriteOnce(number, changes, all);
        }
    }

    // What keeps the file from being read is met again by the writing itself.
    private bool IsOwn()
    {
        try
        {
            using var connection = Open();
            var held = (NumberIn(connection), DigestIn(connection));
            return held == known || held == tried || held == (0, 0);
        }
        catch (SqliteException)
        {
            return true;
        }
    }

    // A damaged row can also hold another kind of value than the one that it tells.
    private static bool IsDamage(Exception exception) =>
        exception is SqliteException { SqliteErrorCode: SqliteCorrupt or SqliteNoDatabase or SqliteError } or SqliteException { SqliteExtendedErrorCode: SqliteCutOff }
            or InvalidCastException or InvalidOperationException or OverflowException;

    private Dictionary<string, SettingValue> ReadAll()
    {
        using var connection = Open();
        if (Ask(connection, "PRAGMA quick_check(1)") is not "ok") throw new SqliteException("its pages contradict each other", SqliteCorrupt);
        var values = new Dictionary<string, SettingValue>(StringComparer.Ordinal);
        using var command = connection.CreateCommand();
        command.CommandText = "SELECT key, kind, value FROM setting";
        using var rows = command.ExecuteReader();
        while (rows.Read())
        {
            var kind = (SettingKind)rows.GetInt32(1);
            values[rows.GetString(0)] = kind == SettingKind.Text ? SettingValue.Of(rows.GetString(2)) : new SettingValue(kind, rows.GetInt32(2), null);
        }
        // SQLite notices damage to its pages, but not to what is written on them.
        if (DigestIn(connection) is var digest && digest != 0 && digest != SettingDigest.Of(values))
        {
            throw new SqliteException("its values aren't those that were written", SqliteCorrupt);
        }
        Number = NumberIn(connection);
        known = (Number, DigestIn(connection));
        return values;
    }

    private void WriteOnce(int number, SettingChanges changes, Dictionary<string, SettingValue> all)
    {
        using var connection = Open();
        using var transaction = connection.BeginTransaction();
        if (IsComplete && NumberIn(connection) == Number)
        {
            if (changes.DeletesAll) Run(connection, "DELETE FROM setting");
            Put(connection, changes.Values);
        }
        else
        {
            Run(connection, "CREATE TABLE IF NOT EXISTS setting (key TEXT PRIMARY KEY, kind INTEGER NOT NULL, value NOT NULL) WITHOUT ROWID; DELETE FROM setting");
            Put(connection, all.Select(static pair => KeyValuePair.Create(pair.Key, (SettingValue?)pair.Value)));
        }
        var digest = SettingDigest.Of(all);
        Run(connection, $"PRAGMA user_version = {number}; PRAGMA application_id = {digest}");
        tried = (number, digest);
        transaction.Commit();
        known = tried;
        Number = number;
        IsComplete = true;
    }

    private static void Put(SqliteConnection connection, IEnumerable<KeyValuePair<string, SettingValue?>> values)
    {
        using var put = connection.CreateCommand();
        put.CommandText = "INSERT OR REPLACE INTO setting VALUES ($key, $kind, $value)";
        var key = put.Parameters.Add("$key", SqliteType.Text);
        var kind = put.Parameters.Add("$kind", SqliteType.Integer);
        var content = put.Parameters.Add("$value", SqliteType.Text);
        using var delete = connection.CreateCommand();
        delete.CommandText = "DELETE FROM setting WHERE key = $key";
        var deletedKey = delete.Parameters.Add("$key", SqliteType.Text);
        foreach (var (name, value) in values)
        {
            if (value is not { } present)
            {
                deletedKey.Value = name;
                delete.ExecuteNonQuery();
                continue;
            }
            key.Value = name;
            kind.Value = (int)present.Kind;
            content.SqliteType = present.Text == null ? SqliteType.Integer : SqliteType.Text;
            content.Value = present.Text ?? (object)present.Number;
            put.ExecuteNonQuery();
        }
    }

    private SqliteConnection Open()
    {
        var connection = new SqliteConnection(connectionText);
        try
        {
            connection.Open();
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    private static int NumberIn(SqliteConnection connection) => Convert.ToInt32(Ask(connection, "PRAGMA user_version"));

    private static int DigestIn(SqliteConnection connection) => Convert.ToInt32(Ask(connection, "PRAGMA application_id"));

    private static object? Ask(SqliteConnection connection, string question)
    {
        using var command = connection.CreateCommand();
        command.CommandText = question;
        return command.ExecuteScalar();
    }

    private static void Run(SqliteConnection connection, string order)
    {
        using var command = connection.CreateCommand();
        command.CommandText = order;
        command.ExecuteNonQuery();
    }

    // The journal goes with its file: beside a new one it would be taken for that one's own.
    private void SetAside(string reason)
    {
        var aside = $"{path}.damaged-{Clock.UtcNow:yyyyMMdd-HHmmss}";
        File.Move(path, aside, true);
        if (File.Exists(path + "-journal")) File.Move(path + "-journal", aside + "-journal", true);
        Log.Error($"the stored settings in {path} {reason} and were set aside as {aside}");
    }
}
