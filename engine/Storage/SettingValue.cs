namespace Talmoria.Engine;

/// <summary>A stored value with its kind; only the same kind reads it back.</summary>
internal readonly record struct SettingValue(SettingKind Kind, int Number, string? Text)
{
    public static SettingValue Of(int value) => new(SettingKind.Int, value, null);

    public static SettingValue Of(float value) => new(SettingKind.Float, BitConverter.SingleToInt32Bits(value), null);

    public static SettingValue Of(string value) => new(SettingKind.Text, 0, value);
}
