namespace Talmoria;

/// <summary>Once in a level a coin drops onto the counter. Whoever sees it in time and has a hand free has earned it.</summary>
public sealed class BonusCoin : Component
{
    private const int Bonus = 5;
    private const int LastLevelWithout = 2;
    private const int Earliest = 15;
    private const int LatestAfter = 20;
    private const float Patience = 11;
    private const float FallHeight = 150;
    private const float FallTime = 0.6f;

    private const float Size = 52;
    private const float Reach = 82;
    private const float Room = 60;
    private const float Step = 16;
    private const float WeightOfThings = 10;

    /// <summary>It lies there, or at the next place where nothing else is tapped.</summary>
    private static readonly Vector2 UsualPlace = new(478, -56);

    private static readonly Rect Counter = new(-560, -300, 1120, 264);

    private float left;

    protected override void OnStart()
    {
        if (GameSetting.IDWorldMap == 1 && GameSetting.Num_Levels <= LastLevelWithout || !CoinsEffect.Counts) Destroy();
        else left = Earliest + GameSetting.Num_Levels * 7 % LatestAfter;
    }

    protected override void OnFrame()
    {
        if (GameSetting.LevelState != LevelState.Playing || GameSetting.isOnPause || TutorialManage.Instance is { isTutorial: true }) return;
        left -= Clock.Delta;
        if (left > 0) return;
        Drop();
        Destroy();
    }

    private void Drop()
    {
        if (TopBar.instance is not { } bar) return;
        var place = FreePlace();
        var spot = GameObject.Area("BonusCoin", place.X, place.Y, 1, 1);
        spot.Add<Sorting>(sorting => sorting.Layer = "TableBottom");
        var star = spot.Area("Star", 0, 0, 1, 1);
        star.Add<Sorting>(sorting => (sorting.Layer, sorting.Order) = ("Popup", 4));
        star.Picture("ui/star", 0, 0, 56).GameObject.Add<StarEffect>();
        star.SetActive(false);
        var coin = spot.Area("Coin", 0, FallHeight, Size, Size);
        var shine = coin.Picture("ui/chest/part_rays", 0, 0, 110);
        shine.GameObject.Add<Turning>();
        shine.Alpha = 0;
        shine.TweenAlpha(0.9f, FallTime).Delay(FallTime);
        var picture = coin.Icon("ui/reward/coin", 0, 0, Size, Size);
        GameSetting.ChangeUICoin(picture);
        // It lies on top, so a tap close to it means the coin.
        coin.Area("Reach", 0, 0, Reach, Reach).Add<Image>(static reach => reach.Color = Color.Clear);
        coin.Text($"+{Bonus}", 24, -18, 60, 34, 28, "Orange").TweenAlpha(0, 1).Delay(Patience);
        coin.Add<CoinsEffect>(effect => (effect.bonus, effect.StarEffect, effect.Topbar) = (Bonus, star, bar.posEffect));
        coin.TweenLocalY(0, FallTime).Ease(Ease.OutBounce).OnDone(() => coin.Add<PlayPoin>(beat => beat.timeDie = 0.5f));
        foreach (var part in coin.Children) part.TweenWait(Patience).OnDone(() => part.Add<FadeDown>());
        spot.TweenWait(Patience + 2).OnDone(spot.Destroy);
    }

    private Vector2 FreePlace()
    {
        if (GameManage.Instance is not { } level) return UsualPlace;
        var taken = SpeakingPlace.ThingsToTap(level).ToArray();
        return Places().MinBy(place => WeightOfThings * taken.Sum(area => area.Intersect(AreaAt(place)) is var common ? common.Width * common.Height : 0) + Vector2.Distance(place, UsualPlace));
    }

    private Rect AreaAt(Vector2 place)
    {
        var middle = GameObject.ToCanvas(place);
        return new Rect(middle.X - Room / 2, middle.Y - Room / 2, Room, Room);
    }

    private static IEnumerable<Vector2> Places()
    {
        for (var x = Counter.X; x <= Counter.Right; x += Step)
        {
            for (var y = Counter.Y; y <= Counter.Top; y += Step) yield return new Vector2(x, y);
        }
    }
}
