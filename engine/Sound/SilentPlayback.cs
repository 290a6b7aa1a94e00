namespace Talmoria.Engine;

/// <summary>Stands for a sound that nobody hears.</summary>
internal sealed class SilentPlayback : ISoundPlayback
{
    public static readonly SilentPlayback Once = new(false);
    public static readonly SilentPlayback Looped = new(true);

    private SilentPlayback(bool loops) => Loops = loops;

    public bool Loops { get; }

    public void Change(float volume, float speed) { }

    public void Hold(bool hold) { }

    public void End() { }
}
