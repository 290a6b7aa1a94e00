namespace Talmoria;

/// <summary>Lies on a juice station and shows its glass being filled as long as the station works.</summary>
public sealed class FillingGlass : Component
{
    public ItemSpineRes3 glass = null!;

    protected override void OnEnable()
    {
        glass.GameObject.SetActive(true);
        glass.JuiceEffect(true);
    }

    protected override void OnDisable() => glass.GameObject.SetActive(false);
}
