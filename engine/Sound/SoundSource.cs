namespace Talmoria.Engine;

/// <summary>Plays sounds: one clip of its own, and any number of others over it. A hidden source is silent.</summary>
public sealed class SoundSource : Component
{
    private float volume = 1;
    private float pitch = 1;

    /// <summary>What <see cref="Play"/> plays.</summary>
    public SoundClip? Clip { get; set; }

    /// <summary>Whether the clip begins again at its end; switched off while it plays, it ends with the present round.</summary>
    public bool Loop { get; set; }

    /// <summary>Makes everything inaudible, but lets it run on.</summary>
    public bool Mute { get; set; }

    /// <summary>Loudness from 0 to 1.</summary>
    public float Volume
    {
        get => volume;
        set => volume = Math.Clamp(value, 0, 1);
    }

    /// <summary>Speed and pitch, from half to double.</summary>
    public float Pitch
    {
        get => pitch;
        set => pitch = Math.Clamp(value, .5f, 2);
    }

    /// <summary>The level of the <see cref="Mixer"/> that this source follows.</summary>
    public string Group { get; set; } = Mixer.Sound;

    /// <summary>Whether anything plays, is paused or waits for its delayed start.</summary>
    public bool IsPlaying => SoundVoices.IsPlaying(this);

    private bool CanPlay => Enabled && Alive(this) && GameObject.ActiveInHierarchy;

    /// <summary>Plays the clip from its beginning.</summary>
    public void Play() => PlayDelayed(0);

    /// <summary>Plays the clip from its beginning after some real seconds.</summary>
    public void PlayDelayed(float seconds)
    {
        SoundVoices.StopClip(this);
        if (Clip != null && CanPlay) SoundVoices.Add(new SoundVoice(this, Clip, true, 1, seconds));
    }

    /// <summary>Plays a sound once, over everything else that this source plays. The same sound again at the same moment would only be louder, and isn't played.</summary>
    public void PlayOneShot(SoundClip? clip, float volume = 1)
    {
        if (clip != null && CanPlay && !SoundVoices.IsBeginning(this, clip)) SoundVoices.Add(new SoundVoice(this, clip, false, Math.Clamp(volume, 0, 1), 0));
    }

    /// <summary>Ends everything that this source plays.</summary>
    public void Stop() => SoundVoices.Stop(this);

    /// <summary>Holds everything that this source plays.</summary>
    public void Pause() => SoundVoices.Pause(this, true);

    /// <summary>Goes on where <see cref="Pause"/> held.</summary>
    public void Resume() => SoundVoices.Pause(this, false);

    protected override void OnDisable() => Stop();
}
