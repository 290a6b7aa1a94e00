namespace Talmoria;

/// <summary>Lets a dot beat.</summary>
public sealed class PlayPoin : StepAnim
{
    /// <summary>Seconds before the first beat.</summary>
    public float timeDelay;

    /// <summary>Seconds of rest between two beats.</summary>
    public float timeDie;

    public PlayPoin() => (Trigger, Loops) = (AnimTrigger.Manual, true);

    public void playNow()
    {
        GameObject.SetActive(true);
        Steps = [new(0.2f) { Scale = 1.2f }, new(0.2f) { Scale = 1 }, new(timeDie)];
        Play();
    }

    protected override void OnStart() => Delay(playNow, timeDelay);
}
