namespace Talmoria;

/// <summary>The answers that a component gives to events, registered and removed together.</summary>
public sealed class EventAnswers(params (EventName Event, Action Answer)[] answers)
{
    private readonly (EventName Event, EventDispatcher.Handler Handler)[] handlers = [.. answers.Select(static answer => (answer.Event, new EventDispatcher.Handler((_, _) => answer.Answer())))];

    public void Listen()
    {
        foreach (var (what, handler) in handlers) EventDispatcher.Instance.AddListener(what, handler);
    }

    public void Stop()
    {
        foreach (var (what, handler) in handlers) EventDispatcher.Instance.RemoveListener(what, handler);
    }
}
