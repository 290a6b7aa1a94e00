using System.IO.Compression;
using System.Net;

namespace Talmoria.Tests;

/// <summary>A game server whose disk is full or whose file is damaged.</summary>
public sealed class ServerDiskTests : BareServerFixture
{
    private const int PageSize = 4096;

    [Fact]
    public async Task What_the_server_does_by_itself_on_a_full_disk_never_ends_the_game()
    {
        Start(hasPeople: true);
        LogIn("first");
        Read("UPDATE player SET account = '5' WHERE simulated = 0");
        // SQLite rolls back by itself then.
        Read("CREATE TRIGGER disk BEFORE INSERT ON app_request BEGIN SELECT RAISE(ROLLBACK, 'database or disk is full'); END");
        using var socket = await Connect(LogIn("second"));
        // An exception that a timer doesn't catch ends the whole process.
        Assert.Null(Record.Exception(Time.Tick));
    }

    [Theory]
    [InlineData("head")]
    [InlineData("cut")]
    [InlineData("cut within the last value")]
    [InlineData("device")]
    public void With_a_damaged_file_the_server_begins_anew_and_keeps_the_file_aside(string damage)
    {
        Start();
        LogIn("first");
        Server!.Dispose();
        Damage(damage);
        var size = new FileInfo(Database).Length;
        Start();
        Assert.NotEmpty(LogIn("first"));
        Assert.Contains(new DirectoryInfo(Data).GetFiles(), file => file.FullName != Database && file.Length == size);
    }

    [Fact]
    public async Task An_archive_is_packed_once_however_its_name_is_written()
    {
        StartWithWorld();
        foreach (var name in (string[])["map2", "map02", "map002", "map+2", "map%202"]) await Fetch($"rk/{name}.zip");
        Assert.Single(new DirectoryInfo(Data).GetFiles("*.zip", SearchOption.AllDirectories));
    }

    [Fact]
    public async Task An_archive_that_could_not_be_packed_or_was_deleted_comes_when_it_is_asked_for_again()
    {
        StartWithWorld();
        var inTheWay = Path.Combine(Data, "archives");
        await File.WriteAllTextAsync(inTheWay, "");
        Assert.NotEqual(HttpStatusCode.OK, await Fetch("rk/map2.zip"));
        File.Delete(inTheWay);
        Assert.Equal(HttpStatusCode.OK, await Fetch("rk/map2.zip"));
        Directory.Delete(inTheWay, true);
        Assert.Equal(HttpStatusCode.OK, await Fetch("rk/map2.zip"));
    }

    [Fact]
    public async Task Tables_that_are_built_anew_while_the_server_runs_are_handed_out()
    {
        StartWithWorld();
        foreach (var table in (string[])["""{"2":{"ResStart":5}}""", """{"2":{"ResStart":6}}"""])
        {
            await File.WriteAllTextAsync(Path.Combine(Content, "tables", "Map.json"), table);
            await Fetch("rk/Database.zip");
            using var archive = ZipFile.OpenRead(Path.Combine(Data, "archives", "Database.zip"));
            using var text = new StreamReader(archive.GetEntry("Database/Map.json")!.Open());
            Assert.Equal(table, await text.ReadToEndAsync());
        }
    }

    [Fact]
    public void A_server_that_finds_no_room_at_its_start_begins_as_soon_as_there_is_some()
    {
        File.WriteAllText(Data, "in the way");
        Start(hasPeople: true);
        Assert.ThrowsAny<Exception>(() => LogIn("first"));
        File.Delete(Data);
        Assert.NotEmpty(LogIn("first"));
    }

    private void StartWithWorld()
    {
        Directory.CreateDirectory(Path.Combine(Content, "tables"));
        File.WriteAllText(Path.Combine(Content, "tables", "Map.json"), """{"2":{"ResStart":5}}""");
        foreach (var bundle in (string[])["map2", "res5"]) File.WriteAllText(Path.Combine(Content, bundle + ".atlas"), bundle);
        Start(hasOwnContent: true);
    }

    // Spoils the first page, the second half, the end of a value that is longer than a page, or the first page of a table.
    private void Damage(string part)
    {
        if (part == "cut within the last value") Read("INSERT INTO setting VALUES ('long', hex(zeroblob(9000)))");
        var bytes = File.ReadAllBytes(Database);
        if (part == "cut") Array.Resize(ref bytes, bytes.Length / 2);
        else if (part == "cut within the last value") Array.Resize(ref bytes, bytes.Length - 3000);
        else Array.Clear(bytes, part == "head" ? 0 : (PageOf(part) - 1) * PageSize, part == "head" ? 100 : PageSize);
        File.WriteAllBytes(Database, bytes);
    }

    private int PageOf(string table) => int.Parse(Read($"SELECT rootpage FROM sqlite_schema WHERE name = '{table}'")[0]);
}
