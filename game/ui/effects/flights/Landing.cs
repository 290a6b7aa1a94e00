namespace Talmoria;

/// <summary>How a counter answers when something lands on it.</summary>
public static class Landing
{
    private const float Size = 1.5f;
    private const float Time = 0.3f;
    private const float Pause = 0.5f;

    public static void Pulse(GameObject? counter) =>
        counter?.TweenSequence().Then(counter.TweenScale(Size, Time)).Wait(Pause).Then(counter.TweenScale(1, Time));
}
