namespace Talmoria.Engine;

/// <summary>Tests whether something that can be destroyed still exists.</summary>
public static class Life
{
    /// <summary>True until the object has been destroyed; false for null.</summary>
    public static bool Alive([NotNullWhen(true)] GameObject? gameObject) => gameObject is { IsDestroyed: false };

    /// <summary>True until the component or its object has been destroyed; false for null.</summary>
    public static bool Alive([NotNullWhen(true)] Component? component) => component is { IsDestroyed: false };
}
