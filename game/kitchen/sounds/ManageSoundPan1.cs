namespace Talmoria;

/// <summary>The sounds of the first kind of pans, and of the donut ovens with their machine.</summary>
public sealed class ManageSoundPan1 : StationSound
{
    private static Instance<ManageSoundPan1> instance;

    /// <summary>The housing of two ovens.</summary>
    public Rig? machine1;

    /// <summary>The housing of four ovens.</summary>
    public Rig? machine2;

    public static ManageSoundPan1? Instance => instance.Value;

    private Rig? DonutMachine => Restaurant != 1 ? null : GameSetting.Pan_Donut_Up == 1 ? machine1 : machine2;

    private bool HasOvens => Restaurant is 1 or 3 or 8;

    public override void CheckPlaySound()
    {
        DonutMachine?.SetAnimation("Song");
        if (Restaurant is 9 or 10)
        {
            Play("Snd_ChienThit");
            WorkAfter(0);
            return;
        }
        WorkAfter(PlayEffect(HasOvens ? "snd_zq_OvenBegin" : "snd_zq_FryingPanBegin"));
    }

    public override void PlayBurnedSound()
    {
        if (HasOvens) AudioManage.instance.PlayOvenBurntSound();
        else AudioManage.instance.PlayFryingPanBurntSound();
    }

    protected override void PlayReady() => AudioManage.instance.PlayOvenEndSound();

    protected override void Work()
    {
        if (Restaurant != 9) Play(Restaurant switch { 1 or 3 => "snd_zq_OvenWorking", 8 => "PizzaOven", _ => "snd_zq_FryingPanWorking" });
    }

    protected override void Finish()
    {
        base.Finish();
        DonutMachine?.SetAnimation("idle");
    }

    protected override void OnWake() => instance.Set(this);

    protected override void OnDisable() => audioSource.Stop();
}
