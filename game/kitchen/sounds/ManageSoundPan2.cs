namespace Talmoria;

/// <summary>The sounds of the second kind of pans.</summary>
public sealed class ManageSoundPan2 : StationSound
{
    private static Instance<ManageSoundPan2> instance;

    public static ManageSoundPan2? Instance => instance.Value;

    public override void CheckPlaySound()
    {
        switch (Restaurant)
        {
            case 9 or 10:
                Play(Restaurant == 9 ? "Snd_BepMy" : "Snd_ChienThit");
                WorkAfter(0);
                break;
            default:
                WorkAfter(PlayEffect(Restaurant switch { 3 => "zq_SeapotBegin", 5 or 8 => "snd_zq_OvenBegin", _ => "snd_zq_FryingPanBegin" }));
                break;
        }
    }

    public override void PlayBurnedSound()
    {
        if (Restaurant is 3 or 9) AudioManage.instance.PlayPotBurntSound();
        else AudioManage.instance.PlayFryingPanBurntSound();
    }

    protected override void PlayReady()
    {
        if (Restaurant == 2) AudioManage.instance.PlayFryingPanEndSoundRes2();
        else AudioManage.instance.PlayFryingPanEndSound();
    }

    protected override void Work()
    {
        if (Restaurant != 9) Play(Restaurant switch { 3 => "zq_SeapotWork", 5 => "snd_zq_OvenFish", _ => "snd_zq_FryingPanWorking" });
    }

    protected override void OnWake() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);
}
