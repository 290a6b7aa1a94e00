using System.Security.Cryptography;
using System.Text;

namespace Talmoria.ContentTool.Pictures;

/// <summary>Knows by hash what its files were made of and by which code, so that only changed ones are written, and takes away those that nothing makes any more.</summary>
internal sealed class OutputFolder
{
    private static readonly string Code = Convert.ToHexStringLower(CodeHash.Of("Pictures/"));

    private readonly string folder;
    private readonly Dictionary<string, string> before;
    private readonly Dictionary<string, string> now = [];

    public OutputFolder(string folder)
    {
        this.folder = folder;
        before = File.Exists(ListPath) ? File.ReadAllLines(ListPath).Select(line => line.Split('\t')).ToDictionary(parts => parts[0], parts => parts[1]) : [];
    }

    private string ListPath => folder + ".files";

    /// <summary>Has a file written unless it was last made of the same source.</summary>
    public void Write(string file, string source, Action<string> write)
    {
        var path = Path.Combine(folder, file);
        var hash = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Code + source)));
        if (before.GetValueOrDefault(file) != hash || !File.Exists(path))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            write(path);
        }
        now.Add(file, hash);
    }

    /// <summary>Ends a build without faults.</summary>
    public void Close()
    {
        foreach (var file in before.Keys.Where(file => !now.ContainsKey(file))) File.Delete(Path.Combine(folder, file));
        File.WriteAllLines(ListPath, now.Select(file => $"{file.Key}\t{file.Value}"));
    }
}
