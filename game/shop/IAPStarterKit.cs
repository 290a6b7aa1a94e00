namespace Talmoria;

/// <summary>Offers the kits for new players.</summary>
public sealed partial class IAPStarterKit : PopupBase
{
    /// <summary>1 when the map shows the way to it.</summary>
    public static int OpenStarterKit { get; set; }

    [OnGameStart]
    private static void Reset() => OpenStarterKit = 0;
}
