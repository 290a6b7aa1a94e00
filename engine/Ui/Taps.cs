namespace Talmoria.Engine;

/// <summary>Taps on elements as a player makes them, for tests and bots: they go through the pointer and hit what is really on top.</summary>
public static class Taps
{
    /// <summary>Taps the middle of an object; the press is felt in the next frame, the click in the one after it.</summary>
    public static void Press(GameObject gameObject)
    {
        if (WhyNot(gameObject) is { } reason) throw new InvalidOperationException($"\"{PathOf(gameObject)}\" can't be tapped: {reason}");
        var point = MiddleOf(gameObject);
        Pointer.Press(point);
        Pointer.Release(point);
    }

    /// <summary>Taps the middle of a component's object.</summary>
    public static void Press(Component component) => Press(component.GameObject);

    /// <summary>Whether a tap on the middle of an object would reach it.</summary>
    public static bool CanPress(GameObject gameObject) => WhyNot(gameObject) == null;

    private static string? WhyNot(GameObject gameObject)
    {
        if (!Alive(gameObject)) return "it is destroyed";
        if (!gameObject.ActiveInHierarchy) return "it is hidden";
        var point = MiddleOf(gameObject);
        if (Math.Abs(point.X) > Screen.Size.X / 2 || Math.Abs(point.Y) > Screen.Size.Y / 2) return $"it lies outside of the screen at {point}";
        if (HitTest.At(point)?.GameObject is not { } hit) return "nothing takes taps there";
        if (!hit.IsBelow(gameObject)) return $"\"{PathOf(hit)}\" covers it";
        return PointerRouter.IsAnswering(hit) ? null : "it doesn't answer now";
    }

    private static Vector2 MiddleOf(GameObject gameObject) => gameObject.ToCanvas(gameObject.Rect.Center);

    private static string PathOf(GameObject gameObject) =>
        gameObject.Parent == null ? gameObject.Name : PathOf(gameObject.Parent) + "/" + gameObject.Name;
}
