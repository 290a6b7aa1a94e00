namespace Talmoria;

/// <summary>Lets the Escape key do what a tap on the button of the same object does: nothing while something lies on top of it.</summary>
public sealed class BackButton : Component
{
    protected override void OnEnable() => BackKey.Push(this, Press, CanPress);

    protected override void OnDisable() => BackKey.Pop(this);

    private void Press() => Get<Button>()?.Click?.Invoke();

    private bool CanPress() => Get<Button>() is { Interactable: true } && HitTest.Reaches(GameObject);
}
