using System.Text.Json;
using Microsoft.Data.Sqlite;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>
/// One player, three devices and a server that take random steps. Each deed gets a number and knows the one before it, so that every save is a place on a tree:
/// what was confirmed may only give way to what goes on from it, or to another line of play that has come as far.
/// </summary>
public sealed class DeviceWalkTests : IDisposable
{
    private const int ShortWalk = 200;
    private const int LongWalk = 10_000;
    private const int StepsTold = 80;
    private const int HoursOfYear = 365 * 24;

    private static readonly string[] Names = ["phone", "tablet", "laptop"];
    private static readonly string[] Deeds = ["win", "win", "win", "spend", "order", "claim", "gift"];

    private static readonly string[] Networks = ["cut", "lossy", "slow", "slow", "slow", "fine"];

    private readonly ServerFixture house = new();
    private readonly ServerFixture elsewhere = new();
    private readonly int seed = LongRun.Seed;
    private readonly Random chance;
    private readonly Dictionary<int, (int Before, string Goods, int Level, string Gift)> deeds = new() { [0] = (-1, "", 1, "") };
    private readonly Dictionary<int, int> onServer = [];
    private readonly List<string> steps = [];
    private readonly Walker[] walkers;
    private byte[] oldFile = [];
    private int questions;

    public DeviceWalkTests()
    {
        chance = new Random(seed);
        walkers = [.. Names.Select(name => new Walker(name, house.PlayBeside(name)))];
    }

    public void Dispose()
    {
        foreach (var walker in walkers) walker.Game.Dispose();
        elsewhere.Dispose();
        house.Dispose();
    }

    [Fact]
    public void What_was_confirmed_stays_and_comes_from_one_line_of_play()
    {
        Begin();
        KeepServerFile();
        var length = LongRun.IsOn ? LongWalk : ShortWalk;
        for (var step = 1; step <= length; step++) Take(step, walkers[chance.Next(walkers.Length)]);
        foreach (var walker in walkers) Settle(walker);
        Assert.True(deeds.Count > length / 5, Complain("hardly anything was done"));
        Assert.True(questions > 0, Complain("nobody was asked"));
    }

    [Theory]
    [InlineData("run 90")]
    [InlineData("return")]
    public void A_game_that_is_left_open_goes_on_with_what_another_device_does(string waiting)
    {
        Begin();
        Tell(walkers[0], "win 1");
        Tell(walkers[0], "run 20");
        Tell(walkers[1], waiting);
        Assert.Equal(1, walkers[1].State.Deed);
    }

    [Fact]
    public void When_the_server_has_lost_everything_the_newest_save_stays_though_an_old_one_has_more_gems()
    {
        Begin();
        foreach (var step in (int[])[1, 2]) Tell(walkers[0], $"claim {step}");
        foreach (var walker in walkers) Settle(walker);
        Tell(walkers[0], "spend 3");
        SpoilServer();
        Assert.Equal([3, 3, 3], walkers.Select(static walker => walker.State.Deed));
    }

    [Fact]
    public void When_the_server_has_lost_everything_a_save_that_was_kept_over_an_old_one_gives_way_to_what_went_on_from_it()
    {
        Begin();
        Tell(walkers[1], "claim 1");
        foreach (var walker in walkers.Skip(1)) Settle(walker);
        Tell(walkers[2], "order 2");
        SpoilServer();
        foreach (var walker in walkers) Settle(walker);
        Assert.Equal([2, 2, 2], walkers.Select(static walker => walker.State.Deed));
    }

    [Fact]
    public void What_an_old_file_of_the_server_lacks_comes_back_from_the_device_that_has_most()
    {
        Begin();
        Tell(walkers[0], "win 1");
        foreach (var walker in walkers) Settle(walker);
        KeepServerFile();
        Tell(walkers[0], "claim 2");
        Settle(walkers[0]);
        Tell(walkers[1], "run 70");
        Tell(walkers[0], "claim 3");
        Settle(walkers[0]);
        SpoilServer(isOldOne: true);
        foreach (var walker in walkers) Settle(walker);
        Assert.Equal([3, 3, 3], walkers.Select(static walker => walker.State.Deed));
    }

    [Fact]
    public void What_an_old_file_of_the_server_lacks_doesnt_give_way_to_another_line_of_play_that_has_come_less_far()
    {
        Begin();
        KeepServerFile();
        Tell(walkers[0], "network cut");
        Tell(walkers[0], "win 1");
        foreach (var step in (int[])[4, 8]) Tell(walkers[1], $"win {step}");
        Settle(walkers[1]);
        SpoilServer(isOldOne: true);
        foreach (var walker in walkers) Settle(walker);
        Assert.Equal([8, 8, 8], walkers.Select(static walker => walker.State.Deed));
    }

    [Fact]
    public void A_server_that_has_an_old_file_again_gets_the_whole_save_also_when_a_push_was_prepared_before_the_login()
    {
        Begin();
        KeepServerFile();
        foreach (var order in (string[])["claim 22", "close", "login"]) Tell(walkers[0], order);
        Tell(walkers[1], "claim 26");
        foreach (var order in (string[])["run 15", "win 31"]) Tell(walkers[0], order);
        Tell(walkers[1], "run 30");
        house.StopServer();
        File.WriteAllBytes(house.ServerFile, oldFile);
        foreach (var rest in (string[])["-wal", "-shm"]) File.Delete(house.ServerFile + rest);
        house.StartServer();
        onServer.Clear();
        foreach (var walker in walkers) Tell(walker, "run 30");
    }

    [Fact]
    public void What_a_device_has_given_stays_given_when_it_comes_back_from_another_server()
    {
        Begin();
        Tell(walkers[1], "gift 1");
        foreach (var walker in walkers.Reverse()) Settle(walker);
        Tell(walkers[0], "win 4");
        Visit(walkers[1]);
        Tell(walkers[1], "gift 5");
        Assert.NotEqual(5, walkers[1].State.Deed);
    }

    [Fact]
    public void Maps_that_are_left_open_on_several_devices_come_to_rest()
    {
        Begin();
        foreach (var order in (string[])["map", "run 70"])
        {
            foreach (var walker in walkers) Tell(walker, order);
        }
        Tell(walkers[0], "claim 1");
        var pushes = new List<int>();
        for (var round = 0; round < 4; round++)
        {
            foreach (var walker in walkers) Tell(walker, "run 70");
            pushes.Add(house.Read("SELECT CAST(strftime('%s', replace(time, '/', '-')) AS INTEGER) FROM pushed WHERE player = 1"));
        }
        Assert.Equal(pushes[2], pushes[3]);
    }

    private void Begin()
    {
        foreach (var walker in walkers)
        {
            Tell(walker, $"begin {house.Address}");
            Tell(walker, "login");
        }
        Join();
    }

    private void Take(int step, Walker walker)
    {
        switch (chance.Next(100))
        {
            case < 45 when !walker.State.IsAsked:
                Tell(walker, $"{Deeds[chance.Next(Deeds.Length)]} {step}");
                break;
            case < 60:
                Tell(walker, $"run {chance.Next(1, 25)}");
                break;
            case < 62 when !walker.State.IsAsked:
                ClaimAndLeave(step, walker);
                break;
            case < 64:
                LeaveWhenAsked(step, walker);
                break;
            case 64:
                VisitWithWrongClock(step, walker);
                break;
            case < 70:
                Restart(walker, "close");
                break;
            case < 77:
                Restart(walker, "kill");
                break;
            case < 84:
                Tell(walker, $"network {Networks[chance.Next(Networks.Length)]}");
                break;
            case < 86:
                Tell(walker, $"sleep {chance.Next(1, 30)}");
                break;
            case < 87:
                Tell(walker, $"clock {chance.Next(-50, 50)}");
                break;
            case < 89:
                Tell(walker, "map");
                break;
            case < 92:
                Tell(walker, "answer");
                break;
            case 92:
                house.StopServer();
                Tell(walker, "run 20");
                house.StartServer();
                break;
            case 93 when step % 4 == 0:
                Visit(walker);
                break;
            case 94 when step % 4 == 0:
                SpoilServer(isOldOne: step % 8 == 0);
                KeepServerFile();
                break;
            default:
                Settle(walker);
                break;
        }
    }

    // What was claimed a moment before the window closes is on the server, if the device was going on from what is there.
    private void ClaimAndLeave(int step, Walker walker)
    {
        Settle(walker);
        // Another device may have pushed the same deeds since, which only the server tells.
        Tell(walker, "return");
        Settle(walker);
        Tell(walker, $"claim {step}");
        Tell(walker, "close");
        Assert.True(onServer[walker.State.Player] == step, Complain($"the server is still at {onServer[walker.State.Player]}"));
        Tell(walker, "login");
    }

    // Another device comes further, and this one is asked on its map; the question comes again at the next start.
    private void LeaveWhenAsked(int step, Walker walker)
    {
        var other = walkers.First(other => other != walker);
        Settle(other);
        Settle(walker);
        Tell(walker, "map");
        Tell(walker, "network cut");
        Tell(walker, $"claim {step}");
        for (var win = 1; win <= 2; win++) Tell(other, $"win {NumberOfLevelUp(step, win)}");
        Settle(other);
        Tell(walker, "network fine");
        Tell(walker, "run 20");
        questions += walker.State.IsAsked ? 1 : 0;
        Restart(walker, "close");
    }

    // A win with such a number opens the next level.
    private static int NumberOfLevelUp(int step, int win) => 4 * (step * 2 + win) + 20 * LongWalk;

    private void VisitWithWrongClock(int step, Walker walker)
    {
        var hours = chance.Next(2) == 0 ? HoursOfYear : -HoursOfYear;
        Tell(walker, $"clock {hours}");
        Restart(walker, "close");
        if (!walker.State.IsAsked) Tell(walker, $"{Deeds[chance.Next(Deeds.Length)]} {step}");
        Tell(walker, $"run {chance.Next(1, 25)}");
        Tell(walker, $"clock {-hours}");
        Restart(walker, "close");
    }

    // Closes or kills the game, and opens it again.
    private void Restart(Walker walker, string how)
    {
        Tell(walker, how);
        Tell(walker, "login");
        Tell(walker, "run 2");
    }

    // With a network and an answer to each question, a device and the server agree in the end.
    private void Settle(Walker walker)
    {
        Tell(walker, "network fine");
        for (var tries = 0; tries < 4; tries++)
        {
            Tell(walker, "run 30");
            Tell(walker, "answer");
            if (walker.State is { IsPushed: true, IsChoosing: false } && walker.State.Deed == onServer.GetValueOrDefault(walker.State.Player)) return;
        }
        Assert.Fail(Complain($"{walker.Name} is at {walker.State}, and the server at {onServer.GetValueOrDefault(walker.State.Player)}"));
    }

    // The first device signs in; its code brings the others to the same account.
    private void Join(Walker? late = null)
    {
        foreach (var walker in walkers) Settle(walker);
        var first = walkers.First(walker => walker != late);
        if (late == null)
        {
            Tell(first, "signin ");
            Settle(first);
        }
        foreach (var walker in walkers.Where(walker => walker != first && (late == null || walker == late)))
        {
            Tell(walker, $"signin {first.Game.Do(WalkingDevice.Obey, "code")}", isSigningIn: true);
            Settle(walker);
            Assert.True(walker.State.Player == first.State.Player, Complain($"{walker.Name} isn't {first.Name}'s player"));
        }
    }

    // Plays on another server for a while, and comes back to the account.
    private void Visit(Walker walker)
    {
        Settle(walker);
        Tell(walker, $"move {elsewhere.Address}", isElsewhere: true);
        for (var i = 0; i < 3; i++)
        {
            Tell(walker, $"win {10 * LongWalk + deeds.Count}", isElsewhere: true);
            Tell(walker, "run 20", isElsewhere: true);
        }
        Tell(walker, $"move {house.Address}");
        Join(walker);
    }

    // The file is damaged, or somebody has brought back an old one.
    private void SpoilServer(bool isOldOne = false)
    {
        steps.Add(isOldOne ? "the server has an old file again" : "the server's file is damaged");
        house.StopServer();
        File.WriteAllBytes(house.ServerFile, isOldOne ? oldFile : new byte[5000]);
        foreach (var rest in (string[])["-wal", "-shm"]) File.Delete(house.ServerFile + rest);
        house.StartServer();
        onServer.Clear();
        Join();
    }

    private void KeepServerFile()
    {
        house.StopServer();
        oldFile = File.ReadAllBytes(house.ServerFile);
        house.StartServer();
    }

    private void Tell(Walker walker, string order, bool isSigningIn = false, bool isElsewhere = false)
    {
        house.Time.Move(TimeSpan.FromSeconds(10));
        var before = walker.State;
        walker.State = JsonSerializer.Deserialize<WalkState>(walker.Game.Do(WalkingDevice.Obey, order))!;
        var (now, words) = (walker.State, order.Split(' '));
        steps.Add($"{walker.Name}: {order} -> {now.Deed} ({now.Goods}, level {now.Level}, player {now.Player}{(now.IsChoosing ? $", choosing{(now.IsAsked ? " now" : "")}" : "")})");
        Assert.True(now.Lines.Distinct().Count() == 1, Complain($"two saves are mixed: {string.Join(", ", now.Lines)}"));
        if (Deeds.Contains(words[0]) && now.Deed == int.Parse(words[1]))
        {
            var gift = words[0] == "gift" ? $"{walker.Name} {now.Deed / 50}" : "";
            Assert.True(gift.Length == 0 || !LineOf(before.Deed).Any(deed => deeds[deed].Gift == gift), Complain("a gift came twice"));
            deeds[now.Deed] = (before.Deed, now.Goods, now.Level, gift);
        }
        else if (now.Deed != before.Deed)
        {
            // Who is killed goes on from something that was since the last certain writing.
            Assert.True(words[0] == "kill" && walker.Recent.Contains(now.Deed) || MayReplace(now.Deed, before.Deed), Complain($"{now.Deed} took the place of {before.Deed}"));
        }
        else
        {
            Assert.True(before.HasPlayed || !now.HasPlayed || words[0] == "kill", Complain("a device on which nothing was done counts as played"));
        }
        Assert.True(now.Deed == 0 || deeds[now.Deed].Goods == now.Goods, Complain($"after deed {now.Deed} there was {deeds[now.Deed].Goods}"));
        if (words[0] is "run" or "close" or "kill") walker.Recent.Clear();
        walker.Recent.Add(now.Deed);
        if (isElsewhere || now.Player == 0) return;
        Look(now.Player);
        if (!now.IsPushed || now.IsChoosing || SaveOnServer(now) is not { } save) return;
        var difference = walker.Game.Do(WalkingDevice.Compare, save);
        Assert.True(difference.Length == 0, Complain($"{walker.Name}'s save differs from that of the server: {difference}"));
    }

    // Null when the server has heard of something else since.
    private string? SaveOnServer(WalkState device)
    {
        using var file = new SqliteConnection($"Data Source={house.ServerFile};Pooling=False");
        file.Open();
        using var command = file.CreateCommand();
        command.CommandText = $"SELECT json_group_object(part, value) FROM save, pushed WHERE save.player = {device.Player} AND pushed.player = save.player AND time = '{device.LastTime}' HAVING count(*) > 0";
        return command.ExecuteScalar() as string;
    }

    private void Look(int player)
    {
        var lines = ((string[])["cr_i", "store_i", "res8_i"])
            .Select(part => house.Read($"SELECT json_extract(value, '$.walk') FROM save WHERE part = '{part}' AND player = {player}"))
            .ToArray();
        Assert.True(lines.Distinct().Count() == 1, Complain($"the server has mixed two saves: {string.Join(", ", lines)}"));
        // Achievements are lists in changes and objects in whole saves.
        var claims = house.Read($"SELECT coalesce(json_extract(value, '$.\"{AchievementId.Likes}\".levelDone'), json_extract(value, '$.\"{AchievementId.Likes}\"[2]')) FROM save WHERE part = 'achi' AND player = {player}");
        Assert.True(lines[0] == 0 || deeds[lines[0]].Goods.EndsWith($" {claims} claims", StringComparison.Ordinal), Complain($"the server has {claims} claims after deed {lines[0]}: {deeds[lines[0]].Goods}"));
        var before = onServer.GetValueOrDefault(player);
        if (lines[0] != before) Assert.True(MayReplace(lines[0], before), Complain($"on the server {lines[0]} took the place of {before}"));
        onServer[player] = lines[0];
    }

    // A save may give way to what goes on from it, and to another line that has come as far.
    private bool MayReplace(int deed, int former) => IsBefore(former, deed) || !IsBefore(deed, former) && deeds[deed].Level >= deeds[former].Level;

    private bool IsBefore(int former, int deed) => LineOf(deed).Contains(former);

    private IEnumerable<int> LineOf(int deed)
    {
        for (; deed >= 0; deed = deeds[deed].Before) yield return deed;
    }

    private string Complain(string fault) => $"{fault}\nseed {seed}, the last of {steps.Count} steps:\n{string.Join('\n', steps.TakeLast(StepsTold))}";

    private sealed class Walker(string name, SecondGame game)
    {
        public string Name => name;

        public SecondGame Game => game;

        public List<int> Recent { get; } = [0];

        public WalkState State { get; set; } = new([0, 0, 0], "", 1, 0, false, false, false, false, "");
    }
}
