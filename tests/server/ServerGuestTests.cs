using System.Text.Json.Nodes;

namespace Talmoria.Tests;

/// <summary>Guests of a shared server who try what the game doesn't offer.</summary>
public sealed class ServerGuestTests : BareServerFixture
{
    private const string Standing = "SELECT CAST(coalesce(json_extract(value, '$.unlock'), json_extract(value, '$.pg')) AS TEXT) FROM save ORDER BY part DESC";

    [Theory]
    [InlineData(REWARD_TYPE.Gems)]
    [InlineData(REWARD_TYPE.Coins)]
    public async Task Teammates_give_nothing_but_boosters(REWARD_TYPE asked)
    {
        Start();
        var (asker, helper) = (LogIn("first"), LogIn("second"));
        Ask(asker, "team_create", ("team_name", "Spoons"), ("team_type", "0"));
        Ask(helper, "team_join", ("team_id", "1"));
        using var first = await Connect(asker);
        await Say(first, "team_send_request_boost", $$"""{"boost_id":{{(int)asked}}}""");
        using var second = await Connect(helper);
        for (var request = 1; request < 10; request++) await Say(second, "team_accept_request_boost", $$"""{"request_id":{{request}}}""");
        var gifts = Ask(asker, "email_user_get")["data"]!.AsArray()
            .Where(static mail => $"{mail!["email_type"]}" == "1")
            .Select(static mail => $"{mail!["title"]} {mail["gift"]}")
            .ToArray();
        // The greeting is the only mail.
        Assert.Single(gifts);
    }

    [Theory]
    [InlineData("\u200b\u200b\u200b")]
    [InlineData("\u202e\u2066\u00ad")]
    [InlineData("Spo\u200bons")]
    public void A_team_needs_a_name_that_can_be_seen_and_told_from_others(string name)
    {
        Start();
        Ask(LogIn("first"), "team_create", ("team_name", "Spoons"));
        Assert.NotEqual("0", $"{Ask(LogIn("second"), "team_create", ("team_name", name))["status"]}");
    }

    [Theory]
    [InlineData("\"\u200b\u202e\"")]
    [InlineData("{}")]
    public void Who_has_no_name_that_can_be_seen_goes_by_a_number(string name)
    {
        Start();
        var player = LogIn("first");
        Ask(player, "user_change_profile", ("new_profile", $$"""{"fullname":{{name}}}"""));
        Assert.Equal("Chef1", $"{JsonNode.Parse($"{Ask(player, "user_info_get_list", ("user_ids", "[1]"))["data"]!["1"]}")!["name"]}");
    }

    [Theory]
    [InlineData("asshole")]
    [InlineData("come to spoons.com")]
    public void Names_that_others_would_mind_are_refused_and_loud_ones_are_not(string name)
    {
        Start();
        var player = LogIn("first");
        Assert.Equal("0", $"{Ask(player, "user_change_profile", ("new_profile", """{"fullname":"ELISABETH"}"""))["status"]}");
        Assert.NotEqual("0", $"{Ask(player, "user_change_profile", ("new_profile", $$"""{"fullname":"{{name}}"}"""))["status"]}");
        Assert.Equal("ELISABETH", $"{JsonNode.Parse($"{Ask(player, "user_info_get_list", ("user_ids", "[1]"))["data"]!["1"]}")!["name"]}");
    }

    [Fact]
    public void Nobody_fills_the_server_by_coming_as_somebody_else_each_time()
    {
        Start();
        for (var i = 0; i < 1000; i++) LogIn($"device{i}");
        Assert.NotEqual("0", $"{Ask("", "user_login_by_device_id", ("device_id", "one more"))["status"]}");
        Time.Move(TimeSpan.FromHours(1));
        Assert.NotEmpty(LogIn("one more"));
    }

    /// <summary>A whole save replaces the one before it, so that each of its parts has to be one.</summary>
    [Theory]
    [InlineData("""{"cr_i":{}}""")]
    [InlineData("""{"cr_i":{"ch":"{\"pg\":"}}""")]
    [InlineData("""{"cr_i":{"ch":"{\"pg\":9}"},"world1_i":{"ch":""}}""")]
    public void A_whole_save_with_a_part_that_cant_be_read_changes_nothing(string save)
    {
        Start();
        var player = LogIn("first");
        Ask(player, "user_sync_data", ("data_sync", Save(5, 7)));
        Assert.Equal("1", $"{Ask(player, "user_sync_data", ("data_sync", save))["status"]}");
        Assert.Equal(["5", "7"], Read(Standing));
    }

    private static string Save(int level, int gems) => $$$"""{"cr_i":{"ch":"{\"pg\":{{{gems}}},\"total_stars\":50}"},"world1_i":{"ch":"{\"unlock\":{{{level}}}}"}}""";
}
