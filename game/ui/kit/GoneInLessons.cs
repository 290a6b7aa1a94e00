namespace Talmoria;

/// <summary>Takes a button out of sight while a lesson keeps taps from it, since its colours would still invite them.</summary>
public sealed class GoneInLessons : Component
{
    private const float FadeSpeed = 12;

    protected override void OnFrame()
    {
        var isKept = TutorialManage.Instance is { isTutorial: true, HoldsTaps: true } overlay && overlay.Pointed?.IsBelow(GameObject) != true;
        var image = Get<Image>()!;
        image.Alpha += ((isKept ? 0 : 1) - image.Alpha) * Math.Min(1, FadeSpeed * Clock.UnscaledDelta);
    }
}
