/*
 * Build puts the backdrop, light rays and lock figure under one root, and Play runs them once as a
 * routine. The root is switched off at the end rather than destroyed, so the same overlay can be
 * played again.
 */
namespace Talmoria;

/// <summary>A great lock that springs open over the darkened pass.</summary>
public sealed class AnimLock : Component
{
    private const float OpenTime = 1.1f;
    private const float FadeTime = 0.25f;

    private Rig AnimUnlock = null!;
    private CanvasGroup groupLightUnlock = null!;

    /// <summary>Springs open and goes.</summary>
    public IEnumerator<Wait> Play()
    {
        GameObject.SetActive(true);
        // Set back to 0 so that each run fades in from nothing.
        groupLightUnlock.Alpha = 0;
        groupLightUnlock.TweenAlpha(1, FadeTime);
        AnimUnlock.SetAnimation("unlock", false);
        AudioManage.instance.PlayIapSound();
        // Counted from the start of the fade-in, so the whole run takes 1.1 + 0.25 = 1.35 seconds.
        yield return Wait.Seconds(OpenTime);
        groupLightUnlock.TweenAlpha(0, FadeTime);
        yield return Wait.Seconds(FadeTime);
        GameObject.SetActive(false);
    }

    [Template("AnimUnlock")]
    private static GameObject Build()
    {
        var root = new GameObject("AnimUnlock");
        root.Stretch();
        return root.Add<AnimLock>(overlay =>
        {
            root.Backdrop();
            var light = root.Area("Light", 0, 0, 1, 1);
            // The group sits on the root, not on the light, so backdrop, rays and lock fade
            // together.
            overlay.groupLightUnlock = root.Add<CanvasGroup>();
            light.Rays(0, -6, 900, 0.9f);
            var figure = root.Area("Lock", 0, -110, 1, 1);
            figure.LocalScale = new Vector2(2.6f);
            overlay.AnimUnlock = figure.Add<Rig>(static rig => rig.DataName = PassArt.LockFigure);
        }).GameObject;
    }
}
