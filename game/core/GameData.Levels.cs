namespace Talmoria;

public static partial class GameData
{
    private const int LastOfWorld1 = 90;
    private const int LastOfWorld2 = 130;

    /// <summary>Whether a level is open; it is counted through all worlds.</summary>
    public static bool CheckUnlockLevel(int lvUnlock) => lvUnlock switch
    {
        > LastOfWorld1 + LastOfWorld2 => OnGetLevel(3) >= lvUnlock - LastOfWorld1 - LastOfWorld2,
        > LastOfWorld1 => OnGetLevel(2) >= lvUnlock - LastOfWorld1,
        _ => OnGetLevel(1) >= lvUnlock,
    };
}
