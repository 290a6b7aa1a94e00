/*
 * Compares names in the game's compiled code with the shipped content. CodeReader supplies the
 * texts, and those that begin like a sound, picture folder or group of terms must lead to
 * something known. The second test goes through the assembly's metadata for generic calls that
 * open something by its type, and checks that the template paths of those types aren't spelled out
 * as texts too.
 */
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Every name that the game's code spells out leads somewhere. Of a name that is put together at least the beginning has to be one.</summary>
public sealed class DataNameTests : DataFixture
{
    /// <summary>
    /// Keeps the part before the first slash: avatar/AvatarPreview1 gives avatar/.
    /// </summary>
    private static string[] PictureFolders => [.. AnyContent.PictureNames.Select(static name => name.Split('/')[0] + "/").Distinct()];

    private static string[] TermGroups => [.. English.Keys.Where(static term => term.Contains('/')).Select(static term => term.Split('/')[0] + "/").Distinct()];

    [Fact]
    public void Sounds_pictures_and_texts_of_the_code_exist()
    {
        var sounds = Directory.GetFiles(ContentFolder.File("sounds")).Select(static file => "Sounds/" + Path.GetFileNameWithoutExtension(file)).ToArray();
        var files = Directory.GetFiles(ContentFolder.Path, "*", SearchOption.AllDirectories).Select(static file => Path.GetRelativePath(ContentFolder.Path, file)).ToArray();
        string[] known = [.. sounds, .. Rigs.Names, .. AnyContent.PictureNames, .. English.Keys, .. Templates.Paths, .. files];
        string[] roots = ["Sounds/", .. PictureFolders, .. TermGroups];
        foreach (var text in CodeReader.Texts(typeof(ConnectDB)).Where(text => roots.Any(root => text.StartsWith(root, StringComparison.Ordinal))))
        {
            // The text has to be the beginning of a known name, not the other way round. So
            // avatar/AvatarPreview passes thanks to avatar/AvatarPreview1, while a misspelt
            // beginning finds nothing.
            Rule(known.Any(name => name.StartsWith(text, StringComparison.Ordinal)), $"nothing is named {text}");
        }
    }

    [Fact]
    public void What_is_opened_by_its_type_has_a_template_whose_path_stands_only_there()
    {
        var opened = OpenedByType().Distinct().ToArray();
        // Guards the next check, which would pass without looking at anything if the search found
        // no types.
        Assert.Contains(typeof(SettingControler), opened);
        Assert.Empty(opened.Select(Templates.PathOf).Where(static path => path.Contains('/')).Intersect(CodeReader.Texts(typeof(ConnectDB))));
    }

    private static IEnumerable<Type> OpenedByType()
    {
        string[] openers = [nameof(Templates), nameof(UIController), nameof(UIGameplayManager), nameof(BoxReward2020)];
        // Stands for the type that a generic method only passes on.
        Type[] passedOn = [typeof(BoxReward2020), typeof(BoxReward2020)];
        using var file = CodeReader.Open(typeof(ConnectDB));
        var data = file.GetMetadataReader();
        // Metadata rows are numbered from 1. A row of MethodSpec stands for a generic method
        // together with its type arguments.
        foreach (var call in Enumerable.Range(1, data.GetTableRowCount(TableIndex.MethodSpec)).Select(MetadataTokens.MethodSpecificationHandle))
        {
            if (!openers.Contains(OwnerOf(data, data.GetMethodSpecification(call).Method))) continue;
            yield return typeof(ConnectDB).Module.ResolveMethod(MetadataTokens.GetToken(call), passedOn, passedOn)!.GetGenericArguments()[0];
        }
    }

    /// <summary>
    /// A method of the same assembly is a definition, one from elsewhere a member reference. A
    /// reference whose parent isn't a plain type reference gets the default handle, which matches
    /// no opener.
    /// </summary>
    private static string OwnerOf(MetadataReader data, EntityHandle method) => data.GetString(method.Kind == HandleKind.MethodDefinition
        ? data.GetTypeDefinition(data.GetMethodDefinition((MethodDefinitionHandle)method).GetDeclaringType()).Name
        : data.GetMemberReference((MemberReferenceHandle)method).Parent is { Kind: HandleKind.TypeReference } owner
            ? data.GetTypeReference((TypeReferenceHandle)owner).Name
            : default);
}
