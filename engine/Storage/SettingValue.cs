using System.Text;

namespace Talmoria.Engine;

/// <summary>A stored value with its kind; only the same kind reads it back.</summary>
internal readonly record struct SettingValue(SettingKind Kind, int Number, string? Text)
{
    public static SettingValue Of(int value) => new(SettingKind.Int, value, null);

    public static SettingValue Of(float value) => new(SettingKind.Float, BitConverter.SingleToInt32Bits(value), null);

    // Half a letter can't be stored: it would come back as another one, and the whole file would count as damaged.
    public static SettingValue Of(string value) =>
        new(SettingKind.Text, 0, value.AsSpan().ContainsAnyInRange('\uD800', '\uDFFF') ? Encoding.UTF8.GetString(Encoding.UTF8.GetBytes(value)) : value);
}
