using System.Diagnostics;

namespace Talmoria.Engine.Tests;

public sealed class SettingsKillTests
{
    private const int Writers = 8;
    private const int KillsOfEach = 5;
    private const int FoldersOfEach = 5;

    [Fact]
    public void Of_200_stores_killed_while_they_write_each_has_old_or_new_values_never_a_mixture()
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
            Thread.Sleep(random.Next(20, 100));
            writer.Kill();
            writer.WaitForExit();
            for (var i = 0; i < folders.Length; i++)
            {
                var store = new SettingStore(folders[i]);
                var round = SettingsWriter.Read(store) ?? 0;
                store.Close();
                Assert.True(round > rounds[i], $"after round {rounds[i]} the settings are those of round {round}");
                rounds[i] = round;
            }
        }
        Assert.True(rounds.Max() > 2 * KillsOfEach, $"only {rounds.Max()} rounds were written");
    }
}
