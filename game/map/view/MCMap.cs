namespace Talmoria;

/// <summary>The cook who waits at the player's level: now still, now waving.</summary>
public sealed class MCMap : Component
{
    private const float Scale = 0.2f;
    private const float WaitingTime = 2.5f;
    private const float IdleTime = 2;

    /// <summary>Puts the cook behind a level.</summary>
    public static MCMap Create(GameObject parent) =>
        new GameObject("MCMap", parent) { LocalScale = new Vector2(Scale) }
            .Add<MCMap>(static cook => cook.GameObject.Add<Rig>(static rig => (rig.DataName, rig.TakesTaps) = ("characters/cook", false)));

    protected override void OnEnable() => StartRoutine(Live());

    private IEnumerator<Wait> Live()
    {
        var figure = Get<Rig>()!;
        while (true)
        {
            figure.SetAnimation("say");
            yield return Wait.Seconds(WaitingTime);
            figure.SetAnimation("idle");
            yield return Wait.Seconds(IdleTime);
        }
    }
}
