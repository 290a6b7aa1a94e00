/*
 * Decides whether a due button may appear, and greets it. Buttons away from the two sides are let
 * in at once. One at a side that isn't known yet must be admitted by MapNewcomers, and at the left
 * also fit the limit of offers, before it hops in.
 */
namespace Talmoria;

// A single offer is enough for beginners until level 12; from there on each level may bring another.
public sealed partial class ButtonMap
{
    private const int LastLevelWithOneOffer = 11;
    private const int LastLevelWithFewOffers = 13;
    private const float TimeToLookUp = 0.6f;

    /// <summary>
    /// Counts the new buttons that this ButtonMap has let in at the left edge; known ones don't add
    /// to it.
    /// </summary>
    private int offers;

    /// <summary>
    /// Level 11 gives 1, level 12 gives 12 - 11 + 1 = 2, level 13 gives 3, and from level 14 on
    /// there is no limit.
    /// </summary>
    private static int MostOffers => GameData.OnGetLevel(1) switch
    {
        <= LastLevelWithOneOffer => 1,
        <= LastLevelWithFewOffers and var level => level - LastLevelWithOneOffer + 1,
        _ => int.MaxValue,
    };

    /// <summary>Whether a button that is due may be there. A new one comes with a hop.</summary>
    internal bool Welcomes(MapButton button, GameObject shown)
    {
        if (button.Edge is not (MapEdge.Left or MapEdge.Right))
        {
            if (button.Level > 1 || button.Title.Length > 0) MapNewcomers.Introduce(button.Name);
            MapGreeting.Offer(button.Name, shown, button.Title, Vector2.UnitY);
            return true;
        }
        if (!MapNewcomers.IsKnown(button.Name))
        {
            var isOffer = button.Edge == MapEdge.Left;
            if (isOffer && offers >= MostOffers || !MapNewcomers.Admits(button.Name, button.Level > 1)) return false;
            if (isOffer) offers++;
            foreach (var list in lists) list.Introduce(shown);
            HopIn(shown);
        }
        // For a button folded away InView returns the arrow, so no greeting is offered for it. The
        // direction points from the edge inwards.
        if (InView(button.Name) == shown) MapGreeting.Offer(button.Name, shown, button.Title, button.Edge == MapEdge.Left ? Vector2.UnitX : -Vector2.UnitX);
        return true;
    }

    /// <summary>
    /// The button stays at size zero for 0.6 seconds, then takes 0.3 + 3 * 0.15 = 0.75 seconds to
    /// settle at full size.
    /// </summary>
    private static void HopIn(GameObject shown)
    {
        shown.LocalScale = Vector2.Zero;
        shown.TweenSequence().Then(shown.TweenScale(1.35f, 0.3f).Delay(TimeToLookUp)).Then(shown.TweenScale(0.9f, 0.15f)).Then(shown.TweenScale(1.15f, 0.15f)).Then(shown.TweenScale(1, 0.15f));
    }
}
