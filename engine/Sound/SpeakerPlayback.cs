using Microsoft.Xna.Framework.Audio;

namespace Talmoria.Engine;

/// <summary>A sound on the machine's device. Songs are loaded by a worker thread, begin when they are there, and are let go at their end.</summary>
internal sealed class SpeakerPlayback : ISoundPlayback
{
    private readonly Task<SoundEffect?> effect;
    private readonly bool ownsEffect;
    private SoundEffectInstance? instance;
    private bool begun;
    private bool held;

    public SpeakerPlayback(Task<SoundEffect?> effect, bool ownsEffect, bool loops, float volume, float speed)
    {
        this.effect = effect;
        this.ownsEffect = ownsEffect;
        Loops = loops;
        Change(volume, speed);
    }

    public bool Loops { get; }

    public void Change(float volume, float speed)
    {
        if (!begun && instance == null && effect.IsCompleted) instance = effect.Result?.CreateInstance();
        if (instance == null) return;
        instance.Volume = volume;
        instance.Pitch = Math.Clamp(MathF.Log2(speed), -1, 1);
        if (!begun && !held) Begin(instance);
    }

    public void Hold(bool hold)
    {
        held = hold;
        if (!begun) return;
        if (hold) instance?.Pause();
        else instance?.Resume();
    }

    public void End()
    {
        instance?.Dispose();
        instance = null;
        begun = true;
        if (ownsEffect) effect.ContinueWith(static loaded => loaded.Result?.Dispose(), TaskScheduler.Default);
    }

    private void Begin(SoundEffectInstance sound)
    {
        begun = true;
        sound.IsLooped = Loops;
        try
        {
            sound.Play();
        }
        catch (InstancePlayLimitException)
        {
            End();
        }
    }
}
