using System.Reflection;
using System.Security.Cryptography;

namespace Talmoria.ContentTool;

/// <summary>Tells whether code that renders something has changed. The build embeds that code for this purpose.</summary>
internal static class CodeHash
{
    /// <summary>The hash of all code below a folder of this project.</summary>
    public static byte[] Of(string folder)
    {
        var assembly = Assembly.GetExecutingAssembly();
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var name in assembly.GetManifestResourceNames().Where(name => name.StartsWith(folder, StringComparison.Ordinal)).Order(StringComparer.Ordinal))
        {
            using var code = assembly.GetManifestResourceStream(name)!;
            hash.AppendData(SHA256.HashData(code));
        }
        return hash.GetHashAndReset();
    }
}
