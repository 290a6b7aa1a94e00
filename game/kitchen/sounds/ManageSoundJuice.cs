namespace Talmoria;

/// <summary>The sounds of the drink machines.</summary>
public sealed class ManageSoundJuice : StationSound
{
    private static Instance<ManageSoundJuice> instance;

    /// <summary>What moves while drinks are made, in restaurants 3 and 5.</summary>
    public Rig? animCook;

    /// <summary>The machine sounds again as soon as it may.</summary>
    public bool isPlay => lstClockPan.Exists(static drink => drink.IsCooking);

    public static ManageSoundJuice? Instance => instance.Value;

    /// <summary>Silences the drink machines while something else is explained.</summary>
    public static void ManageSound(bool Open)
    {
        if (Instance is not { } manager) return;
        if (!Open) manager.StopAudio();
        manager.audioSource.Mute = !Open;
        manager.audioSource.Loop = Open;
        if (Open && manager.isPlay) manager.CheckPlaySound();
    }

    public override void CheckPlaySound() => WorkAfter(PlayEffect("snd_zq_DrinkBegin"));

    protected override void PlayReady() => AudioManage.instance.PlayDrinkEndSound();

    protected override void Work()
    {
        audioSource.Play();
        Play("snd_zq_DrinkWorking");
        if (animCook == null) return;
        if (Restaurant == 5)
        {
            animCook.GameObject.SetActive(true);
            animCook.StartingAnimation = $"lv{GameSetting.Res5_JuiceMachine_Up}-active";
            animCook.Initialize();
        }
        if (Restaurant == 3) animCook.SetAnimation($"lv{GameSetting.Res3_MachineJuice_Up}-active");
    }

    protected override void Finish()
    {
        base.Finish();
        if (Restaurant == 5) animCook?.GameObject.SetActive(false);
        if (Restaurant == 3) animCook?.SetAnimation($"lv{GameSetting.Res3_MachineJuice_Up}-idle");
    }

    protected override void OnWake() => instance.Set(this);

    protected override void OnDisable() => StopAudio();
}
