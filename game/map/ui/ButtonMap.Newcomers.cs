namespace Talmoria;

// Beginners get to know the buttons beside the map one after the other: each visit brings one more.
public sealed partial class ButtonMap
{
    private const int LastLevelOfBeginners = 13;
    private const float TimeToLookUp = 0.6f;

    private bool hasWelcomed;

    /// <summary>Whether a button that is due may be there. A new one comes with a hop.</summary>
    internal bool Welcomes(MapButton button, GameObject shown)
    {
        if (button.Edge is not (MapEdge.Left or MapEdge.Right)) return true;
        var known = $"MapButton_{button.Name}";
        if (StoredSettings.Has(known)) return true;
        if (hasWelcomed && GameData.OnGetLevel(1) <= LastLevelOfBeginners) return false;
        hasWelcomed = true;
        StoredSettings.SetInt(known, 1);
        shown.LocalScale = Vector2.Zero;
        shown.TweenSequence().Then(shown.TweenScale(1.35f, 0.3f).Delay(TimeToLookUp)).Then(shown.TweenScale(0.9f, 0.15f)).Then(shown.TweenScale(1.15f, 0.15f)).Then(shown.TweenScale(1, 0.15f));
        return true;
    }
}
