namespace Talmoria;

/// <summary>Keeps a button small as long as it is held, and lets it spring back.</summary>
public sealed class UIButtonHandle : PressAnim
{
    private static readonly AnimStep[] Hold = [new(0.2f) { Scale = 0.7f }];

    private static readonly AnimStep[] Release =
    [
        new(0.15f) { Scale = 1 }, new(0.04f) { Scale = 1.01f }, new(0.04f) { Scale = 0.98f }, new(0.04f) { Scale = 1.01f }, new(0.04f) { Scale = 0.98f }, new(0.04f) { Scale = 1 },
    ];

    public UIButtonHandle() => Rest = AnimRest.Own;

    protected override void OnPointerDown() => Play(Hold);

    protected override void OnPointerUp(bool isClick) => Play(Release);

    private void Play(AnimStep[] steps)
    {
        Steps = steps;
        Play();
    }
}
