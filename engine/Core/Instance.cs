namespace Talmoria.Engine;

/// <summary>Holds the one present component of a kind; reads as null once that component has been destroyed.</summary>
public struct Instance<T> where T : Component
{
    private T? component;

    /// <summary>The component, or null when there is none or it has been destroyed.</summary>
    public readonly T? Value => Alive(component) ? component : null;

    /// <summary>Makes the component the present one.</summary>
    public void Set(T newComponent) => component = newComponent;

    /// <summary>Forgets the component, unless another one has taken its place.</summary>
    public void Clear(T oldComponent)
    {
        if (ReferenceEquals(component, oldComponent)) component = null;
    }
}
