namespace Talmoria;

/// <summary>Shows how a dish is made as long as this thing is held down.</summary>
public sealed class UIHoldHandle : Component
{
    private const float LongEnough = 0.5f;

    private double timeHold;
    private bool isHold;
    private bool isCompleteEvent;

    private bool IsLongEnough => Clock.Time - timeHold >= LongEnough;

    /// <summary>Shows the dish; without it the panel keeps what it was filled with.</summary>
    public GameObject? Dish { get; set; }

    protected override void OnWake()
    {
        var area = GameObject.GetOrAdd<PressArea>();
        (area.Down, area.Up) = (Press, Release);
    }

    protected override void OnFrame()
    {
        if (isHold && IsLongEnough) Show();
    }

    // Whatever is held may go away.
    protected override void OnDisable()
    {
        if (isCompleteEvent) UIInstructionHandle.Instance?.OnMoveIn();
        isHold = isCompleteEvent = false;
    }

    private void Press() => (isHold, isCompleteEvent, timeHold) = (true, false, Clock.Time);

    private void Release()
    {
        if (isCompleteEvent)
        {
            isCompleteEvent = false;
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
        if ((Dish == null ? UIInstructionHandle.Instance : UIInstructionHandle.Fill(Dish)) is not { } panel) return;
        panel.OnMoveOut();
        isCompleteEvent = true;
    }
}
