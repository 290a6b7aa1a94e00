namespace Talmoria;

/// <summary>Lets the bubble of a guest pop in and wobble; the first time it grows from nothing.</summary>
public sealed class StatePopupAnimation : Component
{
    /// <summary>The scale at which it rests.</summary>
    public const float Size = 1.3f;

    private const float StepTime = 0.08f;

    /// <summary>Whose bubble it is.</summary>
    public CustomerObject? _cus;

    protected override void OnEnable() => GameObject.TweenScale(Size, 0.2f).OnDone(Squash);

    protected override void OnStart()
    {
        AudioManage.instance.PlayShowBubble();
        GameObject.LocalScale = Vector2.Zero;
    }

    private void Squash()
    {
        var height = GameObject.LocalScale.Y;
        var sequence = GameObject.TweenSequence();
        foreach (var part in (ReadOnlySpan<float>)[1.08f, 1, 1.025f, 1]) sequence = sequence.Then(GameObject.TweenScaleY(height * part, StepTime));
    }
}
