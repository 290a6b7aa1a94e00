namespace Talmoria.Engine;

/// <summary>Marks the static method that builds several templates from their numbers: <c>static GameObject Food(int number)</c>.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class NumberedTemplatesAttribute(string path, int last) : Attribute
{
    /// <summary>What the numbers follow in the paths.</summary>
    public string Path { get; } = path;

    public int First { get; init; } = 1;

    public int Last { get; } = last;
}
