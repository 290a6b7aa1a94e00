using Talmoria.Engine;

namespace Talmoria.Tests;

public static class PopupHands
{
    /// <summary>The button in the corner of a popup that closes it.</summary>
    public static Button CloseOf(Component popup) => popup.GameObject.GetAll<Button>().First(static button => button.Name == Kit.CloseName);
}
