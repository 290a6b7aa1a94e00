namespace Talmoria;

/// <summary>A tank with fish that live on their own as long as it is shown.</summary>
public abstract class FishTank : Component
{
    /// <summary>The width of the water in the units of all ways.</summary>
    protected const float Width = 680;

    private const float RiseTime = 6;
    private const float RiseDelay = 1;

    private GameObject[] fish = [];
    private CanvasGroup[] bubbles = [];

    /// <summary>For each fish its way to the right and its way back.</summary>
    protected abstract Swim[] Outward { get; }

    protected abstract Swim[] Back { get; }

    /// <summary>The ways of the bubbles.</summary>
    protected abstract Vector2[][] Rises { get; }

    /// <summary>Where a fish is that is on its way at a place.</summary>
    protected virtual Vector2 Depth(Vector2 place) => place;

    /// <summary>Puts fish and bubbles into the water of a tank, which is <see cref="Width"/> wide.</summary>
    protected static void Fill<T>(GameObject water, int fish, int bubbles) where T : FishTank, new() => water.Add<T>(tank =>
    {
        tank.fish = [.. Enumerable.Range(1, fish).Select(number => Swimmer(water, number))];
        tank.bubbles = [.. Enumerable.Range(1, bubbles).Select(number => water.Picture("fx/bubble", 0, 0, 14 + number * 2).GameObject.Add<CanvasGroup>())];
    });

    protected override void OnEnable()
    {
        for (var i = 0; i < fish.Length; i++) Go(i, true);
        for (var i = 0; i < bubbles.Length; i++) Rise(i);
    }

    protected override void OnDisable()
    {
        foreach (var one in fish) Tweens.KillAll(one);
        foreach (var bubble in bubbles) Tweens.KillAll(bubble.GameObject);
    }

    // The fish is mirrored, its picture inside keeps its own size.
    private static GameObject Swimmer(GameObject tank, int number)
    {
        var swimmer = tank.Area($"Fish{number}", 0, 0, 0, 0);
        swimmer.Picture($"rigs/tank/fish_{number}", 0, 0, 110);
        return swimmer;
    }

    private void Go(int index, bool outward)
    {
        var swim = (outward ? Outward : Back)[index];
        fish[index].LocalScale = new Vector2(outward ? 1 : -1, 1);
        fish[index].LocalPosition = Depth(swim.Start);
        fish[index].TweenLocalPath([.. swim.Points.Select(Depth)], swim.Seconds).Ease(swim.Ease).Delay(swim.Delay).OnDone(() => Go(index, !outward));
    }

    private void Rise(int index)
    {
        var bubble = bubbles[index];
        bubble.GameObject.LocalPosition = Rises[index][0];
        bubble.Alpha = 0;
        bubble.TweenAlpha(1, RiseTime).Ease(Ease.Linear);
        bubble.GameObject.TweenLocalPath(Rises[index], RiseTime).Ease(Ease.Linear).Delay(RiseDelay).OnDone(() => Rise(index));
    }
}
