namespace Talmoria;

/// <summary>Fades a picture in when it is first shown.</summary>
public sealed class FadeImage : Component
{
    protected override void OnStart()
    {
        if (Get<Image>() is not { } image) return;
        image.Alpha = 0.5f;
        image.TweenAlpha(1, 0.7f);
    }
}
