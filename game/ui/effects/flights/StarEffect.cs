namespace Talmoria;

/// <summary>Swings a star to a counter: the object above it flies, the star itself sways.</summary>
public sealed class StarEffect : Component
{
    private const float SwayLeft = -2.3f * Screen.UnitsPerWorld;
    private const float SwayRight = 2 * Screen.UnitsPerWorld;

    public GameObject _target = null!;
    public float time = 0.6f;

    /// <summary>Lets the counter answer; the star is gone.</summary>
    public void scaleTopbar()
    {
        Landing.Pulse(_target);
        GameObject.Parent?.Destroy();
    }

    protected override void OnStart()
    {
        var sway = _target.Position.X > GameObject.Position.X ? SwayLeft : SwayRight;
        GameObject.Parent?.TweenPosition(_target.Position, time).Ease(Ease.Linear).OnDone(scaleTopbar);
        GameObject.TweenSequence().Then(GameObject.TweenLocalX(sway, time / 4).Ease(Ease.InOutQuart)).Then(GameObject.TweenLocalX(0, time * 3 / 4).Ease(Ease.InCubic));
    }
}
