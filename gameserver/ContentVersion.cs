using System.Security.Cryptography;

namespace Talmoria.GameServer;

/// <summary>Tells by their content whether two games have the same tables.</summary>
public static class ContentVersion
{
    /// <summary>The version of the tables in a content folder.</summary>
    public static string OfTables(string contentFolder)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in Directory.GetFiles(Path.Combine(contentFolder, "tables"), "*.json").Order(StringComparer.Ordinal))
        {
            hash.AppendData(System.Text.Encoding.UTF8.GetBytes(Path.GetFileName(file)));
            hash.AppendData(File.ReadAllBytes(file));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset())[..16];
    }
}
