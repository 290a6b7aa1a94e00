namespace Talmoria.Engine;

/// <summary>One number for many settings, by which damaged ones are noticed.</summary>
internal static class SettingDigest
{
    private const uint Start = 2166136261;
    private const uint Prime = 16777619;

    /// <summary>The number of these settings, in whatever order they come; never 0.</summary>
    public static int Of(Dictionary<string, SettingValue> values)
    {
        var sum = 0u;
        foreach (var (key, value) in values)
        {
            var digest = Add(Add(Start, key), (uint)value.Kind);
            sum += value.Text == null ? Add(digest, (uint)value.Number) : Add(digest, value.Text);
        }
        return sum == 0 ? 1 : (int)sum;
    }

    private static uint Add(uint digest, string text)
    {
        foreach (var letter in text) digest = Add(digest, letter);
        return digest;
    }

    private static uint Add(uint digest, uint value) => (digest ^ value) * Prime;
}
