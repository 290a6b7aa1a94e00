using Microsoft.Data.Sqlite;

namespace Talmoria.GameServer;

/// <summary>Opens the server's file: brings an older one on, and sets one aside that can't be read, so that a new one begins.</summary>
internal static class StoreFile
{
    private const int SqliteError = 1;
    private const int SqliteCorrupt = 11;
    private const int SqliteNoDatabase = 26;
    private const int UnreadableBlock = 266;
    private const int CutOff = 522;

    /// <summary>Numbers beyond this one have never been given.</summary>
    private const int LargestNumber = 1_000_000_000;

    // What each table, column and index is called, and of what kind it is.
    private const string Shape = """
        SELECT name FROM sqlite_schema
        UNION ALL SELECT part.name || '.' || col.name || ' ' || col.type || col."notnull" || col.pk FROM sqlite_schema part, pragma_table_info(part.name) col WHERE part.type = 'table'
        """;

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
        // Tournaments were counted from each server's own first week. The one that runs goes on under the number that it has everywhere now.
        """
        CREATE TEMP TABLE shift AS SELECT round((julianday(replace(substr(value, 1, 10), '/', '-')) - julianday('2026-01-05')) / 7) AS weeks FROM setting WHERE name = 'began';
        UPDATE OR REPLACE score SET event = event + weeks FROM shift WHERE claimed = 0;
        UPDATE OR REPLACE waited_score SET event = event + weeks FROM shift;
        UPDATE OR REPLACE tournament SET id = id + weeks FROM shift;
        DROP TABLE shift;
        """,
        "CREATE INDEX message_open ON message (expires) WHERE kind IN (0, 1);",
        "ALTER TABLE session ADD push TEXT NOT NULL DEFAULT ''; ALTER TABLE session ADD told INTEGER NOT NULL DEFAULT 0;",
        "ALTER TABLE tournament ADD began TEXT NOT NULL DEFAULT '';",
        // Each save tells by itself where it comes from. Of the random marks in older ones only the number is left, under a name that all saves have which began as one.
        """
        ALTER TABLE session DROP COLUMN revision;
        ALTER TABLE session DROP COLUMN push;
        ALTER TABLE session DROP COLUMN told;
        ALTER TABLE pushed DROP COLUMN revision;
        ALTER TABLE pushed DROP COLUMN push;
        UPDATE save SET value = json_object('old' || coalesce((SELECT CASE WHEN json_valid(wallet.value) THEN json_extract(wallet.value, '$.TimeActiveGame1') END
            FROM save wallet WHERE wallet.player = save.player AND wallet.part = 'cr_s'), ''), json_extract(value, '$.count'))
            WHERE part = 'trail_i' AND CASE WHEN json_valid(value) THEN json_extract(value, '$.count') END > 0;
        """,
    ];

    /// <summary>Opens the file. Throws when there is no room or no access.</summary>
    public static SqliteConnection Open(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            return OpenSound(path);
        }
        catch (SqliteException exception) when (IsDamage(exception) || exception.SqliteErrorCode == SqliteError)
        {
            SetAside(path, exception.Message);
            return OpenSound(path);
        }
    }

    /// <summary>Opens one more connection to a file that is open.</summary>
    public static SqliteConnection Connect(string path)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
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

    /// <summary>Whether an error tells that the file can't be read, and not only that there is no room or no access.</summary>
    public static bool IsDamage(SqliteException exception) => exception is { SqliteErrorCode: SqliteCorrupt or SqliteNoDatabase } or { SqliteExtendedErrorCode: UnreadableBlock or CutOff };

    private static SqliteConnection OpenSound(string path)
    {
        var connection = Connect(path);
        try
        {
            if (Ask(connection, "PRAGMA integrity_check(1)") is not ["ok"]) throw new SqliteException("its pages contradict each other", SqliteCorrupt);
            Ask(connection, "PRAGMA journal_mode = WAL");
            BringOn(connection);
            Check(connection);
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    private static void BringOn(SqliteConnection connection)
    {
        for (var step = int.Parse(Ask(connection, "PRAGMA user_version")[0]); step < Steps.Length; step++)
        {
            Ask(connection, $"BEGIN IMMEDIATE; {Steps[step]} PRAGMA user_version = {step + 1}; COMMIT");
        }
    }

    // Pages may fit together and still hold what nobody has written.
    private static void Check(SqliteConnection connection)
    {
        using var model = Connect(":memory:");
        BringOn(model);
        if (Ask(model, Shape).Except(Ask(connection, Shape)).FirstOrDefault() is { } missing) throw new SqliteException($"it lacks {missing}", SqliteCorrupt);
        if (Ask(connection, $"SELECT name FROM sqlite_sequence WHERE seq NOT BETWEEN 0 AND {LargestNumber}") is [var table, ..])
        {
            throw new SqliteException($"the numbers of {table} have no end", SqliteCorrupt);
        }
        // Whose save can't be read logs in anew and pushes it whole.
        foreach (var player in Ask(connection, "SELECT DISTINCT player FROM save WHERE NOT json_valid(value)"))
        {
            Ask(connection, $"DELETE FROM pushed WHERE player = {player}; DELETE FROM session WHERE player = {player}; DELETE FROM save WHERE player = {player}");
        }
    }

    // The log goes with its file: beside a new one it would be taken for that one's own.
    private static void SetAside(string path, string reason)
    {
        var aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss}";
        File.Move(path, aside, true);
        if (File.Exists(path + "-wal")) File.Move(path + "-wal", aside + "-wal", true);
        File.Delete(path + "-shm");
        Report.Write($"{path} can't be read ({reason}). It was set aside as {aside}, and a new one begins.");
    }

    private static List<string> Ask(SqliteConnection connection, string question)
    {
        using var command = connection.CreateCommand();
        command.CommandText = question;
        using var reader = command.ExecuteReader();
        var answers = new List<string>();
        while (reader.Read()) answers.Add(reader.GetString(0));
        return answers;
    }
}
