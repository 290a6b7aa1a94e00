namespace Talmoria;

/// <summary>Lets a thing give way when it is pressed, also while the game stands still.</summary>
public abstract class PressAnim : StepAnim, IPressTarget
{
    protected PressAnim() => (Trigger, RealTime) = (AnimTrigger.Manual, true);

    bool IPressTarget.Answers => false;

    void IPressTarget.PointerDown(Vector2 point) => OnPointerDown();

    void IPressTarget.PointerUp(Vector2 point, bool isClick) => OnPointerUp(isClick);

    protected virtual void OnPointerDown() { }

    protected virtual void OnPointerUp(bool isClick) { }
}
