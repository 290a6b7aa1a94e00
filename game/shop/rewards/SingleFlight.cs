namespace Talmoria;

/// <summary>Brings a single reward from where it is shown to its counter; what has none goes into a bag.</summary>
internal static class SingleFlight
{
    private const float FlyTime = 0.35f;
    private const float BagStays = 0.5f;

    public static void Fly(GameObject shown, REWARD_TYPE type, GameObject screen)
    {
        var copy = shown.Clone(screen);
        copy.Position = shown.Position;
        copy.Add<Sorting>(static sorting => sorting.Layer = "Warning");
        copy.Area("Trail", 0, 0, 1, 1).Add<Effect>(effect => effect.DataName = type switch
        {
            REWARD_TYPE.Coins => "trail_gold",
            REWARD_TYPE.Gems => "trail_gem",
            REWARD_TYPE.Heart or REWARD_TYPE.HeartIntiny => "trail_red",
            _ => "trail_blue",
        });
        if (type == REWARD_TYPE.Coins) AudioManage.instance.PlayClickCoin();
        else AudioManage.instance.PlayClickGem();
        var bag = RewardFlight.CounterOf(type) == null ? OpenBag(screen) : null;
        var target = RewardFlight.CounterOf(type) ?? bag!.Position;
        if (bag == null) RewardFlight.Shower(type, shown.Position, target);
        copy.TweenScale(0.7f, FlyTime).Ease(Ease.Linear);
        EffectController.Instance.MoveFood(copy, copy.Position, target, -1, FlyTime, () =>
        {
            RewardFlight.Land(type);
            bag?.Get<Image>()!.Bounce(1.1f);
            bag?.TweenWait(BagStays).OnDone(bag.Destroy);
        }, true);
    }

    private static GameObject OpenBag(GameObject screen)
    {
        var bag = screen.Picture("ui/button/backpack", 0, 0, 96).GameObject;
        bag.Anchor = new Vector2(1, 0);
        bag.AnchoredPosition = new Vector2(-80, 80);
        bag.Add<Sorting>(static sorting => sorting.Layer = "Warning");
        bag.LocalScale = Vector2.Zero;
        bag.TweenScale(1, 0.2f).Ease(Ease.OutBack);
        return bag;
    }
}
