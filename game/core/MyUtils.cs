namespace Talmoria;

/// <summary>Keeps pictures from the network on the disk, under the digest of their address.</summary>
public static class MyUtils
{
    private const string Folder = "CachedImages/";

    public static string Md5Sum(string text) => Md5.Of(text);

    /// <summary>Keeps the PNG of an address.</summary>
    public static void CacheImage(byte[] png, string url) => DataFolder.Write(Folder + Md5Sum(url), png);

    /// <summary>The PNG of an address; null when it isn't there.</summary>
    public static byte[]? LoadImageCache(string url) => DataFolder.Read(Folder + Md5Sum(url));
}
