/*
 * Passes each of its two calls on to the clip player, as "isStart" or "isMore".
 */
namespace Talmoria;

/// <summary>Starts one of two clips.</summary>
public sealed class StartAnimator : Component
{
    public ClipPlayer m_Animator = null!;

    public void OnPlayAnim() => m_Animator.Play("isStart");

    public void OnPlayAnimMore() => m_Animator.Play("isMore");
}
