namespace Talmoria.Engine;

/// <summary>Calls listeners one by one, so that a fault in one keeps nothing from the others.</summary>
internal static class Listeners
{
    public static void Call(Action? listeners, Component source)
    {
        if (listeners == null) return;
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener();
            }
            catch (Exception exception)
            {
                Report(listener, source, exception);
            }
        }
    }

    public static void Call<T>(Action<T>? listeners, T value, Component source)
    {
        if (listeners == null) return;
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(value);
            }
            catch (Exception exception)
            {
                Report(listener, source, exception);
            }
        }
    }

    private static void Report(Delegate listener, Component source, Exception exception) =>
        Log.Error($"{listener.Method.Name}, called by {source.Describe()}", exception);
}
