namespace Talmoria;

/// <summary>Thanks the player for an update.</summary>
public sealed partial class ThankUpdateVersion : PopupBase
{
    /// <summary>The reward.</summary>
    public static ItemThankUpdate item { get; set; } = null!;

    [OnGameStart]
    private static void Reset() => item = new ItemThankUpdate();
}
