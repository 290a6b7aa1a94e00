/*
 * Turns four events of the bus into things that rise and fly to the top bar, where they count
 * towards the goal of the level. Paid and served dishes pass through PopAndFly and likes through
 * FlyLike; both routines end in EffectCV, which flies the thing, reports its value and destroys
 * it. Tips go their own way: the tip object runs its own animation, and its arrival reports the
 * coins in a level for coins. The routines pause between steps, so they check after each wait that
 * their object is still alive.
 */
namespace Talmoria;

// What rises from guests and dishes and flies to the goal of the level.
public sealed partial class GameController
{
    private const float PopTime = 0.05f;
    private const float FlightTime = 0.35f;

    /// <summary>
    /// Multiples of the picture's own size. Five steps of 0.05 seconds take 0.25, and the closing 1
    /// brings the picture back to rest.
    /// </summary>
    private static readonly float[] PopSizes = [1.15f, 0.9f, 1.05f, 0.95f, 1];
    /// <summary>
    /// Four steps of 0.2 seconds fill the 0.8 that FlyLike waits before the flight; a change here
    /// needs the same change there.
    /// </summary>
    private static readonly float[] LikeSizes = [2.2f, 1.7f, 1.9f, 1];

    private static readonly string[] GoalTrails = [EffectName.EffectFollowLineV2, EffectName.EffectLineLight];

    /// <summary>Where the last tip lay.</summary>
    public Vector2 positionTips;

    /// <summary>That tip itself.</summary>
    public GameObject? objTips;

    private void ListenToGoals()
    {
        var bus = EventDispatcher.Instance;
        bus.AddListener(EventName.InitCoinTips, InitCoinTips);
        bus.AddListener(EventName.InitCoinPrice, InitCoinPriceFood);
        bus.AddListener(EventName.InitDishDW, InitDishDW);
        bus.AddListener(EventName.FlyLikeGameplay, InitLikeFly);
    }

    /// <summary>A guest has left a tip.</summary>
    private void InitCoinTips(EventName key, object? data)
    {
        // Place comes last in the test, so that data of another shape leaves no object behind in
        // the canvas.
        if (data is not (int coins, Vector2 place, bool isPosMachine) || Place(ItemCoinTipDW.Path, place) is not { } made) return;
        var tip = made.Get<ItemCoinTipDW>()!;
        tip.txtNumCoinTips.Text = $"+{coins}";
        GameSetting.Coins_Tip += coins;
        positionTips = place;
        objTips = made;
        AudioManage.instance.PlayGetCoins();
        made.SetActive(true);
        tip.imgCoin.GameObject.SetActive(false);
        // The tip is added to Coins_Tip at once, but the goal hears of it only when the coin
        // arrives.
        if (GameSetting.Type_Level == LevelGoal.Coins) tip.Arrived = () => EventDispatcher.Instance.Dispatch(EventName.CompCoinFoodGamePlay, coins);
        TopBar.instance?.Advice.TellTips();
        tip.RunAnimCoinTips(coins < 2, isPosMachine);
        MoreTutorialBase.Begin(TypeMoreTutorial.TutorialTips);
    }

    /// <summary>A dish was paid.</summary>
    private void InitCoinPriceFood(EventName key, object? data)
    {
        if (data is not (int price, Vector2 place) || Place(ItemCoinTipDW.Path, place) is not { } made) return;
        var coin = made.Get<ItemCoinTipDW>()!;
        coin.ShowPrice();
        StartRoutine(PopAndFly(made, coin.imgCoin.GameObject, price));
    }

    /// <summary>A dish was served.</summary>
    private void InitDishDW(EventName key, object? data)
    {
        if (data is not Vector2 place || Place(ItemPlusDishDW.Path, place) is not { } made) return;
        StartRoutine(PopAndFly(made, made.Get<ItemPlusDishDW>()!.imgDish.GameObject, 1));
    }

    /// <summary>A guest gives a like.</summary>
    private void InitLikeFly(EventName key, object? data)
    {
        if (data is not GameObject like || Scenes.Find("Canvas") is not { } canvas) return;
        var flying = like.Clone();
        flying.SetParent(canvas);
        flying.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("Popup", 2));
        // Set after the new parent, so that the copy starts exactly where the like is; the like
        // itself stays with its owner.
        flying.Position = like.Position;
        flying.SetActive(true);
        StartRoutine(FlyLike(flying));
    }

    /// <summary>
    /// Gives null when the scene has no canvas or the template makes nothing, and the callers then
    /// drop the event.
    /// </summary>
    private static GameObject? Place(string template, Vector2 place)
    {
        if (Scenes.Find("Canvas") is not { } canvas || Templates.Create(template, canvas) is not { } made) return null;
        made.Position = place;
        return made;
    }

    private static IEnumerator<Wait> PopAndFly(GameObject effect, GameObject picture, int value)
    {
        yield return Wait.Seconds(StatusObject.EatingTime);
        if (!Alive(effect)) yield break;
        var size = picture.LocalScale;
        // The size had to be read before this, because the pops multiply it and would otherwise
        // stay at zero.
        picture.LocalScale = Vector2.Zero;
        effect.SetActive(true);
        picture.SetActive(true);
        var pop = picture.TweenSequence();
        foreach (var part in PopSizes) pop = pop.Then(picture.TweenScale(size * part, PopTime).Ease(Ease.Linear));
        yield return Wait.Seconds(StatusObject.SignTime);
        if (!Alive(effect)) yield break;
        effect.Get<ItemPlusDishDW>()?.txtNumDish.GameObject.SetActive(false);
        EffectCV(effect, picture, value);
    }

    private static IEnumerator<Wait> FlyLike(GameObject like)
    {
        var size = like.LocalScale;
        yield return Wait.Seconds(0.3f);
        if (!Alive(like)) yield break;
        like.LocalPosition -= new Vector2(0, 15);
        var growth = like.TweenSequence();
        foreach (var part in LikeSizes) growth = growth.Then(like.TweenScale(size * part, 0.2f));
        yield return Wait.Seconds(0.8f);
        if (Alive(like)) EffectCV(like, like, 1);
    }

    /// <summary>Flies to the top bar and counts there.</summary>
    private static void EffectCV(GameObject effect, GameObject moving, int value)
    {
        if (TopBar.instance is not { } bar) return;
        // Both ends are read once, at take-off, so the flight doesn't follow a counter that moves
        // meanwhile.
        var (start, end) = (moving.Position, bar.posEffect.Position);
        var sorting = moving.GetOrAdd<Sorting>();
        (sorting.Layer, sorting.Order) = ("Popup", 4);
        foreach (var trail in GoalTrails) EffectController.Instance.Accompany(trail, moving, FlightTime);
        moving.TweenFloat(0, 1, FlightTime, part => moving.Position = FlyPath.Rise(start, end, part)).OnDone(() =>
        {
            EffectController.Instance.RunEffect(bar.posEffect, EffectName.EffectPoinLight, static () => { }, true);
            // The goal of the level alone decides whether the value is reported: a dish or a like
            // brings 1, a paid dish its price.
            if (GameSetting.Type_Level is LevelGoal.Coins or LevelGoal.Dishes or LevelGoal.Likes) EventDispatcher.Instance.Dispatch(EventName.CompCoinFoodGamePlay, value);
            effect.Destroy();
        });
    }
}
