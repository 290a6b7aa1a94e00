namespace Talmoria;

/// <summary>Someone who walks past the shop, from a side chosen by chance.</summary>
public sealed class CusAI : Component
{
    private const int ShortestWalk = 15;
    private const int LongestWalk = 19;
    private const float Pause = 0.5f;

    /// <summary>The ends of the street.</summary>
    public GameObject targetBegin = null!;

    public GameObject targetEnd = null!;
    public float timeWalk = ShortestWalk;

    /// <summary>0 begins at the first end, 1 at the other one.</summary>
    public int spawnIndex;

    protected override void OnEnable()
    {
        spawnIndex = Chance.Range(0, 2);
        timeWalk = Chance.Range(ShortestWalk, LongestWalk + 1);
        var (from, to) = spawnIndex == 0 ? (targetBegin, targetEnd) : (targetEnd, targetBegin);
        GameObject.Position = from.Position;
        if (GameObject.Get<Rig>() is { } figure) People.Dress(figure);
        GameObject.LocalScale = new Vector2(Math.Abs(GameObject.LocalScale.X) * (to.Position.X > from.Position.X ? 1 : -1), GameObject.LocalScale.Y);
        GameObject.TweenPosition(to.Position, timeWalk).Ease(Ease.Linear).Delay(Pause).OnDone(() => GameObject.SetActive(false));
    }

    protected override void OnDisable() => Tweens.KillAll(GameObject);
}
