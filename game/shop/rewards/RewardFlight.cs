namespace Talmoria;

/// <summary>Brings shown rewards to the counters that they belong to.</summary>
internal static class RewardFlight
{
    /// <summary>How long a reward is on its way.</summary>
    public const float FlyTime = 0.35f;

    private const float Radius = -3;
    private const float FadeTime = 0.3f;
    private const int Pieces = 6;
    private const float PieceDelay = 0.05f;
    private const float Spread = 56;
    private const float Rise = 90;

    /// <summary>The counter of hearts, coins or gems that is in view; null for all else.</summary>
    public static Vector2? CounterOf(REWARD_TYPE type)
    {
        var strip = MiniTopbar.Instance is { show: true } shown ? shown : null;
        var bar = TopBarMap.Instance is { Showing: true } inView ? inView : null;
        var icon = type switch
        {
            REWARD_TYPE.Heart or REWARD_TYPE.HeartIntiny => strip is { showingHeart: true } ? strip.imgHeart : bar?.imgHeart,
            REWARD_TYPE.Coins => strip?.imgCoin ?? bar?.imgCoins,
            REWARD_TYPE.Gems => strip?.imgGem ?? bar?.imgGems,
            _ => null,
        };
        return icon?.GameObject.Position;
    }

    /// <summary>Lets a card's picture fly to a place and tells when it has arrived.</summary>
    public static void Fly(ItemRewardIAP2020 card, Vector2 target, Action arrived)
    {
        Leave(card);
        Shower(card.Type, card.Icon.GameObject.Position, target);
        EffectController.Instance.MoveFood(card.Icon.GameObject, card.Icon.GameObject.Position, target, Radius, FlyTime, () =>
        {
            card.OffEffectStar();
            card.Icon.TweenAlpha(0, 0.1f);
            Land(card.Type);
            arrived();
        }, false);
    }

    /// <summary>Lets a reward fly from its picture, or out of that of something else, to its counter; what has none in view rises and fades.</summary>
    public static void FlyFrom(Image icon, REWARD_TYPE type, GameObject layer, string? picture = null)
    {
        if (type == REWARD_TYPE.Coins) AudioManage.instance.PlayClickCoin();
        else AudioManage.instance.PlayClickGem();
        var flier = layer.Icon(picture ?? icon.PictureName, 0, 0, icon.GameObject.Size.X, icon.GameObject.Size.Y);
        flier.GameObject.Position = icon.GameObject.Position;
        if (CounterOf(type) is { } target)
        {
            EffectController.Instance.MoveFood(flier.GameObject, flier.GameObject.Position, target, Radius, FlyTime, () => Land(type), true);
            return;
        }
        flier.GameObject.Add<CoinGemEffect>(effect => (effect.Icon, effect.Landed) = (flier, flier.GameObject.Destroy)).FadEffect(flier.GameObject.LocalPosition.Y + Rise);
        RefreshCounters();
    }

    /// <summary>Fades a card whose reward has no counter in view.</summary>
    public static void Fade(ItemRewardIAP2020 card)
    {
        Leave(card);
        card.Icon.TweenAlpha(0, FadeTime).Ease(Ease.Linear);
        RefreshCounters();
    }

    /// <summary>Counts to what the player owns now.</summary>
    public static void RefreshCounters()
    {
        MiniTopbar.Instance?.UpdateTopbar(true, true, true, true);
        TopBarMap.Instance?.UpdateCoinsGemEffect();
    }

    /// <summary>Coins, gems and hearts come in plenty: small ones burst out and follow the large one.</summary>
    public static void Shower(REWARD_TYPE type, Vector2 from, Vector2 target)
    {
        var name = type switch { REWARD_TYPE.Coins => EffectName.CoinFly, REWARD_TYPE.Gems => EffectName.GemFly, REWARD_TYPE.HeartIntiny => EffectName.intHeartFly, _ => null };
        if (name == null) return;
        for (var i = 1; i <= Pieces; i++)
        {
            var start = from + Vector2.Transform(new Vector2(0, Spread), Matrix3x2.CreateRotation(MathF.Tau * i / Pieces));
            EffectController.Instance.GameObject.TweenWait(i * PieceDelay).OnDone(() =>
                EffectController.Instance.MoveEffectDuration(name, start, target, Radius, FlyTime, () => Answer(type), false, false, false));
        }
    }

    private static void Leave(ItemRewardIAP2020 card)
    {
        if (card.Type == REWARD_TYPE.Coins) AudioManage.instance.PlayClickCoin();
        else AudioManage.instance.PlayClickGem();
        card.txtNumber.GameObject.SetActive(false);
        card.txtHeart.GameObject.SetActive(false);
        card.OffEffectStar();
        card.SetColorLine();
        card.OnActiveEffectLine();
        card.GameObject.Get<Image>()?.TweenAlpha(0, FadeTime);
        card.Light?.TweenAlpha(0, FadeTime);
        card.Caption?.TweenAlpha(0, FadeTime);
        card.Icon.GameObject.TweenScale(0.7f, FlyTime).Ease(Ease.Linear);
    }

    /// <summary>Lets the counter answer a reward that has arrived.</summary>
    public static void Land(REWARD_TYPE type)
    {
        if (type == REWARD_TYPE.Coins) AudioManage.instance.PlayRunCoin();
        else AudioManage.instance.PlayRunGem();
        RefreshCounters();
        Answer(type);
    }

    private static void Answer(REWARD_TYPE type)
    {
        var answer = type switch
        {
            REWARD_TYPE.Heart or REWARD_TYPE.HeartIntiny => EventName.PlusHeart,
            REWARD_TYPE.Coins => EventName.AnimCoinTopbar,
            REWARD_TYPE.Gems => EventName.AnimGemTopbar,
            _ => EventName.UpdateQuatinyBoost,
        };
        EventDispatcher.Instance.Dispatch(answer, null);
    }
}
