namespace Talmoria;

/// <summary>Lets a button shrink when it is pressed, spring back and tremble.</summary>
public sealed class UIButtonClickHandle : PressAnim
{
    private static readonly AnimStep[] Press =
    [
        new(0.15f) { Scale = 0.7f }, new(0.15f) { Scale = 1 },
        new(0.03f) { Scale = 1.01f }, new(0.03f) { Scale = 0.98f }, new(0.03f) { Scale = 1.01f }, new(0.03f) { Scale = 0.98f }, new(0.03f) { Scale = 1 },
    ];

    public UIButtonClickHandle() => Steps = Press;

    protected override void OnPointerDown() => Play();
}
