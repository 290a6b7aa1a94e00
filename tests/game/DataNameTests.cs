using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Every name that the game's code spells out leads somewhere. Of a name that is put together at least the beginning has to be one.</summary>
public sealed class DataNameTests : DataFixture
{
    private static string[] PictureFolders => [.. AnyContent.PictureNames.Select(static name => name.Split('/')[0] + "/").Distinct()];

    private static string[] TermGroups => [.. English.Keys.Where(static term => term.Contains('/')).Select(static term => term.Split('/')[0] + "/").Distinct()];

    [Fact]
    public void Sounds_pictures_and_texts_of_the_code_exist()
    {
        var sounds = Directory.GetFiles(ContentFolder.File("sounds")).Select(static file => "Sounds/" + Path.GetFileNameWithoutExtension(file)).ToArray();
        var files = Directory.GetFiles(ContentFolder.Path, "*", SearchOption.AllDirectories).Select(static file => Path.GetRelativePath(ContentFolder.Path, file)).ToArray();
        string[] known = [.. sounds, .. Rigs.Names, .. AnyContent.PictureNames, .. English.Keys, .. Templates.Paths, .. files];
        string[] roots = ["Sounds/", .. PictureFolders, .. TermGroups];
        foreach (var text in TextsOfTheGame().Where(text => roots.Any(root => text.StartsWith(root, StringComparison.Ordinal))))
        {
            Rule(known.Any(name => name.StartsWith(text, StringComparison.Ordinal)), $"nothing is named {text}");
        }
    }

    private static List<string> TextsOfTheGame()
    {
        using var file = new PEReader(File.OpenRead(typeof(ConnectDB).Assembly.Location));
        var data = file.GetMetadataReader();
        var texts = new List<string>();
        for (var handle = MetadataTokens.UserStringHandle(1); !handle.IsNil; handle = data.GetNextHandle(handle)) texts.Add(data.GetUserString(handle));
        return texts;
    }
}
