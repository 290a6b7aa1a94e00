/*
 * Starts the "up" animation of a rig at each PlayAim, after making sure that the rig is
 * initialized.
 */
namespace Talmoria;

/// <summary>An arrow that shoots up.</summary>
public sealed class ArrowAnim : Component
{
    public Rig AnimArrow = null!;

    public void PlayAim()
    {
        AnimArrow.Initialize();
        AnimArrow.SetAnimation("up", false, 3.2f);
    }

    protected override void OnWake() => AnimArrow.Initialize();
}
