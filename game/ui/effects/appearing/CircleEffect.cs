namespace Talmoria;

/// <summary>Draws a picture round as soon as it is switched on, such as a tick.</summary>
public sealed class CircleEffect : Component
{
    private const float Time = 0.3f;

    private Tween filling;

    public void Fill()
    {
        filling.Kill();
        if (Get<Image>() is not { } image) return;
        image.FillAmount = 0;
        filling = image.TweenFill(1, Time);
    }

    protected override void OnEnable() => Fill();

    protected override void OnDisable()
    {
        filling.Kill();
        if (Get<Image>() is { } image) image.FillAmount = 0;
    }
}
