namespace Talmoria.Engine;

/// <summary>One secret of the player, kept outside of all settings in a file that only the user can read.</summary>
public static class Credential
{
    private const string FileName = "credential";

    /// <summary>The secret; null when there is none.</summary>
    public static string? Read() => DataFolder.ReadText(FileName);

    public static bool Write(string secret) => DataFolder.Write(FileName, System.Text.Encoding.UTF8.GetBytes(secret), isSecret: true);

    public static void Delete() => DataFolder.Delete(FileName);
}
