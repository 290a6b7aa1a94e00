namespace Talmoria;

/// <summary>The sounds of one kind of station: its beginning, its work as long as one of them cooks, its end and its burning.</summary>
public abstract class StationSound : KitchenThing
{
    public SoundSource audioSource = null!;

    /// <summary>The stations that it watches.</summary>
    public List<ClockBase> lstClockPan = [];

    /// <summary>The last look found a station that still cooks.</summary>
    public bool isStop;

    /// <summary>A station has begun to cook.</summary>
    public abstract void CheckPlaySound();

    /// <summary>The food of a station is ready.</summary>
    public virtual void CheckStopSound()
    {
        PlayReady();
        isStop = lstClockPan.Exists(static clock => clock is { isOpenClock: true, isComplete: false });
        if (!isStop) Finish();
    }

    /// <summary>The food of a station has burnt.</summary>
    public virtual void PlayBurnedSound() { }

    /// <summary>Ends the sound of the work, also one that was still to come.</summary>
    public virtual void StopAudio()
    {
        StopAllRoutines();
        audioSource.Stop();
    }

    /// <summary>The sound of ready food.</summary>
    protected abstract void PlayReady();

    /// <summary>The sound of the work.</summary>
    protected abstract void Work();

    /// <summary>No station cooks any more.</summary>
    protected virtual void Finish() => StopAudio();

    protected override void OnEnable()
    {
        audioSource = GameObject.GetOrAdd<SoundSource>();
        audioSource.Group = Mixer.Ambience;
    }

    protected static SoundClip? Clip(string name) => Sounds.Get("Sounds/" + name);

    protected void Play(string clip) => audioSource.PlayOneShot(Clip(clip));

    protected static float PlayEffect(string name)
    {
        var clip = Clip(name);
        AudioManage.instance._sound.PlayOneShot(clip);
        return LengthOf(clip);
    }

    /// <summary>Lets the work sound after a while; fast stations are done before that. Without a beginning nothing follows.</summary>
    protected void WorkAfter(float seconds)
    {
        if (!GameSetting.isUsingFaskcook && seconds >= 0) StartRoutine(PlayAudio(seconds));
    }

    protected static float LengthOf(SoundClip? clip) => clip?.Length ?? -1;

    private IEnumerator<Wait> PlayAudio(float time)
    {
        yield return Wait.Seconds(time);
        Work();
    }
}
