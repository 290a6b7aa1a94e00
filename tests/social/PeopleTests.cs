using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Simulated players beside a real one.</summary>
public sealed class PeopleTests : BareServerFixture
{
    private const int Days = 4;

    [Fact]
    public async Task Teammates_find_new_words_for_whatever_there_is_to_say()
    {
        // The season's last days.
        Time.Move(TimeSpan.FromDays(9));
        Start(hasPeople: true);
        var player = LogIn("first");
        using var socket = await Connect(player);
        Ask(player, "team_create", ("team_name", "Spoons"));
        var team = Read("SELECT id FROM team WHERE name = 'Spoons'")[0];
        var occasions = JsonNode.Parse(File.ReadAllText(Path.Combine(ContentFolder.Path, "people/chat/English.json")))!.AsObject();
        var (heard, last) = (new List<string>(), 0);
        for (var minute = 0; minute < Days * 24 * 60; minute++)
        {
            Time.Move(TimeSpan.FromMinutes(1));
            if (minute % 300 == 0) await Say(socket, "team_chat_send_message", """{"msg":"Hello"}""");
            if (minute % 300 == 2) await Say(socket, "team_send_request_heart", "{}");
            foreach (var request in Read($"SELECT message.id FROM message JOIN player ON player.id = player WHERE kind = 0 AND message.team = {team} AND simulated = 1 AND helpers = '[]'")) await Say(socket, "team_accept_request_heart", $$"""{"request_id":{{request}}}""");
            if (minute % 1000 == 999)
            {
                Ask(player, "team_leave");
                Ask(player, "team_join", ("team_id", team));
            }
            Time.Tick();
            foreach (var text in Read($"SELECT text FROM message JOIN player ON player.id = player WHERE message.id > {last} AND kind = -1 AND simulated = 1"))
            {
                Assert.DoesNotContain(text, heard.TakeLast(80));
                heard.Add(text);
            }
            last = int.Parse(Read("SELECT max(id) FROM message")[0]);
        }
        var unused = occasions.Where(occasion => !occasion.Value!.AsArray().Any(line => heard.Any(text => Regex.IsMatch(text, $"^{Regex.Replace(Regex.Escape($"{line}"), @"\\\{\w+}", ".*")}$")))).Select(static occasion => occasion.Key);
        Assert.Equal([], unused);
        Assert.InRange(int.Parse(Read("SELECT count(*) FROM message")[0]), 50, 130);
    }

    [Fact]
    public async Task Of_many_friends_who_are_asked_a_few_send_a_heart_and_a_real_ones_question_stays_in_sight()
    {
        Start(hasPeople: true);
        var player = LogIn("first");
        using var socket = await Connect(player);
        var (anna, ben) = (SignIn("Anna"), SignIn("Ben"));
        var everybody = string.Join(',', Read("SELECT id FROM account"));
        Send("net/ask", "X-Token", $"{ben["token"]}", ("to", $"{anna["id"]}"), ("data", """{"type":"ask_lives"}"""));
        Send("net/ask", "X-Token", $"{anna["token"]}", ("to", everybody), ("data", """{"type":"ask_lives"}"""));
        for (var i = 0; i < 200; i++) Time.Tick();
        var questions = Send("net/me/apprequests", "X-Token", $"{anna["token"]}")["data"]!.AsArray();
        Assert.Contains("ask_lives", $"{questions[0]!["data"]}");
        Assert.Contains(questions, question => $"{question!["from"]!["name"]}" == "Ben");
        Assert.InRange(questions.Count(static question => $"{question!["data"]}".Contains("send_lives")), 1, 5);

        JsonNode SignIn(string name) => Send("net/sign-in", "X-Token", "", ("name", name));
    }
}
