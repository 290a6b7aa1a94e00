namespace Talmoria.Engine;

/// <summary>Addresses that come from tables and servers and are handed to the system.</summary>
internal static class Link
{
    /// <summary>Whether an address leads to a web page or a mail and can't start anything else.</summary>
    public static bool IsSafe(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var link) && (link.Scheme == Uri.UriSchemeHttp || link.Scheme == Uri.UriSchemeHttps || link.Scheme == Uri.UriSchemeMailto))
        {
            return true;
        }
        Log.Warning($"\"{address}\" is neither a web page nor a mail address and isn't opened");
        return false;
    }
}
