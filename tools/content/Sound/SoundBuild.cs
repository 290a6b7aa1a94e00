using System.Collections.Concurrent;

namespace Talmoria.ContentTool.Sound;

/// <summary>Turns the scores of all music and effects into sound files.</summary>
public static class SoundBuild
{
    // Each song at work holds a few hundred megabytes; its parts keep the processor busy.
    private const int SongsAtOnce = 4;

    /// <summary>
    /// Renders every score below the source folder into "sounds" in the output folder, but only what the cache doesn't have yet.
    /// Progress and faults are told line by line; the number of faults is returned.
    /// </summary>
    public static int Build(string sourceFolder, string cacheFolder, string outputFolder, Action<string> say)
    {
        var cache = new SoundCache(cacheFolder);
        var scores = Find(sourceFolder, "*.song").Concat(Find(sourceFolder, "*.sfx")).Select(path => (Path: path, Entry: cache.Entry(path))).ToList();
        var missing = scores.Where(score => !Directory.Exists(score.Entry)).ToList();
        var (done, faults) = (0, 0);
        var oneByOne = Partitioner.Create(missing, EnumerablePartitionerOptions.NoBuffering);
        Parallel.ForEach(oneByOne, new ParallelOptions { MaxDegreeOfParallelism = SongsAtOnce }, score =>
        {
            try
            {
                SoundCache.Fill(score.Entry, folder => Render(score.Path, folder));
                say($"sound {Interlocked.Increment(ref done)} of {missing.Count}: {Path.GetFileNameWithoutExtension(score.Path)}");
            }
            catch (ScoreException fault)
            {
                Interlocked.Increment(ref faults);
                say(fault.Message);
            }
        });
        if (faults > 0) return faults;
        var entries = scores.Select(score => score.Entry).ToList();
        SoundCache.Publish(entries, Path.Combine(outputFolder, "sounds"));
        if (missing.Count > 0) cache.Tidy(entries);
        return 0;
    }

    private static IEnumerable<string> Find(string folder, string pattern) =>
        Directory.EnumerateFiles(folder, pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal);

    private static void Render(string path, string folder)
    {
        var name = Path.Combine(folder, Path.GetFileNameWithoutExtension(path));
        if (Path.GetExtension(path) == ".song")
        {
            using var song = SongRenderer.Render(Arranger.Arrange(SongReader.Read(path)));
            SoundFile.Write(name + SoundFile.Extension, song, true);
            return;
        }
        var effect = EffectReader.Read(path);
        for (var take = 0; take < effect.Takes; take++)
        {
            using var sound = EffectRenderer.Render(effect, take);
            SoundFile.Write(name + (take == 0 ? "" : $"~{take + 1}") + SoundFile.Extension, sound, effect.IsLoop);
        }
    }
}
