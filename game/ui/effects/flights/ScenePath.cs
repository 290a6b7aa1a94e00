namespace Talmoria;

/// <summary>A way through the scene that things follow by the name of its object.</summary>
public sealed class ScenePath : Component
{
    /// <summary>The points, counted from the object.</summary>
    public Vector2[] Points = [];

    /// <summary>Leads a thing through the points of a path. Where there is no such path the time passes all the same.</summary>
    public static Tween Follow(GameObject mover, string name, float seconds)
    {
        var path = GameLoop.All<ScenePath>().FirstOrDefault(path => path.Name == name);
        return path == null ? mover.TweenWait(seconds) : mover.TweenPath([.. path.Points.Select(path.GameObject.ToCanvas)], seconds);
    }
}
