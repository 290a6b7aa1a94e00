using System.IO.Compression;

namespace Talmoria.Engine.Tests;

public sealed class DataFolderTests : IDisposable
{
    private readonly HeadlessGame game = new() { FailsOnErrors = false };

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("/CachedImages/a.png", "CachedImages/a.png")]
    [InlineData("maps/../VersionDB", "VersionDB")]
    [InlineData("../../etc/passwd", "passwd")]
    public void Names_never_lead_out_of_the_folder(string name, string expected) => Assert.Equal(Path.Combine(DataFolder.Path, expected), DataFolder.File(name));

    [Theory]
    [InlineData("{0}/saves/")]
    [InlineData("{0}//saves/./")]
    [InlineData("{0}/saves/../saves")]
    public void All_forms_of_a_folders_name_mean_the_same(string form)
    {
        var before = DataFolder.Path;
        DataFolder.Path = string.Format(form, before);
        Assert.Equal(Path.Combine(before, "saves"), DataFolder.Path);
        Assert.Equal(Path.Combine(before, "saves", "VersionDB"), DataFolder.File("VersionDB"));
        DataFolder.Path = before;
    }

    [Fact]
    public void A_whole_drive_can_be_the_folder()
    {
        var before = DataFolder.Path;
        DataFolder.Path = Path.GetPathRoot(before)!;
        Assert.Equal(Path.Combine(DataFolder.Path, "VersionDB"), DataFolder.File("VersionDB"));
        DataFolder.Path = before;
    }

    [Fact]
    public void Only_one_program_at_a_time_claims_the_folder()
    {
        using (new FileStream(DataFolder.File("settings.lock"), FileMode.Create, FileAccess.Write, FileShare.None)) Assert.False(DataFolder.TryClaim());
        Assert.True(DataFolder.TryClaim());
        Assert.True(DataFolder.TryClaim());
        DataFolder.Path = DataFolder.File("settings.lock");
        Assert.True(DataFolder.TryClaim(), "a place without a folder can be played on");
    }

    [Fact]
    public void A_secret_can_only_be_read_by_the_user()
    {
        Assert.Null(Credential.Read());
        Assert.True(Credential.Write("first"));
        Assert.True(Credential.Write("second"));
        Assert.Equal("second", Credential.Read());
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(DataFolder.File("credential")));
        // What a loss of power can leave.
        File.WriteAllBytes(DataFolder.File("credential"), new byte[6]);
        Assert.Null(Credential.Read());
        Credential.Delete();
        Assert.Null(Credential.Read());
    }

    [Theory]
    [InlineData("good", true)]
    [InlineData("leads out", false)]
    [InlineData("impossible name", false)]
    [InlineData("cut", false)]
    [InlineData("no zip", false)]
    [InlineData("huge", false)]
    [InlineData("missing", false)]
    public void An_archive_is_unpacked_whole_or_not_at_all(string kind, bool isGood)
    {
        var zip = DataFolder.File("Database.zip");
        var folder = DataFolder.File("tables");
        DataFolder.WriteText("tables/Database/Food.json", "old");
        DataFolder.WriteText("tables/kept", "kept");
        if (kind != "missing") Pack(zip, kind);

        Assert.Equal(isGood, Archive.Unpack(zip, folder));

        Assert.Equal(isGood ? "new" : "old", File.ReadAllText(Path.Combine(folder, "Database/Food.json")));
        Assert.Equal(isGood ? 3 : 2, Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Length);
        Assert.Equal(isGood, !game.LogLines.Any(static line => line.Contains("can't be unpacked")));
        Assert.False(File.Exists(DataFolder.File("evil")) || Directory.Exists(folder + ".unpacking"));
    }

    [Theory]
    [InlineData("https://talmoria.example/privacy", true)]
    [InlineData("mailto:help@talmoria.example", true)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("/bin/sh", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("", false)]
    public void Only_pages_and_mails_are_opened(string address, bool isOpened)
    {
        Services.Device.OpenLink(address);
        Assert.Equal(isOpened, ((RecordedDevice)Services.Device).OpenedLinks.Contains(address));
    }

    private static void Pack(string path, string kind)
    {
        using (var zip = ZipFile.Open(path, ZipArchiveMode.Create))
        {
            Add(zip, "Database/Food.json", "new");
            Add(zip, kind switch { "leads out" => "../evil", "impossible name" => "a\0b.json", _ => "Database/Map.json" }, "x");
            if (kind == "huge")
            {
                using var entry = zip.CreateEntry("zeros").Open();
                var zeros = new byte[1 << 24];
                for (var i = 0; i < 17; i++) entry.Write(zeros);
            }
        }
        if (kind == "cut") File.WriteAllBytes(path, File.ReadAllBytes(path)[..100]);
        if (kind == "no zip") File.WriteAllText(path, "<html>Not found</html>");
    }

    private static void Add(ZipArchive zip, string name, string text)
    {
        using var writer = new StreamWriter(zip.CreateEntry(name).Open());
        writer.Write(text);
    }
}
