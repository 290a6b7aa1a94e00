using System.Globalization;

namespace Talmoria;

/// <summary>How often offers open by themselves: none before the player has settled in, and each one once a day. A new one shows itself once when it comes.</summary>
internal static class OfferPause
{
    /// <summary>The level of world 1 from which on offers open by themselves.</summary>
    public const int FirstLevel = 12;

    /// <summary>A new offer waits so many levels for a round that nothing else follows.</summary>
    private const int LevelsToWait = 7;

    private const string LastOffered = "Offered_";

    private static string Today => Clock.Now.Date.ToString("d", CultureInfo.InvariantCulture);

    /// <summary>Opens an offer, unless that has happened today.</summary>
    public static bool Open(string offer, Action<UIController> open)
    {
        if (GameData.OnGetLevel(1) < FirstLevel || StoredSettings.GetText(LastOffered + offer) == Today) return false;
        Show(offer, open);
        return true;
    }

    /// <summary>Opens an offer that the player has just come far enough for, once.</summary>
    /// <param name="offer">The stored setting that remembers it.</param>
    /// <param name="level">The level of world 1 at which it comes.</param>
    /// <param name="open">Opens it.</param>
    public static bool Introduce(string offer, int level, Action<UIController> open)
    {
        if (GameData.OnGetLevel(1) is var now && (now < level || now > level + LevelsToWait) || StoredSettings.Has(offer)) return false;
        StoredSettings.SetInt(offer, 1);
        Show(offer, open);
        return true;
    }

    /// <summary>Another offer of the same kind has begun.</summary>
    public static void Forget(string offer) => StoredSettings.Delete(LastOffered + offer);

    private static void Show(string offer, Action<UIController> open)
    {
        StoredSettings.SetText(LastOffered + offer, Today);
        if (UIController.Instance is { } popups) open(popups);
    }
}
