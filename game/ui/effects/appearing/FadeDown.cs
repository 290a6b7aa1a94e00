namespace Talmoria;

/// <summary>Fades a picture away whenever it is shown.</summary>
public sealed class FadeDown : Component
{
    protected override void OnEnable() => Get<Image>()?.TweenAlpha(0, 1.2f);
}
