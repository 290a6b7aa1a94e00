/*
 * Checks the order in which the shared EventDispatcher calls its handlers and what adding or
 * removing one does. Handlers from Named write their names into calls, which starts empty for each
 * test because xUnit builds a new instance of the class every time.
 */
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class EventBusTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly List<string> calls = [];

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("a0 b0 c0", "c b a")]
    [InlineData("a0 b5 c5", "a b c")]
    [InlineData("a0 b5 c9 d5", "a d b c")]
    [InlineData("a5 b5", "b a")]
    [InlineData("a3 b-1", "b a")]
    public void Handlers_are_called_by_priority_and_the_newest_first(string registered, string called)
    {
        // The first letter is the name and the rest the priority, so "b-1" registers b with -1.
        // Lower numbers are called earlier.
        foreach (var handler in registered.Split(' ')) EventDispatcher.Instance.AddListener(EventName.ShowNavi, Named(handler[..1]), int.Parse(handler[1..]));
        EventDispatcher.Instance.Dispatch(EventName.ShowNavi, null);
        Assert.Equal(called, string.Join(' ', calls));
    }

    [Fact]
    public void A_handler_counts_once_and_changes_only_later_calls()
    {
        var bus = EventDispatcher.Instance;
        var last = Named("last");
        bus.AddListener(EventName.ShowNavi, last);
        bus.AddListener(EventName.ShowNavi, last, 7);
        // Takes last away while a dispatch is running, which must not disturb that dispatch, only
        // the next one.
        bus.AddListener(EventName.ShowNavi, (_, _) => bus.RemoveListener(EventName.ShowNavi, last));

        bus.Dispatch(EventName.ShowNavi, null);
        bus.Dispatch(EventName.ShowNavi, null);
        bus.Dispatch(EventName.HideNavi, null);
        Assert.Equal(["last"], calls);
    }

    private EventDispatcher.Handler Named(string name) => (_, _) => calls.Add(name);
}
