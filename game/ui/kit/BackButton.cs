namespace Talmoria;

/// <summary>Lets the Escape key press the button on the same object.</summary>
public sealed class BackButton : Component
{
    protected override void OnEnable() => BackKey.Push(this, Press);

    protected override void OnDisable() => BackKey.Pop(this);

    private void Press()
    {
        if (Get<Button>() is { Interactable: true } button) button.Click?.Invoke();
    }
}
