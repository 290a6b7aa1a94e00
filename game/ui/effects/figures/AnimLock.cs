namespace Talmoria;

/// <summary>A lock that springs open, and the light around it.</summary>
public sealed class AnimLock : Component
{
    public Rig AnimUnlock = null!;
    public GameObject groupLightUnlock = null!;
}
