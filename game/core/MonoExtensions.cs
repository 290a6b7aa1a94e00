namespace Talmoria;

/// <summary>Calls that wait in real time, whatever the speed of the game. They end with the component's object.</summary>
public static class MonoExtensions
{
    public static Routine InvokeSafe(this Component behavior, Action? method, float delayInSeconds) => behavior.StartRoutine(Once(method, delayInSeconds));

    /// <summary>Calls something again and again, after a first wait.</summary>
    public static Routine InvokeRepeatingSafe(this Component behavior, Action? method, float waitForSecondsRealTime, float waitForSecondRepeat) =>
        behavior.StartRoutine(Again(method, waitForSecondsRealTime, waitForSecondRepeat));

    private static IEnumerator<Wait> Once(Action? method, float delay)
    {
        yield return Wait.Real(delay);
        method?.Invoke();
    }

    private static IEnumerator<Wait> Again(Action? method, float first, float every)
    {
        yield return Wait.Real(first);
        while (true)
        {
            method?.Invoke();
            yield return Wait.Real(every);
        }
    }
}
