using System.Diagnostics;
using System.Globalization;

namespace Talmoria.Engine.Tests;

public sealed class SettingsKillTests
{
    private const int Writers = 8;
    private const int KillsOfEach = 5;
    private const int FoldersOfEach = 5;

    [Fact]
    public void What_a_killed_game_has_confirmed_is_there_and_never_mixed_with_other_values()
    {
        var root = Directory.CreateTempSubdirectory("talmoria-kill-");
        var log = new List<string>();
        Log.Written = line =>
        {
            lock (log) log.Add(line);
        };
        try
        {
            Parallel.For(0, Writers, writer => KillAgainAndAgain([.. Enumerable.Range(0, FoldersOfEach).Select(folder => Path.Combine(root.FullName, $"{writer}-{folder}"))], new Random(writer)));
            Assert.Empty(log);
        }
        finally
        {
            Log.Written = null;
            root.Delete(true);
        }
    }

    private static void KillAgainAndAgain(string[] folders, Random random)
    {
        var rounds = new int[folders.Length];
        for (var kill = 0; kill < KillsOfEach; kill++)
        {
            using var writer = Process.Start(new ProcessStartInfo("dotnet", ["exec", typeof(SettingsWriter).Assembly.Location, .. folders]) { RedirectStandardOutput = true })!;
            Assert.Equal("writing", writer.StandardOutput.ReadLine());
            var said = writer.StandardOutput.ReadToEndAsync();
            Thread.Sleep(random.Next(20, 100));
            writer.Kill();
            writer.WaitForExit();
            var lines = said.Result.Split('\n');
            // The last line may be cut off.
            var confirmed = lines.Length > 1 ? int.Parse(lines[^2], CultureInfo.InvariantCulture) : 0;
            for (var i = 0; i < folders.Length; i++)
            {
                var store = new SettingStore(folders[i]);
                var round = SettingsWriter.Read(store) ?? 0;
                store.Close();
                Assert.True(round > rounds[i] && round >= confirmed, $"after round {rounds[i]} and {confirmed} confirmed the settings are those of round {round}");
                rounds[i] = round;
            }
        }
        Assert.True(rounds.Max() > 2 * KillsOfEach, $"only {rounds.Max()} rounds were written");
    }
}
