namespace Talmoria;

/// <summary>Squashes and stretches a thing of any size when it is clicked.</summary>
public sealed class UIClickHandle : PressAnim
{
    /// <summary>A short squash and stretch.</summary>
    internal static readonly AnimStep[] Squash =
    [
        new(0.1f) { ScaleX = 1.08f, ScaleY = 0.94f }, new(0.1f) { ScaleX = 1, ScaleY = 1.1f }, new(0.1f) { ScaleX = 1.08f, ScaleY = 0.94f }, new(0.1f) { Scale = 1 },
    ];

    public UIClickHandle() => (Steps, Rest) = (Squash, AnimRest.Own);

    protected override void OnPointerUp(bool isClick)
    {
        if (isClick) Play();
    }
}
