namespace Talmoria.Engine;

/// <summary>Marks the static method that builds the template of a resource path: <c>static GameObject Setting()</c>.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TemplateAttribute(string path) : Attribute
{
    /// <summary>The exact, case-sensitive path.</summary>
    public string Path { get; } = path;
}
