namespace Talmoria;

/// <summary>Lets a thing pop up when it is first shown.</summary>
public sealed class UIBubbleHandle : Component
{
    public float timeTween = 0.6f;

    public void OnPlayEffect() => GameObject.TweenScale(1, timeTween).Ease(Ease.OutBack).RealTime();

    protected override void OnStart()
    {
        GameObject.LocalScale = Vector2.Zero;
        OnPlayEffect();
    }
}
