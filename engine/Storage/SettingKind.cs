namespace Talmoria.Engine;

/// <summary>The kinds of stored values; the numbers are part of the file format.</summary>
internal enum SettingKind
{
    Int = 1,
    Float = 2,
    Text = 3,
}
