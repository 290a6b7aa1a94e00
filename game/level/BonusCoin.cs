namespace Talmoria;

/// <summary>
/// Once in a level a happy guest tosses a little bag of coins onto the counter: no coin, which would fly to the others by itself. Whoever sees it in time
/// and has a hand free has earned it.
/// </summary>
public sealed class BonusCoin : Component
{
    internal const int Bonus = 5;
    private const int LastLevelWithout = 2;

    /// <summary>So long a hand shows beginners that it wants to be taken.</summary>
    private const int LastLevelWithHand = 6;
    private const int Earliest = 15;
    private const int LatestAfter = 20;
    private const float Patience = 11;
    private const float TossHeight = 190;
    private const float TossTime = 0.7f;
    private const float HopHeight = 34;
    private const float HopTime = 0.35f;
    private const float WiggleAngle = 14;
    private const float WiggleTime = 0.16f;
    private const float LeaveTime = 0.35f;

    /// <summary>So long its star flies to the bar when the round ends.</summary>
    internal const float TimeToSee = 0.8f;

    /// <summary>Who takes it at the last moment still sees it fly to the bar.</summary>
    private const float LongestFlight = 1.8f;

    /// <summary>Where a guest has the hands, counted from the feet.</summary>
    private static readonly Vector2 Hands = new(0, 150);

    private const float Size = 52;
    private const float PictureSize = 60;
    private const float Reach = 82;
    private const float Step = 16;
    private const float WeightOfThings = 100;

    /// <summary>It rather lies farther from its guest than down between the machines.</summary>
    private const float WeightOfHeight = 4;

    /// <summary>The coin, and the amount beside it, which may rather lie on something than the coin.</summary>
    private static readonly Rect Room = new(-30, -30, 60, 60);
    private static readonly Rect AmountRoom = new(30, -20, 45, 40);

    /// <summary>It lies there, counted from its guest's feet, or at the next place where nothing else is tapped: beside the tip.</summary>
    private static readonly Vector2 BesideGuest = new(170, 56);

    private static readonly Rect Counter = new(-560, -300, 1120, 264);

    private float left;

    /// <summary>Takes the bag that still lies there when the last guest has gone; false when there is none.</summary>
    public static bool TakeLast()
    {
        if (GameLoop.Find<CoinsEffect>() is not { } coin) return false;
        coin.DestroyCoins();
        return true;
    }

    protected override void OnStart()
    {
        if (GameSetting.IDWorldMap == 1 && GameSetting.Num_Levels <= LastLevelWithout || !CoinsEffect.Counts) Destroy();
        else left = Earliest + GameSetting.Num_Levels * 7 % LatestAfter;
    }

    protected override void OnFrame()
    {
        if (GameSetting.LevelState != LevelState.Playing || GameSetting.isOnPause || TutorialManage.Instance is { isTutorial: true }) return;
        left -= Clock.Delta;
        if (left > 0 || GameSetting.LstCustomerCreate.Find(static guest => guest is { isServe: true, isLeave: false }) is not { } guest) return;
        Toss(guest.GameObject);
        Enabled = false;
    }

    private void Toss(GameObject guest)
    {
        if (TopBar.instance is not { } bar) return;
        var place = FreePlace(guest.LocalPosition + BesideGuest);
        var spot = GameObject.Area("BonusCoin", place.X, place.Y, 1, 1);
        spot.Add<Sorting>(sorting => sorting.Layer = "TableBottom");
        var star = spot.Area("Star", 0, 0, 1, 1);
        star.Add<Sorting>(sorting => (sorting.Layer, sorting.Order) = ("Popup", 4));
        star.Picture("ui/star", 0, 0, 56).GameObject.Add<StarEffect>();
        star.SetActive(false);
        var coin = spot.Area("Coin", 0, 0, Size, Size);
        var shine = coin.Picture("ui/chest/part_rays", 0, 0, 110);
        shine.GameObject.Add<Turning>();
        shine.Alpha = 0;
        var amount = coin.Fill("ui/pill", 32, 0, 84, 42, 0.7f).GameObject;
        var amountFade = amount.Add<CanvasGroup>();
        amountFade.Alpha = 0;
        var picture = coin.Icon("ui/level/coin_bag", 0, 0, PictureSize, PictureSize);
        // It lies on top, so a tap close to it means the coin.
        coin.Area("Reach", 0, 0, Reach, Reach).Add<Image>(static reach => reach.Color = Color.Clear);
        amount.Text($"+{Bonus}", 13, 1, 46, 34, 27, "Orange");
        coin.Add<CoinsEffect>(effect => (effect.bonus, effect.StarEffect, effect.Topbar) = (Bonus, star, bar.posEffect));
        AudioManage.instance.PlayGetCoins();
        coin.Position = guest.ToCanvas(Hands);
        var way = coin.LocalPosition;
        picture.GameObject.TweenRotation(way.X > 0 ? 720 : -720, TossTime + HopTime);
        coin.TweenFloat(0, 1, TossTime, part => coin.LocalPosition = FlyPath.Parabola(way, Vector2.Zero, TossHeight, part)).Ease(Ease.Linear).OnDone(() =>
        {
            coin.TweenLocalJump(Vector2.Zero, HopHeight, HopTime);
            shine.TweenAlpha(0.9f, HopTime);
            amountFade.TweenAlpha(1, HopTime);
            coin.Add<PlayPoin>(beat => (beat.timeDelay, beat.timeDie) = (HopTime, 0.5f));
            picture.GameObject.LocalRotation = -WiggleAngle;
            picture.GameObject.TweenRotation(WiggleAngle, WiggleTime).Loops(-1, true);
            if (GameSetting.IDWorldMap == 1 && GameSetting.Num_Levels <= LastLevelWithHand) PointFromAbove(coin);
        });
        StartRoutine(GoAway(spot, coin));
    }

    // Below it lies what is in use.
    private static void PointFromAbove(GameObject coin)
    {
        var pointer = AutoTutorial.Point(coin, default);
        pointer.LocalRotation = 180;
        pointer.Get<TapHand>()!.LetOthersFirst();
    }

    // Nobody wanted it while the level ran. It goes where it lies, so that it gets in nobody's way.
    private static IEnumerator<Wait> GoAway(GameObject spot, GameObject coin)
    {
        for (var left = Patience; left > 0; left -= GameSetting.isOnPause ? 0 : Clock.Delta) yield return Wait.Frame;
        coin.Get<PlayPoin>()?.Stop();
        coin.TweenScale(0, LeaveTime).Ease(Ease.InBack).OnDone(() => coin.SetActive(false));
        yield return Wait.Seconds(LongestFlight);
        spot.Destroy();
    }

    private Vector2 FreePlace(Vector2 wanted)
    {
        if (GameManage.Instance is not { } level) return wanted;
        var taken = SpeakingPlace.ThingsToTap(level).ToArray();
        var best = Vector2.Clamp(wanted, new Vector2(Counter.X, Counter.Y), new Vector2(Counter.Right, Counter.Top));
        var least = Weight(best);
        foreach (var place in Places())
        {
            if (Distance(place) < least && Weight(place) is var weight && weight < least) (best, least) = (place, weight);
        }
        return best;

        float Weight(Vector2 place) => WeightOfThings * Hidden(Room, place) + Hidden(AmountRoom, place) + Distance(place);

        float Distance(Vector2 place) => ((place - wanted) * new Vector2(1, WeightOfHeight)).Length();

        float Hidden(Rect part, Vector2 place)
        {
            var middle = GameObject.ToCanvas(place);
            var area = part with { X = middle.X + part.X, Y = middle.Y + part.Y };
            return taken.Sum(thing => thing.Intersect(area).Area);
        }
    }

    private static IEnumerable<Vector2> Places()
    {
        for (var x = Counter.X; x <= Counter.Right; x += Step)
        {
            for (var y = Counter.Y; y <= Counter.Top; y += Step) yield return new Vector2(x, y);
        }
    }
}
