namespace Talmoria;

/// <summary>The sounds of the machines that cut.</summary>
public sealed class ManageSoundPan4 : StationSound
{
    private static Instance<ManageSoundPan4> instance;

    /// <summary>The sound of the work has begun and not ended.</summary>
    public bool isPlay;

    public static ManageSoundPan4? Instance => instance.Value;

    public override void CheckPlaySound()
    {
        var length = 0f;
        if (Restaurant is >= 6 and <= 8)
        {
            audioSource.Clip = Clip(Restaurant switch { 6 => "Cut_Fruit", 7 => "snd_zq_OvenWorking", _ => "CutMeat" });
            audioSource.Loop = true;
            audioSource.Play();
            length = LengthOf(audioSource.Clip);
        }
        if (isPlay) return;
        isPlay = true;
        WorkAfter(length);
    }

    public override void StopAudio()
    {
        audioSource.Loop = false;
        base.StopAudio();
    }

    protected override void PlayReady()
    {
        if (Restaurant is >= 6 and <= 8) AudioManage.instance.PlayOrderFinishSound();
    }

    protected override void Work()
    {
        if (!audioSource.IsPlaying) audioSource.Play();
    }

    protected override void Finish()
    {
        isPlay = false;
        base.Finish();
    }

    protected override void OnWake() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);
}
