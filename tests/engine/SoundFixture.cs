using Talmoria.ContentTool.Sound;

namespace Talmoria.Engine.Tests;

/// <summary>Some small sounds, rendered from scores as the build does it.</summary>
public sealed class SoundFixture : IDisposable
{
    private readonly string folder = Path.Combine(Path.GetTempPath(), "talmoria-sound-" + Guid.NewGuid().ToString("N"));

    public SoundFixture()
    {
        Directory.CreateDirectory(Source);
        Write("tone.sfx", "level -20\nverb 0\nlen .5\ntone f=1000 h=.6");
        Write("tap.sfx", "len .1\ntakes 3\nhit wood f=600 d=.05");
        Write("hum.sfx", "loop 1\nhum f=98");
        Write("tune.song", "tempo 120\nkey C\nform A\npart mel marimba\n[A]\nchords C | F\nmel = a8 | -a8");
        Faults = Build();
    }

    public int Faults { get; private set; }

    public List<string> Said { get; } = [];

    public string Sounds => Path.Combine(folder, "out", "sounds");

    private string Source => Path.Combine(folder, "content");

    public void Write(string name, string score) => File.WriteAllText(Path.Combine(Source, name), score);

    public void Delete(string name) => File.Delete(Path.Combine(Source, name));

    public int Build()
    {
        Said.Clear();
        return SoundBuild.Build(Source, Path.Combine(folder, "cache"), Path.Combine(folder, "out"), line =>
        {
            lock (Said) Said.Add(line);
        });
    }

    public void Dispose() => Directory.Delete(folder, true);
}
