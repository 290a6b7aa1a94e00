namespace Talmoria;

/// <summary>The bus on which the features of the game tell each other what has happened.</summary>
public sealed class EventDispatcher : PriorityEventDispatcher<EventName, object?, EventTypeComparer>
{
    private static EventDispatcher instance = null!;

    public static EventDispatcher Instance => instance;

    [OnGameStart]
    private static void Reset() => instance = new EventDispatcher();
}
