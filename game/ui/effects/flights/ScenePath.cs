namespace Talmoria;

/// <summary>A way through the scene that things follow by the name of its object.</summary>
public sealed class ScenePath : Component
{
    /// <summary>The points, counted from the object.</summary>
    public Vector2[] Points = [];

    /// <summary>Leads a thing through the points of a path. Where there is no such path the time passes all the same.</summary>
    public static Tween Follow(GameObject mover, string name, float seconds) =>
        Find(name) is { } points ? mover.TweenPath(points, seconds) : mover.TweenWait(seconds);

    /// <summary>The points of a path on the canvas; null where there is no such path.</summary>
    public static Vector2[]? Find(string name) =>
        GameLoop.All<ScenePath>().FirstOrDefault(path => path.Name == name) is { } path ? [.. path.Points.Select(path.GameObject.ToCanvas)] : null;
}
