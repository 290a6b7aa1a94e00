namespace Talmoria;

/// <summary>Snow that goes on falling when the scene changes.</summary>
#pragma warning disable CS8981 // The scenes know it by this name.
public sealed class snow : Component
#pragma warning restore CS8981
{
    protected override void OnStart() => Scenes.Keep(GameObject);
}
