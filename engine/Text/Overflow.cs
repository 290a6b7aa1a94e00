namespace Talmoria.Engine;

/// <summary>What happens to a text that is larger than its rectangle.</summary>
public enum Overflow
{
    /// <summary>All of it is shown, beyond the rectangle.</summary>
    Show,

    /// <summary>It ends with "…" where the rectangle ends.</summary>
    Shorten,
}
