namespace Talmoria.Engine;

/// <summary>Secrets of the player, kept outside of all settings in files that only the user can read.</summary>
public static class Credential
{
    /// <summary>The key to the player's account in the social network.</summary>
    public const string Account = "credential";

    /// <summary>What proves this machine to the game server.</summary>
    public const string Device = "device-secret";

    /// <summary>A secret; null when there is none.</summary>
    public static string? Read(string name = Account) => DataFolder.ReadText(name);

    public static bool Write(string secret, string name = Account) => DataFolder.Write(name, System.Text.Encoding.UTF8.GetBytes(secret), isSecret: true);

    public static void Delete(string name = Account) => DataFolder.Delete(name);
}
