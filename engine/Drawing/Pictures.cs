namespace Talmoria.Engine;

/// <summary>All loaded pictures by name.</summary>
public static partial class Pictures
{
    private static readonly Dictionary<string, Picture> Known = new(StringComparer.Ordinal);

    /// <summary>Tells which content bundle holds a picture or rig that isn't known yet, so that it is loaded when it is first asked for.</summary>
    public static Func<string, string?>? BundleOf { get; set; }

    /// <summary>The picture of this name; a visible placeholder and a log line when there is none.</summary>
    public static Picture Get(string name)
    {
        if (Find(name) is { } picture) return picture;
        Log.WarningOnce($"there is no picture \"{name}\"");
        return Missing;
    }

    /// <summary>The picture of this name, or null.</summary>
    public static Picture? Find(string name)
    {
        if (Known.TryGetValue(name, out var picture)) return picture;
        if (BundleOf?.Invoke(name) is { } bundle) Engine.Bundles.Load(bundle);
        return Known.GetValueOrDefault(name);
    }
}
