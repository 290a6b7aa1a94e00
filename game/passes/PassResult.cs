namespace Talmoria;

/// <summary>What the last level has meant for the season.</summary>
public enum PassResult
{
    None,
    WinFirst,
    WinSecond,
    LoseFirst,
    LoseSecond,
    LoseDefault,
}
