namespace Talmoria.Engine;

/// <summary>One playing of a clip. Its time is the game's clock, so that it lasts as long without a sound device as with one.</summary>
internal sealed class SoundVoice
{
    private const float FadeSeconds = .03f;

    // What is heard lags behind the clock; the end must not be cut off.
    private const float LagSeconds = .25f;

    private readonly SoundTake take;
    private readonly float pitch;
    private readonly float gain;
    private ISoundPlayback? playback;
    private float delay;
    private float position;
    private float fade = 1;
    private bool stopped;
    private bool paused;
    private bool held;

    public SoundVoice(SoundSource source, SoundClip clip, bool isClip, float volume, float delay)
    {
        (Source, Clip, IsClip) = (source, clip, isClip);
        this.delay = delay;
        (take, pitch, gain) = isClip && source.Loop ? (clip.FirstTake, 1, 1) : clip.Choose();
        gain *= volume;
    }

    public SoundSource Source { get; }

    public SoundClip Clip { get; }

    /// <summary>Whether this is the source's own clip and not one played over it.</summary>
    public bool IsClip { get; }

    public bool IsPlaying => !stopped && (Loops || position < take.Length);

    /// <summary>Nothing of it was heard yet.</summary>
    public bool IsBeginning => !stopped && position == 0;

    private bool Loops => IsClip && Source.Loop;

    private float Volume => Source.Mute ? 0 : Source.Volume * gain * fade * Mixer.Gain(Source.Group);

    private float Speed => Source.Pitch * pitch;

    public void Stop() => stopped = true;

    public void Pause(bool pause) => paused = pause;

    /// <summary>Lets time pass; false when nothing is left to hear.</summary>
    public bool Step(float seconds, bool halted)
    {
        Hold(paused || halted);
        if (stopped) return FadeOut(seconds);
        if (held) return true;
        if (delay > 0)
        {
            delay -= seconds;
            if (delay > 0) return true;
        }
        if (playback == null)
        {
            playback = Speakers.Play(take, Loops, Volume, Speed);
            return true;
        }
        position += seconds * Speed;
        playback.Change(Volume, Speed);
        if (position < take.Length) return true;
        if (Loops) BeginAgain(playback);
        else if (playback.Loops) Stop();
        return position < take.Length + LagSeconds || Close();
    }

    private void BeginAgain(ISoundPlayback ended)
    {
        position %= take.Length;
        if (!ended.Loops) Close();
    }

    private void Hold(bool hold)
    {
        if (held == hold) return;
        held = hold;
        playback?.Hold(hold);
    }

    private bool FadeOut(float seconds)
    {
        fade -= seconds / FadeSeconds;
        if (fade <= 0 || held || playback == null) return Close();
        playback.Change(Volume, Speed);
        return true;
    }

    private bool Close()
    {
        playback?.End();
        playback = null;
        return false;
    }
}
