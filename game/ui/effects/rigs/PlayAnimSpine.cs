/*
 * Drives the rig on its own object in one of two ways. With isLogo, "idle" begins 1.367 seconds
 * after the start; otherwise, with isLoop, "animation" is started anew every five seconds.
 */
namespace Talmoria;

/// <summary>Lets a figure rest, or repeat its one movement now and then.</summary>
public sealed class PlayAnimSpine : Component
{
    private const float LogoDelay = 1.367f;
    private const float Pause = 5;

    public bool isLogo;
    public bool isLoop;

    private Rig? ObjSkeleton;

    public void LoopAnim() => ObjSkeleton?.SetAnimation("animation", false);

    public void PlayAnimLogo() => ObjSkeleton?.SetAnimation("idle");

    public void PlayAnimLogoLoop() => ObjSkeleton?.SetAnimation("6");

    protected override void OnWake()
    {
        ObjSkeleton = Get<Rig>();
        // A logo takes precedence: with both flags set, nothing is repeated.
        if (isLoop && !isLogo) Repeat(LoopAnim, 0, Pause);
    }

    protected override void OnStart()
    {
        if (isLogo) Delay(PlayAnimLogo, LogoDelay);
    }

    /// <summary>
    /// A logo hidden before its delay is over loses the pending start.
    /// </summary>
    protected override void OnDisable() => Cancel(PlayAnimLogo);
}
