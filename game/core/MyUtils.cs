namespace Talmoria;

/// <summary>Names files by the digest of an address, and reads and writes pictures so named.</summary>
public static class MyUtils
{
    private const string Folder = "CachedImages/";

    public static string Md5Sum(string text) => Md5.Of(text);

    /// <summary>Keeps the picture file of an address.</summary>
    public static void CacheImage(byte[] png, string url) => DataFolder.Write(Folder + Md5Sum(url), png);

    /// <summary>The picture of an address; null when it isn't there.</summary>
    public static Picture? LoadImageCache(string url) => IOUtils.LoadSpriteFromCache(Folder + Md5Sum(url));
}
