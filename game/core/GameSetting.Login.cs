namespace Talmoria;

public static partial class GameSetting
{
    /// <summary>Whether players can sign in to the social network: 0 hides all ways to it.</summary>
    public static int OpenLoginFb { get; set; }

    [OnGameStart]
    private static void ResetLogin() => OpenLoginFb = 0;
}
