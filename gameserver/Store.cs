using System.Data;
using Microsoft.Data.Sqlite;
using Microsoft.Win32.SafeHandles;

namespace Talmoria.GameServer;

/// <summary>The server's one file. Whoever asks it holds its lock; whoever confirms what a transaction has written waits for the disk first, without the lock.</summary>
internal sealed class Store : IDisposable
{
    /// <summary>Each step brings older files on; a step that has been released never changes.</summary>
    private static readonly string[] Steps =
    [
        """
        CREATE TABLE setting (name TEXT PRIMARY KEY, value TEXT NOT NULL) WITHOUT ROWID;
        CREATE TABLE player (id INTEGER PRIMARY KEY AUTOINCREMENT, name TEXT NOT NULL DEFAULT '', avatar_id INTEGER NOT NULL DEFAULT 1, avatar_frame INTEGER NOT NULL DEFAULT 1,
            avatar_url TEXT NOT NULL DEFAULT '', country TEXT NOT NULL DEFAULT '', language TEXT NOT NULL DEFAULT 'English', star INTEGER NOT NULL DEFAULT 0, level INTEGER NOT NULL DEFAULT 1,
            map INTEGER NOT NULL DEFAULT 1, team INTEGER NOT NULL DEFAULT 0, hearts INTEGER NOT NULL DEFAULT 0, boosts INTEGER NOT NULL DEFAULT 0, account TEXT, simulated INTEGER NOT NULL DEFAULT 0);
        CREATE INDEX player_team ON player (team);
        CREATE INDEX player_account ON player (account);
        CREATE TABLE device (id TEXT PRIMARY KEY, player INTEGER NOT NULL, secret TEXT NOT NULL) WITHOUT ROWID;
        CREATE TABLE session (token TEXT PRIMARY KEY, player INTEGER NOT NULL, device TEXT NOT NULL, revision INTEGER NOT NULL DEFAULT 0) WITHOUT ROWID;
        CREATE TABLE save (player INTEGER NOT NULL, part TEXT NOT NULL, value TEXT NOT NULL, PRIMARY KEY (player, part)) WITHOUT ROWID;
        CREATE TABLE pushed (player INTEGER PRIMARY KEY, revision INTEGER NOT NULL, time TEXT NOT NULL, device_name TEXT NOT NULL);
        CREATE TABLE older_save (player INTEGER NOT NULL, time TEXT NOT NULL, value TEXT NOT NULL);
        CREATE TABLE team (id INTEGER PRIMARY KEY AUTOINCREMENT, name TEXT NOT NULL COLLATE NOCASE UNIQUE, avatar_id INTEGER NOT NULL, type INTEGER NOT NULL, description TEXT NOT NULL,
            owner INTEGER NOT NULL, require_star INTEGER NOT NULL, country TEXT NOT NULL, hearts INTEGER NOT NULL DEFAULT 0, boosts INTEGER NOT NULL DEFAULT 0);
        CREATE TABLE join_request (player INTEGER PRIMARY KEY, team INTEGER NOT NULL);
        CREATE TABLE message (id INTEGER PRIMARY KEY AUTOINCREMENT, team INTEGER NOT NULL, player INTEGER NOT NULL, kind INTEGER NOT NULL, text TEXT NOT NULL DEFAULT '', object INTEGER NOT NULL DEFAULT 0,
            sticker INTEGER NOT NULL DEFAULT 0, sticker_set INTEGER NOT NULL DEFAULT 0, needed INTEGER NOT NULL DEFAULT 0, helpers TEXT NOT NULL DEFAULT '[]', time TEXT NOT NULL, expires TEXT NOT NULL DEFAULT '');
        CREATE INDEX message_team ON message (team, id);
        CREATE TABLE mail (id INTEGER PRIMARY KEY AUTOINCREMENT, player INTEGER NOT NULL, type INTEGER NOT NULL, sender TEXT NOT NULL, title TEXT NOT NULL, content TEXT NOT NULL, gift TEXT NOT NULL,
            sent TEXT NOT NULL, expires TEXT NOT NULL, is_read INTEGER NOT NULL DEFAULT 0, claimed INTEGER NOT NULL DEFAULT 0);
        CREATE INDEX mail_player ON mail (player);
        CREATE TABLE tournament (id INTEGER PRIMARY KEY, base INTEGER NOT NULL);
        CREATE TABLE score (event INTEGER NOT NULL, player INTEGER NOT NULL, score INTEGER NOT NULL, claimed INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (event, player)) WITHOUT ROWID;
        CREATE TABLE account (id TEXT PRIMARY KEY, name TEXT NOT NULL, player INTEGER NOT NULL DEFAULT 0) WITHOUT ROWID;
        CREATE TABLE account_token (token TEXT PRIMARY KEY, account TEXT NOT NULL) WITHOUT ROWID;
        CREATE TABLE app_request (id INTEGER PRIMARY KEY AUTOINCREMENT, sender TEXT NOT NULL, receiver TEXT NOT NULL, data TEXT NOT NULL);
        CREATE TABLE help_time (player INTEGER NOT NULL, kind INTEGER NOT NULL, until TEXT NOT NULL, PRIMARY KEY (player, kind)) WITHOUT ROWID;
        """,
        "CREATE TABLE waited_score (event INTEGER NOT NULL, player INTEGER NOT NULL, number INTEGER NOT NULL, score INTEGER NOT NULL, PRIMARY KEY (event, player, number)) WITHOUT ROWID;",
        "ALTER TABLE mail ADD claim TEXT NOT NULL DEFAULT '';",
        "ALTER TABLE pushed ADD push TEXT NOT NULL DEFAULT '';",
        "CREATE TABLE account_code (code TEXT PRIMARY KEY, account TEXT NOT NULL, until TEXT NOT NULL) WITHOUT ROWID;",
        "ALTER TABLE session ADD push TEXT NOT NULL DEFAULT ''; ALTER TABLE session ADD told INTEGER NOT NULL DEFAULT 0;",
    ];

    private const int CommitsBetweenTidying = 100;
    private const int LongestLogPages = 16_384;

    private readonly SqliteConnection connection;
    private readonly SqliteConnection tidier;
    private readonly SafeFileHandle log;
    private readonly SemaphoreSlim disk = new(1);
    private readonly Dictionary<string, SqliteCommand> commands = [];
    private long commits;
    private long kept;
    private long tidied;

    public Store(string folder)
    {
        Directory.CreateDirectory(folder);
        var path = Path.Combine(folder, "gameserver.db");
        connection = Open(path);
        Run("PRAGMA journal_mode = WAL");
        Run("PRAGMA synchronous = NORMAL");
        Run($"PRAGMA wal_autocheckpoint = {LongestLogPages}");
        for (var step = Number("PRAGMA user_version"); step < Steps.Length; step++) Transact(() => Run($"{Steps[step]} PRAGMA user_version = {step + 1};"));
        tidier = Open(path);
        log = File.OpenHandle(path + "-wal", FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
    }

    /// <summary>Whoever uses the store holds this lock.</summary>
    public Lock Gate { get; } = new();

    /// <summary>Does all of it or nothing.</summary>
    public void Transact(Action work)
    {
        Run("BEGIN IMMEDIATE");
        try
        {
            work();
            Run("COMMIT");
        }
        catch
        {
            Run("ROLLBACK");
            throw;
        }
        Interlocked.Increment(ref commits);
    }

    /// <summary>Ends when everything that has been committed is on the disk. Who comes while the disk is busy shares its next turn with all others.</summary>
    public async Task Keep()
    {
        var wanted = Interlocked.Read(ref commits);
        if (Interlocked.Read(ref kept) >= wanted) return;
        await disk.WaitAsync();
        try
        {
            if (kept >= wanted) return;
            var all = Interlocked.Read(ref commits);
            RandomAccess.FlushToDisk(log);
            Interlocked.Exchange(ref kept, all);
            if (all - tidied < CommitsBetweenTidying) return;
            tidied = all;
            _ = Task.Run(Tidy);
        }
        finally
        {
            disk.Release();
        }
    }

    /// <summary>Runs an order with values for $0, $1 and so on; tells how many rows it has changed.</summary>
    public int Run(string order, params ReadOnlySpan<object> values) => Prepare(order, values).ExecuteNonQuery();

    /// <summary>The first number of an answer, 0 without one.</summary>
    public int Number(string question, params ReadOnlySpan<object> values) => Prepare(question, values).ExecuteScalar() is { } found and not DBNull ? Convert.ToInt32(found) : 0;

    /// <summary>The first text of an answer, null without one.</summary>
    public string? Text(string question, params ReadOnlySpan<object> values) => Prepare(question, values).ExecuteScalar() as string;

    /// <summary>Reads all rows of an answer.</summary>
    public List<T> Rows<T>(Func<SqliteDataReader, T> read, string question, params ReadOnlySpan<object> values)
    {
        var rows = new List<T>();
        using var reader = Prepare(question, values).ExecuteReader();
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    }

    /// <summary>The number of the row that was added last.</summary>
    public int LastId => Number("SELECT last_insert_rowid()");

    public void Dispose()
    {
        lock (Gate)
        {
            foreach (var command in commands.Values) command.Dispose();
            log.Dispose();
            lock (tidier) tidier.Dispose();
            connection.Dispose();
        }
    }

    private static SqliteConnection Open(string path)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        connection.Open();
        return connection;
    }

    // Takes what is in the log over into the file, while others go on writing.
    private void Tidy()
    {
        lock (tidier)
        {
            if (tidier.State != ConnectionState.Open) return;
            using var command = tidier.CreateCommand();
            command.CommandText = "PRAGMA wal_checkpoint(PASSIVE)";
            command.ExecuteNonQuery();
        }
    }

    private SqliteCommand Prepare(string text, ReadOnlySpan<object> values)
    {
        if (!commands.TryGetValue(text, out var command))
        {
            command = connection.CreateCommand();
            command.CommandText = text;
            commands[text] = command;
        }
        command.Parameters.Clear();
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i}", values[i]);
        return command;
    }
}
