namespace Talmoria;

/// <summary>Shows how a dish is made as long as this thing is held down.</summary>
public sealed class UIHoldHandle : Component
{
    private const float LongEnough = 0.5f;

    private double timeHold;
    private bool isHold;
    private bool isCompleteEvent;

    protected override void OnWake()
    {
        var area = GameObject.GetOrAdd<PressArea>();
        (area.Down, area.Up) = (Press, Release);
    }

    protected override void OnFrame()
    {
        if (isHold && IsLongEnough) Show();
    }

    private bool IsLongEnough => Clock.Time - timeHold >= LongEnough;

    private void Press() => (isHold, isCompleteEvent, timeHold) = (true, false, Clock.Time);

    private void Release()
    {
        if (isCompleteEvent)
        {
            UIInstructionHandle.Instance?.OnMoveIn();
            StoredSettings.SetInt(PlayerPrefKey.INSTRUCTION_DISH_TUTORIAL, 1);
        }
        else if (IsLongEnough)
        {
            Show();
        }
        isHold = false;
    }

    private void Show()
    {
        isHold = false;
        if (UIInstructionHandle.Instance is not { } panel) return;
        panel.OnMoveOut();
        isCompleteEvent = true;
    }
}
