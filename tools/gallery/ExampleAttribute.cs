namespace Talmoria.Gallery;

/// <summary>Marks a static method that fills a template with something to look at, before it wakes: <c>static void Hard(GameObject goal)</c>.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class ExampleAttribute(string path, string state) : Attribute
{
    public ExampleAttribute(Type component, string state) : this(Templates.PathOf(component), state)
    {
    }

    public string Path { get; } = path;

    public string State { get; } = state;
}
