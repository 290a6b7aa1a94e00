namespace Talmoria;

/// <summary>The colours in which buttons, ribbons, cards and bars exist.</summary>
public enum Tone
{
    /// <summary>The way on: play, claim, continue.</summary>
    Green,

    /// <summary>The other way: replay, upgrade, spend.</summary>
    Orange,

    /// <summary>Information, help and free things.</summary>
    Blue,
    Pink,
    Purple,
    Red,
    Gold,
    Mint,
    Grey,
}
