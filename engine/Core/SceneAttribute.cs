namespace Talmoria.Engine;

/// <summary>
/// Marks the static method that fills a scene with its objects: <c>static void Build(Scene scene)</c>. One that takes long is a routine,
/// <c>static IEnumerator&lt;Wait&gt; Build(Scene scene)</c>; it waits wherever the rest can be left to the next frame.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class SceneAttribute(int index, string name) : Attribute
{
    /// <summary>The number by which the scene is loaded.</summary>
    public int Index { get; } = index;

    /// <summary>The name by which the scene is loaded.</summary>
    public string Name { get; } = name;
}
