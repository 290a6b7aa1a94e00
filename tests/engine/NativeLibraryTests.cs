using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;

namespace Talmoria.Engine.Tests;

public sealed class NativeLibraryTests
{
    [Theory]
    [InlineData(".so", "linux-x64")]
    [InlineData(".dll", "win-x64")]
    [InlineData(".dylib", "osx", "osx-arm64")]
    public void Each_native_library_is_looked_for_by_the_name_that_its_package_brings(string ending, params string[] systems)
    {
        var brought = Brought(systems);
        Assert.Contains(Sdl.LibraryNames, brought.Contains);
        foreach (var user in (Type[])[typeof(SkiaSharp.SKCanvas), typeof(HarfBuzzSharp.Buffer), typeof(SQLitePCL.SQLite3Provider_e_sqlite3)])
        {
            Assert.Contains(WantedBy(user.Assembly.Location), name => brought.Contains(name + ending) || brought.Contains($"lib{name}{ending}"));
        }
    }

    // The build has written down all files of all packages.
    private static string[] Brought(string[] systems, [CallerFilePath] string here = "")
    {
        var packages = JsonNode.Parse(File.ReadAllText(Path.Combine(Path.GetDirectoryName(here)!, "../../engine/obj/project.assets.json")))!["libraries"]!.AsObject();
        return [.. packages.SelectMany(static package => package.Value!["files"]?.AsArray() ?? []).Select(static file => $"{file}")
            .Where(file => systems.Any(system => file.StartsWith($"runtimes/{system}/native/", StringComparison.Ordinal)))
            .Select(static file => Path.GetFileName(file))];
    }

    private static string[] WantedBy(string assembly)
    {
        using var file = new PEReader(File.OpenRead(assembly));
        var reader = file.GetMetadataReader();
        return [.. Enumerable.Range(1, reader.GetTableRowCount(TableIndex.ModuleRef))
            .Select(row => reader.GetString(reader.GetModuleReference(MetadataTokens.ModuleReferenceHandle(row)).Name))];
    }
}
