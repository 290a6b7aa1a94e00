namespace Talmoria;

/// <summary>Wakes before everything else on a map and makes its world the current one.</summary>
public sealed class WorldEntrance : Component
{
    public int World { get; set; }

    protected override void OnWake() => UIMapHandle.Enter(World);
}
