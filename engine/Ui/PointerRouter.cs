namespace Talmoria.Engine;

/// <summary>Brings the pointer to the elements: the topmost one under it answers, or the nearest one above that in the tree.</summary>
public static class PointerRouter
{
    private const float DragThreshold = 10;

    private static readonly List<IPressTarget> Pressed = [];
    private static GameObject? touched;
    private static GameObject? pressedObject;
    private static IDragTarget? dragged;
    private static IHoverTarget? hovered;
    private static Vector2 pressPoint;
    private static Vector2 lastPoint;
    private static bool mayDrag;

    /// <summary>The topmost object at the place where the pointer went down last.</summary>
    public static GameObject? Touched => Alive(touched) ? touched : null;

    /// <summary>Whether the pointer went down in this frame where nothing answers it.</summary>
    public static bool IsPressWasted { get; private set; }

    [OnGameStart]
    private static void Reset()
    {
        IsPressWasted = false;
        Pressed.Clear();
        touched = pressedObject = null;
        dragged = null;
        hovered = null;
        pressPoint = lastPoint = Vector2.Zero;
        mayDrag = false;
    }

    /// <summary>Whether no canvas group above the object keeps taps away from it.</summary>
    internal static bool IsAnswering(GameObject gameObject)
    {
        for (var at = gameObject; at != null; at = at.Parent)
        {
            if (at.Get<CanvasGroup>() is { Enabled: true, Interactable: false }) return false;
        }
        return true;
    }

    /// <summary>Ends press and drag without a click, as when the window loses the pointer.</summary>
    public static void Cancel()
    {
        if (dragged != null && IsRunning(dragged)) dragged.EndDrag(lastPoint);
        dragged = null;
        mayDrag = false;
        EndPress(lastPoint, false);
    }

    internal static void Step()
    {
        var point = Pointer.Position;
        IsPressWasted = false;
        if (Pointer.IsPressed) Press(point);
        else if (Pointer.IsHeld && point != lastPoint) Move(point);
        else if (Pointer.IsReleased) Release(point);
        else if (!Pointer.IsHeld && point != lastPoint) Hover(HitTest.At(point)?.GameObject);
        if (Pointer.Wheel != 0) Scroll(point, Pointer.Wheel);
        lastPoint = point;
    }

    private static void Press(Vector2 point)
    {
        touched = HitTest.At(point)?.GameObject;
        pressPoint = point;
        mayDrag = touched != null;
        dragged = null;
        InputField.PointerWentDown(touched);
        for (var at = touched; at != null; at = at.Parent)
        {
            for (var i = 0; i < at.Components.Count; i++)
            {
                if (at.Components[i] is IDragTarget target && IsRunning(target)) target.DragMayBegin();
            }
        }
        var isHeard = touched == null || IsAnswering(touched);
        pressedObject = isHeard ? FindPressed(touched) : null;
        Hover(touched);
        IsPressWasted = isHeard;
        if (pressedObject == null) return;
        Pressed.Clear();
        for (var i = 0; i < pressedObject.Components.Count; i++)
        {
            if (pressedObject.Components[i] is IPressTarget target && IsRunning(target)) Pressed.Add(target);
        }
        for (var i = 0; i < Pressed.Count; i++)
        {
            IsPressWasted &= !Pressed[i].Answers;
            Pressed[i].PointerDown(point);
        }
    }

    private static void Move(Vector2 point)
    {
        if (dragged != null)
        {
            if (IsRunning(dragged)) dragged.Drag(point, point - lastPoint);
            return;
        }
        if (!mayDrag || Vector2.Distance(point, pressPoint) < DragThreshold) return;
        mayDrag = false;
        dragged = OfferDrag(point, point - pressPoint);
        if (dragged == null) return;
        if (!ReferenceEquals(((Component)dragged).GameObject, pressedObject)) EndPress(point, false);
        dragged.Drag(point, point - pressPoint);
    }

    private static IDragTarget? OfferDrag(Vector2 point, Vector2 movement)
    {
        for (var at = Touched; at != null; at = at.Parent)
        {
            for (var i = 0; i < at.Components.Count; i++)
            {
                if (at.Components[i] is IDragTarget target && IsRunning(target) && target.BeginDrag(point, movement)) return target;
            }
        }
        return null;
    }

    private static void Release(Vector2 point)
    {
        if (dragged != null)
        {
            if (point != lastPoint) Move(point);
            if (IsRunning(dragged)) dragged.EndDrag(point);
            dragged = null;
            EndPress(point, false);
            return;
        }
        mayDrag = false;
        EndPress(point, pressedObject != null && ReferenceEquals(FindPressed(HitTest.At(point)?.GameObject), pressedObject));
    }

    private static void EndPress(Vector2 point, bool isClick)
    {
        if (pressedObject == null) return;
        pressedObject = null;
        for (var i = 0; i < Pressed.Count; i++)
        {
            if (IsRunning(Pressed[i])) Pressed[i].PointerUp(point, isClick);
        }
        Pressed.Clear();
    }

    private static void Hover(GameObject? under)
    {
        IHoverTarget? now = null;
        for (var at = under; at != null && now == null; at = at.Parent) now = at.Get<IHoverTarget>();
        if (ReferenceEquals(now, hovered)) return;
        hovered?.Hover(false);
        hovered = now;
        hovered?.Hover(true);
    }

    private static void Scroll(Vector2 point, float notches)
    {
        for (var at = HitTest.At(point)?.GameObject; at != null; at = at.Parent)
        {
            if (at.Get<IWheelTarget>() is { } target && IsRunning(target) && target.Scroll(notches)) return;
        }
    }

    private static GameObject? FindPressed(GameObject? under)
    {
        for (var at = under; at != null; at = at.Parent)
        {
            for (var i = 0; i < at.Components.Count; i++)
            {
                if (at.Components[i] is IPressTarget target && IsRunning(target)) return at;
            }
        }
        return null;
    }

    private static bool IsRunning(object target) => target is Component { IsRunning: true };
}
