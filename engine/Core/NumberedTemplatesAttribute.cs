namespace Talmoria.Engine;

/// <summary>Marks the static method that builds several templates from their numbers, from 1 on: <c>static GameObject Food(int number)</c>.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class NumberedTemplatesAttribute(string path, int count) : Attribute
{
    /// <summary>What the numbers follow in the paths.</summary>
    public string Path { get; } = path;

    /// <summary>The last number.</summary>
    public int Count { get; } = count;
}
