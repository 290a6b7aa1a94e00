namespace Talmoria;

/// <summary>Lets a button grow and shrink, also while the game stands still.</summary>
public sealed class ZoomBtn : StepAnim
{
    private static readonly AnimStep[] Zoom = [new(0.5f) { Scale = 1.1f }, new(0.5f) { Scale = 0.95f }];

    public ZoomBtn() => (Steps, Loops, RealTime, Rest) = (Zoom, true, true, AnimRest.Keep);

    public void playBtn() => Play();

    public void KillZoom() => Stop();
}
