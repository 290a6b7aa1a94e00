namespace Talmoria;

/// <summary>Sends a butterfly once through the scene, from beyond one edge to beyond the other: the first one at once, all others later and only in a level.</summary>
public sealed class ButterflyEffect : Component
{
    private const float FlightTime = 15;
    private const float Pause = 30;

    /// <summary>From its middle to the tip of a wing.</summary>
    private const float Wing = 20;

    public int ID;

    protected override void OnStart()
    {
        if (ID == 1)
        {
            Fly("Fly1");
            return;
        }
        GameObject.SetActive(false);
        Delay(FlyLater, Pause);
    }

    private static Vector2 BeyondEdge(Vector2 point) => point with { X = MathF.CopySign(Math.Max(MathF.Abs(point.X), Screen.Size.X / 2 + Wing), point.X) };

    private void FlyLater()
    {
        if (UIGameplayManager.Instance != null) Fly("Fly2");
    }

    private void Fly(string path)
    {
        if (ScenePath.Find(path) is not { } points) return;
        (points[0], points[^1]) = (BeyondEdge(points[0]), BeyondEdge(points[^1]));
        GameObject.Position = points[0];
        GameObject.SetActive(true);
        GameObject.TweenPath(points, FlightTime).Ease(Ease.Linear).OnDone(() => GameObject.SetActive(false));
    }
}
