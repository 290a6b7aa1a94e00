namespace Talmoria;

/// <summary>A tank with fish that live on their own as long as it is shown.</summary>
public abstract class FishTank : Component
{
    private const float RiseTime = 6;
    private const float RiseDelay = 1;

    private GameObject[] fish = [];
    private CanvasGroup[] bubbles = [];

    /// <summary>For each fish its way to the right and its way back.</summary>
    protected abstract Swim[] Outward { get; }

    protected abstract Swim[] Back { get; }

    /// <summary>The ways of the bubbles.</summary>
    protected abstract Vector2[][] Rises { get; }

    protected static GameObject Build<T>(int fish, int bubbles) where T : FishTank, new()
    {
        var root = new GameObject("FishTank");
        root.Picture("rigs/tank/back", 0, 0, 820);
        root.Picture("rigs/tank/plant", -310, -60, 90);
        root.Picture("rigs/tank/plant", 322, -60, 86);
        root.Add<T>(tank =>
        {
            tank.fish = [.. Enumerable.Range(1, fish).Select(number => Swimmer(root, number))];
            tank.bubbles = [.. Enumerable.Range(1, bubbles).Select(number => root.Picture("fx/bubble", 0, 0, 14 + number * 2).GameObject.Add<CanvasGroup>())];
        });
        root.Picture("rigs/tank/front", 0, 0, 820);
        return root;
    }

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
        fish[index].LocalPosition = swim.Start;
        fish[index].TweenLocalPath(swim.Points, swim.Seconds).Ease(swim.Ease).Delay(swim.Delay).OnDone(() => Go(index, !outward));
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
