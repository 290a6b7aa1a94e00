using System.Text.Json;
using Microsoft.Data.Sqlite;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>
/// Several people take turns on two machines: they play, sign in and out in every way there is, close windows and kill the game, while the network and the server do what they like.
/// Each game begins with a deed of its own, and each deed knows the one before it, so that everything that is met tells whose it is.
/// </summary>
public sealed class AccountWalkTests : IDisposable
{
    private const int ShortWalk = 250;
    private const int LongWalk = 3_000;
    private static readonly int StepsTold = LongRun.IsOn ? LongWalk : 70;
    private const int LevelsWorthAnAccount = 3;

    private const string NothingToday = "0 in the piggy bank, 0 spins, day 1, task 0, fest 0";

    private static readonly string[] Deeds = ["win", "win", "win", "spend", "order", "claim"];
    private static readonly string[] Networks = ["cut", "lossy", "slow", "slow", "fine", "fine"];

    private readonly ServerFixture house = new();
    private readonly int seed = LongRun.Seed;
    private readonly Random chance;
    private readonly Dictionary<int, Deed> deeds = new() { [0] = new(-1, [], 1, 0) };
    private readonly Dictionary<int, int> onServer = [];
    private readonly Dictionary<int, int> peopleOf = [];
    private readonly Dictionary<int, int> founders = [];
    private readonly List<string> steps = [];
    private readonly Machine[] machines;
    private byte[] oldFile = [];
    private int changes;

    public AccountWalkTests()
    {
        chance = new Random(seed);
        machines = [NewMachine("kitchen"), NewMachine("attic")];
    }

    public void Dispose()
    {
        foreach (var machine in machines) machine.Game.Dispose();
        house.Dispose();
    }

    [Fact]
    public void Everybody_finds_the_own_game_again_and_nothing_of_anybody_else()
    {
        foreach (var machine in machines) Begin(machine);
        KeepServerFile();
        var length = LongRun.IsOn ? LongWalk : ShortWalk;
        for (var step = 1; step <= length; step++) Take(step, machines[chance.Next(machines.Length)]);
        foreach (var machine in machines) Settle(machine);
        Check(deeds.Count > length / 10 && changes > length / 100, "hardly anything was done");
    }

    private Machine NewMachine(string name) => new(name, house.PlayBeside(name));

    private void Begin(Machine machine)
    {
        Tell(machine, $"begin {house.Address}");
        Tell(machine, "title");
    }

    private void Take(int step, Machine machine)
    {
        var now = machine.State;
        if (now.Where == "level" && chance.Next(4) > 0) Tell(machine, $"begin-game {step}");
        else if (now.Ways.Length > 0 && chance.Next(3) > 0) LookInto(machine);
        else if (now is { Where: "map", Walk.IsAsked: false } && chance.Next(2) > 0) Play(step, machine);
        else Disturb(step, machine);
    }

    private void Play(int step, Machine machine)
    {
        switch (chance.Next(10))
        {
            case < 5:
                Tell(machine, $"{Deeds[chance.Next(Deeds.Length)]} {step}");
                break;
            case 5 when machine.State.Deed > 0:
                Tell(machine, $"note {step}");
                break;
            case 6 when machine.State is { Deed: > 0, Team: "" }:
                founders[step] = machine.State.Deed;
                Tell(machine, $"found {step}");
                break;
            default:
                Tell(machine, machine.State.Account.Length > 0 || chance.Next(3) == 0 ? "settings" : "invitation");
                break;
        }
    }

    private void LookInto(Machine machine)
    {
        var ways = machine.State.Ways;
        if (machine.State.AsksForCode && chance.Next(2) == 0) EnterCode(machine);
        else
        {
            machine.Guest = 0;
            Tell(machine, $"tap {ways[chance.Next(ways.Length)]}");
        }
    }

    private void Disturb(int step, Machine machine)
    {
        switch (chance.Next(50))
        {
            case < 5:
                Tell(machine, "escape");
                break;
            case < 10:
                Tell(machine, $"frames {chance.Next(1, 40)}");
                break;
            case < 24:
                Tell(machine, $"run {chance.Next(1, 13)}");
                break;
            case < 28:
                Tell(machine, chance.Next(2) == 0 ? "close" : "kill");
                Tell(machine, "title");
                break;
            case < 34:
                Tell(machine, $"network {Networks[chance.Next(Networks.Length)]}");
                break;
            case 34:
                Tell(machine, $"sleep {chance.Next(1, 30)}");
                break;
            case 35:
                Tell(machine, $"clock {chance.Next(-50, 50)}");
                break;
            case 36:
                house.StopServer();
                Tell(machine, "run 12");
                house.StartServer();
                break;
            case 37 when step % 4 == 0:
                SpoilServer(isOldOne: step % 8 == 0);
                break;
            case 38 when step % 4 == 0:
                machine.Game.Dispose();
                var place = Array.IndexOf(machines, machine);
                Begin(machines[place] = NewMachine($"{(place == 0 ? "kitchen" : "attic")}{step}"));
                break;
            default:
                Settle(machine);
                break;
        }
    }

    // Of somebody on the other machine, or a wrong one.
    private void EnterCode(Machine machine)
    {
        var giver = machines.First(other => other != machine);
        var code = giver.State.Account.Length > 0 && chance.Next(4) > 0 ? giver.Game.Do(SharedMachine.Obey, "code") : "";
        machine.Guest = code.Length > 0 ? giver.State.Deed : 0;
        Tell(machine, $"enter {(code.Length > 0 ? code : "WRONG234")}");
    }

    // With a network everybody gets home, and a game that has an account agrees with the server.
    private void Settle(Machine machine)
    {
        Tell(machine, "network fine");
        for (var tries = 0; tries < 5; tries++)
        {
            var stuck = machine.Game.Do(SharedMachine.Obey, "home");
            if (!stuck.StartsWith('{')) Assert.Fail(Complain($"{machine.Name} doesn't get on: {stuck}"));
            Tell(machine, "run 31");
            if (machine.State is { Where: "level" }) return;
            if (machine.State is { Where: "map", Walk: { IsPushed: true, IsChoosing: false } } && machine.State.Deed == onServer.GetValueOrDefault(machine.State.Walk.Player)) return;
        }
        Assert.Fail(Complain($"{machine.Name} is at {machine.State.Walk}, and the server at {onServer.GetValueOrDefault(machine.State.Walk.Player)}"));
    }

    private void SpoilServer(bool isOldOne)
    {
        steps.Add(isOldOne ? "the server has an old file again" : "the server has lost everything");
        foreach (var machine in machines) Settle(machine);
        house.StopServer();
        File.WriteAllBytes(house.ServerFile, isOldOne ? oldFile : new byte[5000]);
        foreach (var rest in (string[])["-wal", "-shm"]) File.Delete(house.ServerFile + rest);
        house.StartServer();
        onServer.Clear();
        KeepServerFile();
    }

    private void KeepServerFile()
    {
        house.StopServer();
        oldFile = File.ReadAllBytes(house.ServerFile);
        house.StartServer();
    }

    private void Tell(Machine machine, string order)
    {
        house.Time.Move(TimeSpan.FromSeconds(10));
        var (before, words) = (machine.State, order.Split(' '));
        string answer;
        try
        {
            answer = machine.Game.Do(SharedMachine.Obey, order);
        }
        catch (Exception exception) when (exception is InvalidOperationException or TimeoutException or NullReferenceException)
        {
            throw new InvalidOperationException(Complain($"{machine.Name}: {order}: {exception}"), exception);
        }
        var now = machine.State = JsonSerializer.Deserialize<MachineState>(answer)!;
        steps.Add($"{machine.Name}: {order} -> {now.Where}, {(now.Account.Length > 0 ? now.Account : "no account")}, {now.Name}, {now.Team}, {now.Deed} ({now.Walk.Goods}, level {now.Walk.Level}, player {now.Walk.Player}{(now.Walk.IsChoosing ? ", choosing" : "")}), note {now.Witness}");
        Check(now.Walk.Lines.Distinct().Count() == 1, $"two saves are mixed: {string.Join(", ", now.Walk.Lines)}");
        if (order == "run 12") Check(now.Change == 0 || now.Change != before?.Change, "the game is held for ever");
        if (now.Deed != before?.Deed && words.Length > 1 && words[1] == $"{now.Deed}" && words[0] is not ("note" or "found" or "run" or "frames"))
        {
            var game = before!.Deed == 0 ? now.Deed : deeds[before.Deed].Game;
            deeds[now.Deed] = new(before.Deed, [now.Walk.Goods], now.Walk.Level, game);
            peopleOf.TryAdd(game, game);
        }
        else if (before != null) CheckWhoPlays(machine, before, now, words[0]);
        // Whoever comes home finds the bonus of a new day, or is welcomed after a long time.
        if (now.Sources.Length > (before?.Sources.Length ?? 0) && now.Sources[^1] is "WELCOMEBACK" or "DAILY_BONUS_CLAIM")
        {
            Check(now.LastBonus.Length == 0 || now.LastBonus == before!.LastBonus || now.Account != before.Account || before.LastBonus.Length == 0 || now.LastBonus[..10] != before.LastBonus[..10],
                $"the bonus was had at {before?.LastBonus} and at {now.LastBonus}");
            deeds[now.Deed].Goods.Add(now.Walk.Goods);
        }
        Check(now.Deed == 0 || deeds[now.Deed].Goods.Contains(now.Walk.Goods), $"after deed {now.Deed} there was {string.Join(" or ", deeds[now.Deed].Goods)}; {string.Join(", ", now.Sources.TakeLast(5))}");
        if (words[0] == "note" && now.Witness == int.Parse(words[1])) machine.Notes[now.Witness] = (PersonAt(now.Deed), now.Today);
        if (words[0] == "begin-game") machine.Notes[now.Witness] = (PersonAt(now.Deed), now.Today);
        CheckBelongings(machine, now);
        if (words[0] is "run" or "close" or "title") machine.Recent.Clear();
        machine.Recent.Add(now.Deed);
        if (now.Account.Length > 0 && !now.Walk.IsChoosing) machine.Left[now.Account] = (now.Deed, now.Witness, now.Today);
        if (now.Walk.Player > 0) Look(now.Walk.Player);
    }

    private void CheckWhoPlays(Machine machine, MachineState before, MachineState now, string order)
    {
        if (now.Account != before.Account) changes++;
        // Who is killed goes on from something that was since the last certain writing.
        if (order == "kill" && machine.Recent.Contains(now.Deed)) return;
        if (now.Account == before.Account)
        {
            Check(MayReplace(now.Deed, before.Deed), $"{now.Deed} took the place of {before.Deed}");
            if (before.Deed == 0 && now.Deed > 0 && machine.Left.TryGetValue(now.Account, out var lost)) Check(MayReplace(now.Deed, lost.Deed), $"{now.Deed} came in place of {lost.Deed}");
            return;
        }
        if (before.Account.Length == 0 && before.Deed > 0 && machine.Guest > 0 && !machine.Left.ContainsKey(now.Account))
        {
            // Who comes by a code to a game that was never here goes on with one of the two.
            peopleOf[PersonAt(before.Deed)] = PersonAt(machine.Guest);
            return;
        }
        if (now.Deed == before.Deed) return;
        Check(now.Deed > 0 || now is { Witness: 0, Today: NothingToday, Team: "" }, $"a new game begins with {now.Today}, note {now.Witness} and team {now.Team}");
        if (before.Account.Length > 0 || before.Walk.Level > LevelsWorthAnAccount)
        {
            Check(IsOnServer(before.Deed), $"the game of Cook{PersonAt(before.Deed)}, who was at {before.Deed}, is gone");
        }
        // Where nothing was left the server's save is about to come.
        if (now.Deed == 0 && now.Walk.IsChoosing || !machine.Left.TryGetValue(now.Account, out var left)) return;
        Check(MayReplace(now.Deed, left.Deed), $"Cook{PersonAt(left.Deed)} had left at {left.Deed}, and comes back at {now.Deed}");
        Check(now.Deed != left.Deed || now.Witness == left.Note, $"Cook{PersonAt(left.Deed)} had left with note {left.Note}, and comes back with {now.Witness}");
        // On the map a new day may have begun.
        Check(now.Deed != left.Deed || now.Where == "map" || now.Today == left.Today, $"Cook{PersonAt(left.Deed)} had left with {left.Today}, and comes back with {now.Today}");
    }

    private void CheckBelongings(Machine machine, MachineState now)
    {
        var person = PersonAt(now.Deed);
        if (now.Witness != 0) Check(PersonOf(machine.Notes[now.Witness].Person) == person, $"Cook{person} has what belongs to Cook{machine.Notes[now.Witness].Person}");
        if (now.Team.Length > 0) Check(PersonAt(founders[int.Parse(now.Team[5..])]) == person, $"Cook{person} is in {now.Team} of Cook{PersonAt(founders[int.Parse(now.Team[5..])])}");
        if (now.Name.StartsWith("Cook", StringComparison.Ordinal)) Check(PersonOf(int.Parse(now.Name[4..])) == person, $"Cook{person} is called {now.Name}");
    }

    private bool IsOnServer(int deed)
    {
        using var file = new SqliteConnection($"Data Source={house.ServerFile};Pooling=False");
        file.Open();
        using var command = file.CreateCommand();
        command.CommandText = "SELECT json_extract(value, '$.walk') FROM save WHERE part = 'cr_i'";
        using var reader = command.ExecuteReader();
        while (reader.Read())
        {
            if (!reader.IsDBNull(0) && PersonAt(reader.GetInt32(0)) == PersonAt(deed) && MayReplace(reader.GetInt32(0), deed)) return true;
        }
        return false;
    }

    private void Look(int player)
    {
        var lines = ((string[])["cr_i", "store_i", "res8_i"])
            .Select(part => house.Read($"SELECT json_extract(value, '$.walk') FROM save WHERE part = '{part}' AND player = {player}"))
            .ToArray();
        Check(lines.Distinct().Count() == 1, $"the server has mixed two saves: {string.Join(", ", lines)}");
        var before = onServer.GetValueOrDefault(player);
        if (lines[0] != before) Check(MayReplace(lines[0], before), $"on the server {lines[0]} took the place of {before}");
        onServer[player] = lines[0];
    }

    // A save may give way to what goes on from it, and to another line that has come as far.
    private bool MayReplace(int deed, int former) => IsBefore(former, deed) || !IsBefore(deed, former) && deeds[deed].Level >= deeds[former].Level;

    private bool IsBefore(int former, int deed)
    {
        for (; deed > former; deed = deeds[deed].Before) { }
        return deed == former;
    }

    // Who has begun a game; 0 for one that nobody has begun.
    private int PersonAt(int deed) => PersonOf(deeds[deed].Game);

    private int PersonOf(int game)
    {
        while (game != 0 && peopleOf[game] != game) game = peopleOf[game];
        return game;
    }

    private void Check(bool holds, string fault)
    {
        if (!holds) Assert.Fail(Complain(fault));
    }

    private string Complain(string fault) => $"{fault}\nseed {seed}, the last of {steps.Count} steps:\n{string.Join('\n', steps.TakeLast(StepsTold))}";

    private sealed record Deed(int Before, HashSet<string> Goods, int Level, int Game);

    private sealed class Machine(string name, SecondGame game)
    {
        public string Name => name;

        public SecondGame Game => game;

        public MachineState State { get; set; } = null!;

        /// <summary>Where the player was whose code was entered last.</summary>
        public int Guest { get; set; }

        /// <summary>All deeds since the last certain writing.</summary>
        public HashSet<int> Recent { get; } = [];

        /// <summary>Where each account was here at last.</summary>
        public Dictionary<string, (int Deed, int Note, string Today)> Left { get; } = [];

        /// <summary>What was noted beside the saves, by whom.</summary>
        public Dictionary<int, (int Person, string Today)> Notes { get; } = [];
    }
}
