namespace Talmoria;

/// <summary>The kitchen can be seen a moment before it works. What is pressed there below the cover that keeps taps away is pressed as soon as the cover goes.</summary>
public sealed class EarlyPresses : Component
{
    private readonly List<PressArea> pressed = [];

    /// <summary>A lesson begins with what it asks for itself.</summary>
    private static bool IsCounted => ManageRestarant.TakesTaps && TutorialManage.Instance is not { isTutorial: true };

    protected override void OnFrame()
    {
        if (!Pointer.IsPressed || PointerRouter.Touched != GameObject || !IsCounted) return;
        var thing = HitTest.Below(GameObject, Pointer.Position)?.GameObject;
        while (thing != null && thing.Get<PressArea>() is not { Down: not null }) thing = thing.Parent;
        if (thing != null) pressed.Add(thing.Get<PressArea>()!);
    }

    protected override void OnDisable()
    {
        if (IsCounted)
        {
            foreach (var area in pressed) area.Down?.Invoke();
        }
        pressed.Clear();
    }
}
