namespace Talmoria;

/// <summary>What stands in the place of an object that isn't built yet. A tap on it tells what can be built.</summary>
public sealed class OvergrownPlot : Component, IPressTarget
{
    void IPressTarget.PointerDown(Vector2 point) { }

    void IPressTarget.PointerUp(Vector2 point, bool isClick)
    {
        if (isClick) MissionController.Offer();
    }

    protected override void OnWake()
    {
        if (Get<Image>() is { } picture) picture.TakesTaps = picture.TapsPictureOnly = true;
    }
}
