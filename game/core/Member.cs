using System.Reflection;

namespace Talmoria;

/// <summary>A field or property that is known by its name.</summary>
public sealed class Member
{
    private const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private readonly FieldInfo? field;
    private readonly PropertyInfo? property;

    private Member(FieldInfo? field, PropertyInfo? property) => (this.field, this.property) = (field, property);

    /// <summary>Finds a member that can be written; null when there is none.</summary>
    public static Member? Find(Type type, string name)
    {
        if (type.GetField(name, Any) is { } field) return new Member(field, null);
        return type.GetProperty(name, Any) is { CanWrite: true } property ? new Member(null, property) : null;
    }

    /// <summary>Writes a value; one of the wrong kind is left out.</summary>
    public void SetValue(object target, object? value)
    {
        try
        {
            field?.SetValue(target, value);
            property?.SetValue(target, value);
        }
        catch (ArgumentException exception)
        {
            Log.Error($"{target.GetType().Name}.{field?.Name ?? property?.Name}: {exception.Message}");
        }
    }
}
