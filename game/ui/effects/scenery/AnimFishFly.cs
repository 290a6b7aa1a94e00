/*
 * Plays one leap each time its object is enabled: the fish moves 130 to the right while it rises,
 * falls and turns, then gives way to a splash. Create builds the object switched off, so that
 * whoever switches it on starts the leap. OnEnable first restores the starting pose, which makes
 * the object fit for many leaps.
 */
namespace Talmoria;

/// <summary>A fish that leaps out of the water and falls back with a splash whenever it is shown.</summary>
public sealed class AnimFishFly : Component
{
    private const float LeapTime = 0.8f;

    public Image objFish = null!;
    public Effect objEffect = null!;

    /// <summary>A hidden fish.</summary>
    public static GameObject Create(GameObject parent, int number)
    {
        var root = parent.Area($"Fish{number}", 0, 0, 0, 0);
        root.SetActive(false);
        root.Add<AnimFishFly>(leap =>
        {
            leap.objFish = root.Picture($"rigs/tank/fish_{number}", 0, 0, 52);
            // Lies 130 to the right, where the sideways tween of the fish ends.
            leap.objEffect = root.Area("Splash", 130, -10, 0, 0).Add<Effect>(static splash => splash.DataName = "splash");
            leap.objEffect.GameObject.LocalScale = new Vector2(0.5f);
        });
        return root;
    }

    protected override void OnEnable()
    {
        var fish = objFish.GameObject;
        fish.SetActive(true);
        objEffect.GameObject.SetActive(false);
        (fish.LocalPosition, fish.LocalRotation, objFish.Alpha) = (Vector2.Zero, 45, 0);
        objFish.TweenAlpha(1, 0.05f);
        // The steps add up to 0.3 + 0.15 + 0.2 + 0.3 = 0.95 seconds, but the sideways tween hides
        // the fish after 0.8, during the last fall.
        fish.TweenSequence().Then(fish.TweenLocalY(37, 0.3f)).Wait(0.15f).Then(fish.TweenLocalY(27, 0.2f)).Then(fish.TweenLocalY(-28, 0.3f)).With(objFish.TweenAlpha(0, 0.5f));
        fish.TweenRotation(-85, 1).Ease(Ease.Linear);
        // This tween is the clock of the leap: its end swaps the fish for the splash.
        fish.TweenLocalX(130, LeapTime).Ease(Ease.Linear).OnDone(() =>
        {
            fish.SetActive(false);
            objEffect.GameObject.SetActive(true);
        });
    }

    /// <summary>
    /// Keeps a tween of a broken-off leap from hiding the fish during the next one.
    /// </summary>
    protected override void OnDisable() => Tweens.KillAll(objFish.GameObject);
}
