using System.Diagnostics;
using System.Globalization;

namespace Talmoria.Engine.Tests;

public sealed class SettingsKillTests
{
    private const int Writers = 8;
    private const int KillsOfEach = 5;
    private const int FoldersOfEach = 5;

    private int killsWhileWriting;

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
            Parallel.For(
                0, Writers,
                writer => KillAgainAndAgain([.. Enumerable.Range(0, FoldersOfEach).Select(folder => Path.Combine(root.FullName, $"{writer}-{folder}"))], new Random(writer)));
            Assert.Empty(log);
            Assert.True(killsWhileWriting > Writers * KillsOfEach / 2, $"only {killsWhileWriting} kills hit a game that was writing");
        }
        finally
        {
            Log.Written = null;
            root.Delete(true);
        }
    }

    private void KillAgainAndAgain(string[] folders, Random random)
    {
        var before = 0;
        for (var kill = 0; kill < KillsOfEach; kill++)
        {
            var confirmed = KillWriter(folders, random.Next(1, 6), random.Next(0, 10));
            var rounds = Array.ConvertAll(folders, static folder => SettingsWriter.Read(new SettingStore(folder)) ?? 0);
            Assert.All(
                rounds,
                round => Assert.True(round > before && round >= confirmed, $"after round {before} and {confirmed} confirmed the settings are those of round {round}"));
            before = confirmed;
        }
    }

    /// <summary>Lets a game store some rounds and kills it a moment later; the result is the last round that it has confirmed.</summary>
    private int KillWriter(string[] folders, int rounds, int milliseconds)
    {
        using var writer = Process.Start(new ProcessStartInfo("dotnet", ["exec", typeof(SettingsWriter).Assembly.Location, .. folders]) { RedirectStandardOutput = true })!;
        var confirmed = 0;
        while (rounds > 0 && writer.StandardOutput.ReadLine() is { } line)
        {
            if (!IsConfirmed(line, ref confirmed)) continue;
            rounds--;
        }
        Thread.Sleep(milliseconds);
        writer.Kill();
        // The last line may be cut off.
        var rest = writer.StandardOutput.ReadToEnd().Split('\n')[..^1];
        foreach (var line in rest) IsConfirmed(line, ref confirmed);
        if (rest is [.., var last] && last.StartsWith(SettingsWriter.Writing, StringComparison.Ordinal)) Interlocked.Increment(ref killsWhileWriting);
        writer.WaitForExit();
        return confirmed;
    }

    private static bool IsConfirmed(string line, ref int confirmed)
    {
        if (!line.StartsWith(SettingsWriter.Stored, StringComparison.Ordinal)) return false;
        confirmed = int.Parse(line[SettingsWriter.Stored.Length..], CultureInfo.InvariantCulture);
        return true;
    }
}
