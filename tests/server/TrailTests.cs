using System.Text.Json.Nodes;
using Talmoria.GameServer;

namespace Talmoria.Tests;

public sealed class TrailTests : BareServerFixture
{
    [Theory]
    [InlineData("{}", false, "{}", Descent.Former)]
    [InlineData("{}", true, "{}", Descent.Apart)]
    [InlineData("""{"a":1}""", false, "{}", Descent.Apart)]
    [InlineData("""{"a":0}""", false, """{"b":0}""", Descent.Same)]
    [InlineData("{}", true, """{"b":0}""", Descent.Later)]
    [InlineData("{}", false, """{"a":1}""", Descent.Former)]
    [InlineData("{}", true, """{"a":1}""", Descent.Apart)]
    [InlineData("""{"a":1}""", true, """{"a":1}""", Descent.Later)]
    [InlineData("""{"a":1,"b":2}""", false, """{"a":1,"b":3}""", Descent.Former)]
    [InlineData("""{"a":2,"b":2}""", false, """{"a":1,"b":3}""", Descent.Apart)]
    [InlineData("""{"a":2,"b":3}""", false, """{"a":1,"b":3}""", Descent.Later)]
    public void Of_two_saves_the_counts_tell_which_goes_on_from_the_other(string own, bool isPlayed, string other, Descent expected) =>
        Assert.Equal(expected, Trail.Compare(Trail.Read(own), isPlayed, Trail.Read(other)));

    [Fact]
    public void A_save_without_counts_is_only_replaced_by_one_that_was_made_from_it_or_chosen()
    {
        Start();
        var first = Ask("", "user_login_by_device_id", ("device_id", "first"))["data"]!;
        var session = $"{first["session"]}";
        var before = TimeOf(Push("", 1));
        var now = TimeOf(Push(before, 2));

        Assert.Equal(("1", 2), (Flag(Push(before, 3), "show_choice_popup"), Gems()));
        Assert.Equal(("1", 2), (Flag(Push(before, 3, isWhole: false), "need_force_push"), Gems()));
        Assert.Equal(("1", 2), (Flag(LogIn(before), "show_choice_popup"), Gems()));
        Assert.All((string[])["show_choice_popup", "need_pull", "need_force_push"], flag => Assert.Equal("", Flag(LogIn(now), flag)));

        now = TimeOf(Push(now, 4, isWhole: false));
        // Whoever counts has chosen once, and isn't asked again.
        Assert.Equal("1", Flag(Push(before, 5, """{"a":1}"""), "show_choice_popup"));
        TimeOf(Push(now, 5, """{"a":2}""", isForced: true));
        Assert.Equal("", Flag(LogIn(before, """{"a":2}"""), "show_choice_popup"));
        Assert.Equal(("1", 5), (Flag(Push(now, 6), "show_choice_popup"), Gems()));
        Assert.Equal(("1", 5), (Flag(Push(now, 6, isWhole: false), "need_force_push"), Gems()));
        now = TimeOf(Push(now, 6, isForced: true));
        Assert.Equal(6, Gems());
        Assert.Equal(2, Read("SELECT value FROM older_save").Count);

        // A counted save that somebody goes on with without counting.
        TimeOf(Push(TimeOf(Push(now, 7, """{"a":3}""", isForced: true)), 8, isWhole: false));
        Assert.Equal("1", Flag(LogIn(before, """{"a":3}"""), "show_choice_popup"));

        JsonNode Push(string time, int gems, string counts = "{}", bool isWhole = true, bool isForced = false)
        {
            var values = new JsonObject { ["ch"] = isWhole ? $$"""{"pg":{{gems}}}""" : new JsonObject { ["pg"] = gems } };
            var parts = new JsonObject { ["cr_i"] = isWhole ? values : values.ToJsonString() };
            if (isWhole) parts[Trail.Part] = new JsonObject { ["ch"] = counts };
            return Ask(session, "user_sync_data", ("data_sync", parts.ToJsonString()), ("last_time_sync", time), ("is_force_update", isForced ? "1" : "0"));
        }

        JsonNode LogIn(string time, string counts = "{}") => Ask(session, "user_login_by_device_id", ("device_id", "first"), ("secret", $"{first["secret"]}"), ("user_id", $"{first["user_id"]}"),
            ("basic_info", $$"""{"last_time_sync":"{{time}}","is_played":1,"trail":{{counts}}}"""));

        int Gems() => (int)JsonNode.Parse(Read("SELECT value FROM save WHERE part = 'cr_i'")[0])!["pg"]!;
    }

    private static string Flag(JsonNode reply, string flag) => $"{reply["data"]![flag]}";

    private static string TimeOf(JsonNode reply)
    {
        Assert.Equal("0", $"{reply["status"]}");
        return Flag(reply, "last_time_sync");
    }
}
