namespace Talmoria;

/// <summary>Squashes and stretches a thing as soon as it is pressed.</summary>
public sealed class UIClickHandle1 : PressAnim
{
    public UIClickHandle1() => Steps = UIClickHandle.Squash;

    protected override void OnPointerDown() => Play();
}
