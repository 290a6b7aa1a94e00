namespace Talmoria;

public static partial class GameSetting
{
    private const float On = 0;
    private const float Off = -80;

    public static bool isEnableMusic { get; set; }

    public static bool isEnableSound { get; set; }

    /// <summary>How loud the music of the maps and of the upgrade screen is.</summary>
    public static float VolumeMap { get; set; }

    public static float VolumeMap3 { get; set; }

    public static float VolumeUpgrade { get; set; }

    /// <summary>Silences the stations of the kitchen.</summary>
    public static void StopSoundClock() => Mixer.SetFloat(Mixer.Ambience, Off);

    public static void PlaySoundClock() => Mixer.SetFloat(Mixer.Ambience, On);

    /// <summary>Silences the music and the kitchen, for a screen that opens over a level.</summary>
    public static void StopAllAudio()
    {
        Mixer.SetFloat(Mixer.Music, Off);
        StopSoundClock();
    }

    /// <summary>Lets everything sound again that the player wants to hear.</summary>
    public static void PlayAllAudio()
    {
        isEnableMusic = AudioManage.IsOn(Mixer.Music);
        isEnableSound = AudioManage.IsOn(Mixer.Sound);
        Mixer.SetFloat(Mixer.Music, isEnableMusic ? On : Off);
        Mixer.SetFloat(Mixer.Sound, isEnableSound ? On : Off);
        if (isEnableSound) PlaySoundClock();
        else StopSoundClock();
        (AudioManage.instance._sound.Mute, AudioManage.instance.Music.Mute) = (!isEnableSound, !isEnableMusic);
    }

    [OnGameStart]
    private static void ResetSound()
    {
        isEnableMusic = isEnableSound = false;
        VolumeMap = VolumeMap3 = VolumeUpgrade = 0;
    }
}
