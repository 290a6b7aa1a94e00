using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Does what lessons ask for, by real taps.</summary>
public static class LessonPlayer
{
    /// <summary>Taps where the running lesson wants it; false when none runs.</summary>
    public static bool Tap()
    {
        if (TutorialManage.Instance is not { isTutorial: true } overlay) return false;
        if (overlay.GameObject.Find("Catcher") is { ActiveInHierarchy: true } catcher && Taps.CanPress(catcher)) Taps.Press(catcher);
        else
        {
            Pointer.Press(new Vector2(0, 300));
            Pointer.Release(new Vector2(0, 300));
        }
        return true;
    }
}
