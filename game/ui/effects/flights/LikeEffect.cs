/*
 * Plays a like each time its object is enabled: it swells in steps, follows the named path, and
 * OnComplete lets the coin counter pulse and hides it. The object is used again, so its place is
 * stored on enabling and put back on landing, and its scale is reset on disabling.
 */
namespace Talmoria;

/// <summary>A like that swells and flies along a path to the top bar.</summary>
public sealed class LikeEffect : Component
{
    private const float StepTime = 0.2f;
    private const float FlightTime = 0.45f;

    private Vector2 _localPos;

    /// <summary>The name of the path.</summary>
    public string path = "";

    public void OnComplete()
    {
        AudioManage.instance.PlayRunCoin();
        Landing.Pulse(TopBar.instance?.iconCoins.GameObject);
        GameObject.SetActive(false);
        GameObject.LocalPosition = _localPos;
    }

    protected override void OnEnable()
    {
        _localPos = GameObject.LocalPosition;
        // Swelling takes 0.2 + 0.3 + 3 × 0.2 = 1.1 seconds; only then does the flight begin.
        GameObject.TweenSequence()
            .Then(GameObject.TweenScale(3, StepTime)).Wait(0.3f)
            .Then(GameObject.TweenScale(2, StepTime)).Then(GameObject.TweenScale(3, StepTime)).Then(GameObject.TweenScale(1.5f, StepTime))
            .OnDone(() => ScenePath.Follow(GameObject, path, FlightTime).Ease(Ease.Linear).OnDone(OnComplete));
    }

    protected override void OnDisable() => GameObject.LocalScale = Vector2.One;
}
