namespace Talmoria;

/// <summary>Brings rewards to their counters. Those that have no counter fly into a bag in the corner, which appears for them.</summary>
internal sealed class RewardBag
{
    private const float FadeTime = 0.3f;

    private readonly Image bag;

    public RewardBag(GameObject root)
    {
        bag = root.Picture("ui/button/backpack", 0, 0, 96);
        bag.GameObject.Anchor = new Vector2(1, 0);
        bag.GameObject.AnchoredPosition = new Vector2(-80, 80);
        bag.GameObject.SetActive(false);
    }

    public void Collect(ItemRewardIAP2020 card, Action arrived)
    {
        if (RewardFlight.CounterOf(card.Type) is { } counter)
        {
            RewardFlight.Fly(card, counter, arrived);
            return;
        }
        bag.GameObject.SetActive(true);
        RewardFlight.Fly(card, bag.GameObject.Position, () =>
        {
            bag.Bounce(1.1f);
            arrived();
        });
    }

    /// <summary>Lets the bag go at the end of this time.</summary>
    public void FadeAtEnd(float seconds) => bag.TweenAlpha(0, FadeTime).Delay(Math.Max(0, seconds - FadeTime));
}
