using System.IO.Compression;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>A game that comes without the second decoration area fetches it when the player wants to go there.</summary>
public sealed class SecondAreaTests : DecorationFixture
{
    private const string Atlas = "deco2.atlas";

    private readonly string atlas = ContentFolder.File(Atlas);

    [Fact]
    public void The_second_area_is_fetched_checked_and_entered()
    {
        Open(1);
        LeaveOutSecondArea();
        Game.FailsOnErrors = false;
        var web = (RecordedWeb)Services.Web;
        UIController.Instance!.InitChooseDecorate();
        Game.Run(1);
        Assert.False(ContentPack.OfSecondArea().IsThere);

        // Neither an archive with something else nor half of one is taken, and the player can try again.
        foreach (var damaged in new[] { Zip("settings.db", [1, 2, 3]), Zip(Atlas, File.ReadAllBytes(atlas)[..1000]), [1, 2] })
        {
            web.Answer = _ => WebReply.Of(damaged);
            Fetch();
            Assert.False(ContentPack.OfSecondArea().IsThere);
            Assert.Empty(Directory.GetFileSystemEntries(DataFolder.Path, "deco*"));
        }

        GameSetting.versionBundleDeco2 = "3";
        web.Answer = _ => WebReply.Of(Zip(Atlas, File.ReadAllBytes(atlas)));
        Fetch();
        Assert.True(ContentPack.OfSecondArea().IsThere);
        Assert.True(Game.RunUntil(static () => DecorateController.Instance is { IDDecorate: 2 }));
        Assert.NotNull(Pictures.Find(DecorateLand.PictureOf(2, 1, 1)));

        // A newer version has to be fetched again.
        GameSetting.versionBundleDeco2 = "4";
        Assert.False(ContentPack.OfSecondArea().IsThere);
    }

    private void Fetch()
    {
        foreach (var notice in GameLoop.All<UINoInternetHandle>().ToArray()) notice.GameObject.Destroy();
        Game.Step();
        Tap(GameLoop.Find<ChooseDecorate>()!.lstClone[1].GameObject.GetAll<Button>().First(static button => button.Name == "wide_blue").GameObject);
        Assert.True(Game.WaitFor(static () => GameLoop.Find<UINoInternetHandle>() != null || ContentPack.OfSecondArea().IsThere, 5));
    }

    // The content folder of such a game: everything else, by links.
    private static void LeaveOutSecondArea()
    {
        var folder = Directory.CreateDirectory(DataFolder.File("shipped")).FullName;
        foreach (var entry in Directory.GetFileSystemEntries(ContentFolder.Path))
        {
            if (Path.GetFileName(entry) != Atlas) File.CreateSymbolicLink(Path.Combine(folder, Path.GetFileName(entry)), entry);
        }
        ContentFolder.Path = folder;
    }

    private static byte[] Zip(string name, byte[] content)
    {
        using var archive = new MemoryStream();
        using (var zip = new ZipArchive(archive, ZipArchiveMode.Create, true))
        {
            using var entry = zip.CreateEntry(name, CompressionLevel.NoCompression).Open();
            entry.Write(content);
        }
        return archive.ToArray();
    }
}
