namespace Talmoria;

/// <summary>Ends the work of a kitchen with all its sounds.</summary>
public static class StopSoundClock
{
    /// <summary>The managers of the running kitchen.</summary>
    public static IEnumerable<StationSound> Managers =>
        new StationSound?[] { ManageSoundJuice.Instance, ManageSoundPan1.Instance, ManageSoundPan2.Instance, ManageSoundPan3.Instance, ManageSoundPan4.Instance }
            .OfType<StationSound>();

    public static void StopSound()
    {
        foreach (var clock in ClockBase.Active.ToArray()) clock.GameObject.SetActive(false);
        foreach (var manager in Managers) manager.StopAudio();
    }
}
