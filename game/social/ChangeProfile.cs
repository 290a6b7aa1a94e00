namespace Talmoria;

/// <summary>Lets players choose how they appear to others.</summary>
public sealed partial class ChangeProfile : PopupBase
{
    /// <summary>How many avatars and frames there are.</summary>
    public static int CountAvatar { get; set; }

    public static int CountFrame { get; set; }

    [OnGameStart]
    private static void Reset() => (CountAvatar, CountFrame) = (0, 0);
}
