using Microsoft.Data.Sqlite;
using Microsoft.Win32.SafeHandles;
using SQLitePCL;

namespace Talmoria.GameServer;

/// <summary>
/// What the server keeps, in one file. Whoever asks it holds its lock; whoever confirms what a transaction has written waits for the disk first, without the lock.
/// The file is opened by the first question; when that fails, as on a full disk, the next one tries again.
/// </summary>
internal sealed class Store(string folder) : IDisposable
{
    public const string FileName = "gameserver.db";

    private const int CommitsBetweenTidying = 100;
    private const int LongestLogPages = 16_384;

    private readonly string path = Path.Combine(folder, FileName);
    private readonly SemaphoreSlim disk = new(1);
    private readonly Dictionary<string, SqliteCommand> commands = [];
    private readonly Background tidying = new("what the server keeps can't be tidied");
    private readonly Lock tidierGate = new();
    private SqliteConnection? connection;
    private SqliteConnection? tidier;
    private SafeFileHandle? log;
    private bool isOver;
    private long commits;
    private long kept;
    private long tidied;

    /// <summary>Whoever uses the store holds this lock.</summary>
    public Lock Gate { get; } = new();

    private SqliteConnection Connection => connection ?? Open();

    /// <summary>Does all of it or nothing.</summary>
    public void Transact(Action work)
    {
        var file = Connection;
        var before = raw.sqlite3_total_changes(file.Handle);
        try
        {
            Run("BEGIN IMMEDIATE");
            work();
            Run("COMMIT");
        }
        catch (Exception exception)
        {
            // Opening a damaged file again finds out what is left of it. On a full disk SQLite has taken everything back by itself.
            if (exception is SqliteException error && StoreFile.IsDamage(error)) Close();
            else if (raw.sqlite3_get_autocommit(file.Handle) == 0) Run("ROLLBACK");
            throw;
        }
        if (raw.sqlite3_total_changes(file.Handle) != before) Interlocked.Increment(ref commits);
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
            RandomAccess.FlushToDisk(log!);
            Interlocked.Exchange(ref kept, all);
            if (all - tidied < CommitsBetweenTidying) return;
            tidied = all;
            _ = Task.Run(() => tidying.Do(Tidy));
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
            isOver = true;
            Close();
        }
    }

    private SqliteConnection Open()
    {
        ObjectDisposedException.ThrowIf(isOver, this);
        connection = StoreFile.Open(path);
        try
        {
            Run("PRAGMA synchronous = NORMAL");
            Run($"PRAGMA wal_autocheckpoint = {LongestLogPages}");
            lock (tidierGate) tidier = StoreFile.Connect(path);
            log = File.OpenHandle(path + "-wal", FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
            return connection;
        }
        catch
        {
            Close();
            throw;
        }
    }

    private void Close()
    {
        foreach (var command in commands.Values) command.Dispose();
        commands.Clear();
        log?.Dispose();
        lock (tidierGate)
        {
            tidier?.Dispose();
            tidier = null;
        }
        connection?.Dispose();
        connection = null;
    }

    // Takes what is in the log over into the file, while others go on writing.
    private void Tidy()
    {
        lock (tidierGate)
        {
            if (tidier == null) return;
            using var command = tidier.CreateCommand();
            command.CommandText = "PRAGMA wal_checkpoint(PASSIVE)";
            command.ExecuteNonQuery();
        }
    }

    private SqliteCommand Prepare(string text, ReadOnlySpan<object> values)
    {
        var file = Connection;
        if (!commands.TryGetValue(text, out var command))
        {
            command = file.CreateCommand();
            command.CommandText = text;
            commands[text] = command;
        }
        command.Parameters.Clear();
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i}", values[i]);
        return command;
    }
}
