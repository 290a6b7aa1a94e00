using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>A player whose game server finds its file damaged, again and again.</summary>
public sealed class ServerDamageTests : IDisposable
{
    private readonly ServerFixture house = new(hasPeople: true);
    private readonly Random chance = new(7);

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    public void Dispose() => house.Dispose();

    [Fact]
    public void Whatever_happens_to_the_servers_file_the_player_goes_on_with_everything()
    {
        var rounds = LongRun.IsOn ? 200 : 12;
        house.Play("first");
        house.LogIn();
        for (var round = 1; round <= rounds; round++)
        {
            Wallet.Gems = round;
            DataManager.GetInstance().GetDataWorld(1).UnlockState = 1 + round % 80;
            house.Push();
            // Game time runs faster here than the clock by which settings are written.
            StoredSettings.Save();
            // A server that was killed leaves its log behind.
            var log = chance.Next(2) == 0 ? File.ReadAllBytes(house.ServerFile + "-wal") : null;
            house.StopServer();
            if (log != null) File.WriteAllBytes(house.ServerFile + "-wal", log);
            var damage = Damage(chance.Next(3) == 0 && log != null ? house.ServerFile + "-wal" : house.ServerFile);
            house.StartServer();
            house.Play("first", isKilled: chance.Next(2) == 0);
            house.LogIn();
            house.Push();
            foreach (var call in (string[])["event_getall_config_ssp_v3", "event_ft_get_current", "email_user_get", "team_offer_join", "team_top_global"])
            {
                Assert.True(IsAnswered(call), $"round {round}, {damage}: {call} isn't answered");
            }
            Assert.True(
                (round, round) == (Wallet.Gems, house.Read("SELECT json_extract(value, '$.pg') FROM save WHERE part = 'cr_i'")),
                $"round {round}, {damage}: the player has {Wallet.Gems} gems");
        }
    }

    private bool IsAnswered(string call)
    {
        bool? isDone = null;
        APIServerManager.Instance!.SendPostAPI(call, [], reply => isDone = reply.IsSucessRequest(), _ => isDone = false);
        Assert.True(house.Game.RunUntil(() => isDone != null, 10));
        return isDone!.Value;
    }

    private string Damage(string path)
    {
        var bytes = File.ReadAllBytes(path);
        var (kind, place) = (chance.Next(6), chance.Next(bytes.Length));
        switch (kind)
        {
            case 0: Array.Resize(ref bytes, place); break;
            case 1: Array.Clear(bytes, place, Math.Min(4096, bytes.Length - place)); break;
            case 2: chance.NextBytes(bytes.AsSpan(place, Math.Min(500, bytes.Length - place))); break;
            case 3: chance.NextBytes(bytes.AsSpan(0, chance.Next(200))); break;
            default:
                for (var i = 0; i < (kind == 4 ? 1 : 50); i++) bytes[chance.Next(bytes.Length)] ^= (byte)(1 << chance.Next(8));
                break;
        }
        File.WriteAllBytes(path, bytes);
        return $"{Path.GetFileName(path)}, kind {kind} at {place}";
    }
}
