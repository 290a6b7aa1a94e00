/*
 * Plays a burst and a heart that pops up, stays a moment, then falls and fades at the place of a
 * lost order. Both hang on one helper object under the guest, which is destroyed at the end.
 */
namespace Talmoria;

/// <summary>Breaks where an order was that nobody brought in time.</summary>
internal static class BrokenHeart
{
    private const float Width = 130;
    private const float BurstSize = 2;
    private const float PopTime = 0.25f;
    private const float SeenTime = 0.75f;
    private const float FallTime = 0.35f;
    private const float FallHeight = 70;

    public static void Show(GameObject guest, Vector2 order)
    {
        var place = guest.Area("BrokenHeart", 0, 0, 0, 0);
        place.Position = order;
        place.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("TableTop", 20));
        Effects.Play("heart_lost", order, place).GameObject.LocalScale = new Vector2(BurstSize);
        var heart = place.Picture("stage/heart_broken", 0, 0, Width);
        heart.TakesTaps = false;
        heart.GameObject.LocalScale = new Vector2(0.4f);
        heart.GameObject.TweenScale(1, PopTime).Ease(Ease.OutBack);
        // Fall and fade start together after 0.25 + 0.75 = 1 second and end at 1.35, when the fade
        // removes the helper object.
        heart.GameObject.TweenLocalY(-FallHeight, FallTime).Ease(Ease.InQuad).Delay(PopTime + SeenTime);
        heart.TweenAlpha(0, FallTime).Delay(PopTime + SeenTime).OnDone(place.Destroy);
    }
}
