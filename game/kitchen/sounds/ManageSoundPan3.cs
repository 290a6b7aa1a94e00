namespace Talmoria;

/// <summary>The sounds of the machines that make several portions at once.</summary>
public sealed class ManageSoundPan3 : StationSound
{
    private static Instance<ManageSoundPan3> instance;

    public static ManageSoundPan3? Instance => instance.Value;

    public override void CheckPlaySound() => Work();

    public override void StopAudio()
    {
        audioSource.Loop = false;
        base.StopAudio();
    }

    protected override void PlayReady()
    {
        if (Restaurant == 3) AudioManage.instance.PlayMachineFinishSound();
        else if (Restaurant is 2 or >= 4 and <= 7) AudioManage.instance.PlayOrderFinishSound();
    }

    protected override void Work()
    {
        if (Restaurant == 3) Play("zq_MachineBegin");
        else if (Restaurant is 2 or >= 4 and <= 7) Play("snd_zq_OvenWorking");
    }

    protected override void OnWake() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);
}
