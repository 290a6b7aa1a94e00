using Microsoft.Xna.Framework.Audio;

namespace Talmoria.Engine;

/// <summary>A sound on the machine's device. It begins as soon as a worker thread has decoded its beginning.</summary>
internal abstract class SpeakerPlayback(bool loops) : ISoundPlayback
{
    private SoundEffectInstance? instance;
    private bool begun;
    private bool held;
    private bool ended;

    public bool Loops => loops;

    public virtual void Change(float volume, float speed)
    {
        if (ended) return;
        instance ??= Prepare();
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
        ended = true;
        instance?.Dispose();
        instance = null;
    }

    /// <summary>The sound, ready to be played; null while nothing of it is decoded.</summary>
    protected abstract SoundEffectInstance? Prepare();

    private void Begin(SoundEffectInstance sound)
    {
        begun = true;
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
