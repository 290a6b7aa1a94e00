namespace Talmoria;

/// <summary>The screen of the bonus pass.</summary>
public sealed partial class BonusPassController : PopupBase
{
    /// <summary>The tier that the player has reached.</summary>
    public static int Level { get; set; }

    [OnGameStart]
    private static void Reset() => Level = 0;
}
