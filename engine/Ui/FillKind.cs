namespace Talmoria.Engine;

/// <summary>How an image shows only a part of its picture.</summary>
public enum FillKind
{
    None,
    Horizontal,
    Vertical,
    Radial,
}
