namespace Talmoria.Engine;

/// <summary>Holds the one present component of a kind; reads as null once that component has been destroyed or another game has begun.</summary>
public struct Instance<T> where T : Component
{
    private T? component;
    private int game;

    /// <summary>The component, or null when there is none or it has been destroyed.</summary>
    public readonly T? Value => game == GameLoop.Number && Alive(component) ? component : null;

    /// <summary>Makes the component the present one.</summary>
    public void Set(T newComponent)
    {
        component = newComponent;
        game = GameLoop.Number;
    }

    /// <summary>Forgets the component, unless another one has taken its place.</summary>
    public void Clear(T oldComponent)
    {
        if (ReferenceEquals(component, oldComponent)) component = null;
    }
}
