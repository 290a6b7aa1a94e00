namespace Talmoria.Engine;

/// <summary>What can be wrong with the stored settings.</summary>
public enum StorageTrouble
{
    None,

    /// <summary>A file couldn't be used and was set aside; the game goes on with the other one, or anew.</summary>
    SaveSetAside,

    /// <summary>What the player does now is lost when the game ends.</summary>
    NothingStored,
}
