/*
 * Turns and stretches a picture on each frame so that it spans the way from its own position to
 * the target. Once the target is gone, it keeps its last pose.
 */
namespace Talmoria;

/// <summary>Stretches a picture to a target, like a beam or a rope.</summary>
public sealed class RotateToTarget : Component
{
    public GameObject m_Target = null!;

    private Image m_SpriteRender = null!;

    private Vector2 Way => m_Target.Position - GameObject.Position;

    public void UpdateRotation() => GameObject.LocalRotation = MathF.Atan2(Way.Y, Way.X) * 180 / MathF.PI;

    /// <summary>
    /// A way of 300 and a picture 100 wide give an X scale of 3; Math.Max keeps a width of zero
    /// from being a divisor.
    /// </summary>
    public void UpdateLength() => GameObject.LocalScale = new Vector2(Way.Length() / Math.Max(1, m_SpriteRender.GameObject.Size.X), 1);

    protected override void OnStart() => m_SpriteRender = Get<Image>()!;

    protected override void OnFrame()
    {
        if (!Alive(m_Target)) return;
        UpdateRotation();
        UpdateLength();
    }
}
