using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Components that are bound by names, and those of which there is one.</summary>
public sealed class CoreBindingTests : IDisposable
{
    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("PlusGem", "Number", false, 12, "")]
    [InlineData("PlusGem", "Text", true, 0, "12 gems")]
    [InlineData("PlusGem", "Number", true, 0, "")]
    [InlineData("plusgem", "Number", false, 0, "")]
    [InlineData("PlusGem", "Missing", false, 0, "")]
    public void An_event_is_written_into_the_member_that_is_named(string eventName, string field, bool format, int number, string text)
    {
        game.FailsOnErrors = false;
        var target = Scenes.Current.Add("Target").Add<Target>();
        var binder = target.GameObject.Add<EventDataBinder>(made =>
        {
            (made.eventName, made.component, made.field, made.format) = (eventName, target, field, format);
            made.formatter = new EventDataBinder.StringFilter { format = "{0} gems" };
        });
        EventDispatcher.Instance.Dispatch(EventName.PlusGem, 12);
        binder.Enabled = false;
        EventDispatcher.Instance.Dispatch(EventName.PlusGem, 13);
        Assert.Equal((number, text), (target.Number, target.Text));
    }

    [Fact]
    public void An_observer_hears_a_name_with_its_first_handler_until_it_is_removed()
    {
        var (center, heard) = (NotificationCenter2.DefaultInstance, new List<string>());
        center.AddObserver(this, "TEAM", arguments => heard.Add($"first {arguments.Length}"));
        center.AddObserver(this, "TEAM", () => heard.Add("second"));
        center.AddObserver(heard, "TEAM", () => heard.Add("other"));
        center.PostNotification("team");
        center.PostNotification("TEAM", 1, 2);
        center.RemoveObserver(this, "TEAM");
        center.PostNotification("TEAM");
        Assert.Equal(["first 2", "other", "other"], heard);
    }

    [Fact]
    public void A_service_lives_through_all_scenes_and_later_copies_go()
    {
        var first = Scenes.Current.Add("First").Add<Service>();
        var copy = Scenes.Current.Add("Copy").Add<Service>();
        game.Step();
        Assert.Equal((first, false), (Service.Instance, Alive(copy.GameObject)));
        var made = Made.Instance;
        Assert.Equal(made, Made.Instance);
        game.Load(0);
        Assert.Equal((first, made), (Service.Instance, Made.Instance));
        GameLoop.Quit();
        Assert.Null(Made.Instance);
    }

    private sealed class Target : Component
    {
        public string Text { get; set; } = "";

        public int Number { get; set; }
    }

    private sealed class Service : SingletonPersistent<Service>;

    private sealed class Made : Singleton<Made>;
}
