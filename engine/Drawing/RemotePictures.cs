namespace Talmoria.Engine;

/// <summary>Small round pictures from the network, the faces of players: each is fetched once, kept as a file, and made once in each run.</summary>
public static class RemotePictures
{
    private const int LongestSide = 192;

    private static readonly Dictionary<string, Picture> Known = new(StringComparer.Ordinal);
    private static readonly Dictionary<string, List<Action<Picture>>> Awaited = new(StringComparer.Ordinal);

    /// <summary>
    /// Hands over the picture of an address, which is kept under this name in the data folder. Nothing comes when it can't be had; the next request then
    /// tries again.
    /// </summary>
    public static void Get(string address, string file, Action<Picture> done)
    {
        if (Known.TryGetValue(file, out var known))
        {
            done(known);
        }
        else if (Awaited.TryGetValue(file, out var others))
        {
            others.Add(done);
        }
        else
        {
            Awaited[file] = [done];
            if (DataFolder.Read(file) is { } kept) Make(file, kept, () => Fetch(address, file));
            else Fetch(address, file);
        }
    }

    /// <summary>Forgets all pictures and frees their memory; their files stay.</summary>
    [OnGameStart]
    public static void Clear()
    {
        Known.Clear();
        Awaited.Clear();
        Pictures.FreeShared();
    }

    private static void Fetch(string address, string file) => Services.Web.Send(new WebRequest(address), reply =>
    {
        if (reply.IsSuccess) Make(file, reply.Content, () => Awaited.Remove(file), () => DataFolder.Write(file, reply.Content));
        else Awaited.Remove(file);
    });

    private static void Make(string file, byte[] content, Action failed, Action? made = null)
    {
        var requests = Awaited.GetValueOrDefault(file);
        Pictures.Decode(file, content, LongestSide, picture =>
        {
            // Who has logged out in the meantime sees nothing more of others.
            if (requests == null || Awaited.GetValueOrDefault(file) != requests) return;
            if (picture == null)
            {
                failed();
                return;
            }
            made?.Invoke();
            Awaited.Remove(file);
            Known[file] = picture;
            foreach (var done in requests) GameLoop.Safely(() => done(picture), $"picture \"{file}\"");
        }, true);
    }
}
