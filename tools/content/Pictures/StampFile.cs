using System.Security.Cryptography;
using System.Text;

namespace Talmoria.ContentTool.Pictures;

/// <summary>Remembers by hash what things were last made of.</summary>
internal sealed class StampFile
{
    private readonly string path;
    private readonly Dictionary<string, string> stamps;

    public StampFile(string path)
    {
        this.path = path;
        stamps = File.Exists(path) ? File.ReadAllLines(path).Select(line => line.Split(' ')).Where(parts => parts.Length == 2).ToDictionary(parts => parts[0], parts => parts[1]) : [];
    }

    public bool IsCurrent(string name, string content) => stamps.GetValueOrDefault(name) == HashOf(content);

    public void Set(string name, string content)
    {
        stamps[name] = HashOf(content);
        File.WriteAllLines(path, stamps.Select(stamp => $"{stamp.Key} {stamp.Value}"));
    }

    private static string HashOf(string content) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(content)));
}
