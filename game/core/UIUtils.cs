namespace Talmoria;

/// <summary>Small helpers for objects on the screen.</summary>
public static class UIUtils
{
    /// <summary>The colour of six digits, such as F84300.</summary>
    public static Color HexToColor(string hex) => Color.Parse("#" + hex);

    /// <summary>Puts an object into the middle of its parent, as it was made.</summary>
    public static void Reset(GameObject transform) => (transform.LocalScale, transform.LocalRotation, transform.LocalPosition) = (Vector2.One, 0, Vector2.Zero);
}
