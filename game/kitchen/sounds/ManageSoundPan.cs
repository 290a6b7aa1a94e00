namespace Talmoria;

/// <summary>The sounds of a station that tells their names itself.</summary>
public sealed class ManageSoundPan : StationSound
{
    public string _nameSoundBegin = "snd_zq_FryingPanBegin";
    public string _nameSoundCook = "snd_zq_FryingPanWorking";
    public string _nameSoundEnd = "snd_zq_FryingPanBurnt";

    public override void CheckPlaySound() => WorkAfter(PlayEffect(_nameSoundBegin));

    public override void PlayBurnedSound() => PlayEffect(_nameSoundEnd);

    protected override void PlayReady() => PlayEffect(_nameSoundEnd);

    protected override void Work() => Play(_nameSoundCook);

    protected override void OnDisable() => audioSource.Stop();
}
