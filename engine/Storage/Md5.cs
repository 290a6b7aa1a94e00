using System.Security.Cryptography;
using System.Text;

namespace Talmoria.Engine;

/// <summary>MD5 digests as 32 lower-case hexadecimal digits: names for files, no protection.</summary>
public static class Md5
{
    /// <summary>The digest of the text's UTF-8 bytes.</summary>
    public static string Of(string text) => Of(Encoding.UTF8.GetBytes(text));

    /// <summary>The digest of these bytes.</summary>
    public static string Of(ReadOnlySpan<byte> bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));
}
