namespace Talmoria;

// Beginners get to know the buttons beside the map one after the other: each visit brings one more. A single offer is enough for them until level 12; from there on each level may bring another.
public sealed partial class ButtonMap
{
    private const int LastLevelOfBeginners = 13;
    private const int LastLevelWithOneOffer = 11;
    private const float TimeToLookUp = 0.6f;
    private const string Known = "MapButton_";

    private bool hasWelcomed;
    private int offers;

    private static bool IsKnown(MapButton button) => StoredSettings.Has(Known + button.Name);

    /// <summary>Whether a button that is due may be there. A new one comes with a hop.</summary>
    internal bool Welcomes(MapButton button, GameObject shown)
    {
        if (button.Edge is not (MapEdge.Left or MapEdge.Right)) return true;
        if (IsKnown(button)) return true;
        var (level, isOffer) = (GameData.OnGetLevel(1), button.Edge == MapEdge.Left);
        if (level <= LastLevelOfBeginners && (hasWelcomed || isOffer && offers >= Math.Max(1, level - LastLevelWithOneOffer + 1))) return false;
        hasWelcomed = true;
        if (isOffer) offers++;
        StoredSettings.SetInt(Known + button.Name, 1);
        foreach (var list in lists) list.OpenFor(shown);
        shown.LocalScale = Vector2.Zero;
        shown.TweenSequence().Then(shown.TweenScale(1.35f, 0.3f).Delay(TimeToLookUp)).Then(shown.TweenScale(0.9f, 0.15f)).Then(shown.TweenScale(1.15f, 0.15f)).Then(shown.TweenScale(1, 0.15f));
        return true;
    }
}
