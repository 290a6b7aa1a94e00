using System.Diagnostics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Two devices of one player, and a server in a process of its own that is killed while they push and take saves.</summary>
public sealed class KilledServerTests : IDisposable
{
    private const int LongestLife = 60;

    private readonly ServerFixture house = new();
    private readonly Random chance = new(11);
    private Process server;

    public KilledServerTests() => server = house.StartProcess();

    private static int Level
    {
        get => DataManager.GetInstance().GetDataWorld(1).UnlockState;
        set => DataManager.GetInstance().GetDataWorld(1).UnlockState = value;
    }

    private int LevelOnServer => house.Read("SELECT json_extract(value, '$.unlock') FROM save WHERE part = 'world1_i' AND player = (SELECT player FROM account)");

    public void Dispose()
    {
        Kill();
        house.Dispose();
    }

    [Fact]
    public async Task What_either_device_has_reached_is_never_lost()
    {
        var rounds = LongRun.IsOn ? 200 : 8;
        var code = "";
        house.Play("first");
        SignIn("");
        Services.SocialNetwork.MakeCode(made => code = made!);
        Assert.True(house.Game.RunUntil(() => code.Length > 0, 10));
        house.Play("second");
        SignIn(code);
        house.Play("first");

        var confirmed = 0;
        for (var round = 1; round <= rounds; round++)
        {
            house.Play(chance.Next(2) == 0 ? "first" : "second", isKilled: true);
            var end = Task.Delay(chance.Next(LongestLife)).ContinueWith(_ => Kill(), TaskScheduler.Default);
            APIServerManager.Instance!.DoLogin();
            for (var step = 0; step < 20; step++)
            {
                if (step % 8 == 3) Level++;
                // Game time runs faster here than the clock by which settings are written.
                StoredSettings.Flush();
                house.Game.Run((float)chance.NextDouble() * 2);
            }
            await end;
            Assert.True(LevelOnServer >= confirmed, $"round {round}: the server has lost level {confirmed}");
            confirmed = LevelOnServer;
            server = house.StartProcess();
            if (chance.Next(2) == 0) house.Game.Run(20);
        }

        var reached = LevelOnServer;
        foreach (var device in (string[])["first", "second", "first"])
        {
            house.Play(device, isKilled: true);
            reached = Math.Max(reached, Level);
            house.LogIn();
            house.Game.Run(60);
            Assert.Equal((reached, reached), (Level, LevelOnServer));
        }
    }

    private void SignIn(string code)
    {
        house.LogIn();
        APIServerManager.Instance!.LoginByFacebook(null, code);
        Assert.True(house.Game.RunUntil(static () => DataLoginUtils.SyncLoginType == 1, 10));
        house.Game.Run(20);
    }

    private void Kill()
    {
        server.Kill();
        server.WaitForExit();
    }
}
