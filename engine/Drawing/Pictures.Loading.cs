namespace Talmoria.Engine;

public static partial class Pictures
{
    private sealed record Bundle(TexturePage[] Pages, Picture[] Pictures);

    private static readonly Dictionary<string, Bundle> Bundles = [];

    /// <summary>Whether pages of pictures are still on their way to the screen.</summary>
    public static bool IsLoading => PageLoader.IsLoading;

    /// <summary>How much of them is there, from 0 to 1.</summary>
    public static float LoadedPart => PageLoader.Progress;

    /// <summary>Bytes that the pages of all loaded bundles take, with their smaller copies.</summary>
    internal static long Memory => Bundles.Values.SelectMany(static bundle => bundle.Pages).Sum(static page => page.Width * (long)page.Height * 4 * 4 / 3);

    /// <summary>Makes the pictures of a content bundle known at once; what they show follows within the next frames. False when the bundle can't be read.</summary>
    public static bool Load(string bundle)
    {
        if (Bundles.ContainsKey(bundle)) return true;
        AtlasFile file;
        try
        {
            file = AtlasFile.Open(ContentFolder.File(bundle + ".atlas"));
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"the pictures of \"{bundle}\" can't be read: {exception.Message}");
            return false;
        }
        var pages = file.Pages.Select(static page => new TexturePage(page.Width, page.Height)).ToArray();
        Bundles[bundle] = new Bundle(pages, [.. file.Pictures.Select(picture => FromAtlas(picture, pages[picture.Page]))]);
        Learn(Bundles[bundle]);
        if (TexturePage.Device != null) PageLoader.Start(file, pages);
        return true;
    }

    /// <summary>Forgets the pictures of a content bundle and frees their memory.</summary>
    public static void Unload(string bundle)
    {
        if (!Bundles.Remove(bundle, out var gone)) return;
        foreach (var page in gone.Pages) page.Free();
        Known.Clear();
        foreach (var left in Bundles.Values) Learn(left);
    }

    [OnGameStart]
    private static void Reset()
    {
        BundleOf = null;
        foreach (var bundle in Bundles.Keys.ToArray()) Unload(bundle);
    }

    private static void Learn(Bundle bundle)
    {
        foreach (var picture in bundle.Pictures) Learn(picture);
    }

    internal static void Learn(Picture picture) => Known[picture.Name] = picture;

    private static Picture FromAtlas(AtlasPicture from, TexturePage page)
    {
        var units = 1 / (from.Scale * Picture.PixelsPerUnit);
        var (width, height) = ((float)from.FullWidth, (float)from.FullHeight);
        return new Picture
        {
            Name = from.Name,
            Page = page,
            Size = new Vector2(width, height) * units,
            Solid = new Rect(from.OffsetX / width, 1 - (from.OffsetY + from.Height) / height, from.Width / width, from.Height / height),
            Uv = new Rect((float)from.X / page.Width, (float)from.Y / page.Height, (float)from.Width / page.Width, (float)from.Height / page.Height),
            Slice = from.Slice is { } slice
                ? new Margins(slice.Left / Picture.PixelsPerUnit, slice.Top / Picture.PixelsPerUnit, slice.Right / Picture.PixelsPerUnit, slice.Bottom / Picture.PixelsPerUnit)
                : null,
            Taps = from.Taps,
        };
    }
}
