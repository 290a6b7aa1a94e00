using System.Text;

namespace Talmoria;

/// <summary>What other players are called on the screen.</summary>
public static class CookName
{
    /// <summary>The name that a player has chosen; who has none, or one in letters that this machine lacks, goes by a number.</summary>
    public static string Of(int id, string chosen) => IsReadable(chosen) ? chosen : id > 0 ? $"Chef{id}" : "Chef";

    // A picture beside the letters may be missing.
    private static bool IsReadable(string name)
    {
        var letters = string.Concat(name.EnumerateRunes().Where(Rune.IsLetterOrDigit));
        return TextStyles.CanWrite(letters.Length > 0 ? letters : name) && name.Length > 0;
    }
}
