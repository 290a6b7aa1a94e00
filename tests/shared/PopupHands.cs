using Talmoria.Engine;

namespace Talmoria.Tests;

public static class PopupHands
{
    /// <summary>The button in the corner of a popup that closes it.</summary>
    public static Button CloseOf(Component popup) => popup.GameObject.GetAll<Button>().First(static button => button.Name == Kit.CloseName);

    /// <summary>What closes the window on top, or leads on in it; null when nothing of that kind can be tapped.</summary>
    public static Button? FindWayOut() => UIController.Instance?._parent.GetAll<Button>()
        .LastOrDefault(static button => button.Name is Kit.CloseName or "Tap" && Taps.CanPress(button.GameObject));
}
