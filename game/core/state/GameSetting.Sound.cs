namespace Talmoria;

public static partial class GameSetting
{
    public static bool isEnableMusic => AudioManage.isPlayMusic;

    public static bool isEnableSound => AudioManage.isPlaySound;

    /// <summary>How loud the music of the maps and of the upgrade screen is.</summary>
    public static float VolumeMap { get; set; }

    public static float VolumeMap3 { get; set; }

    public static float VolumeUpgrade { get; set; }

    /// <summary>Silences the stations of the kitchen.</summary>
    public static void StopSoundClock() => Mixer.Switch(Mixer.Ambience, false);

    public static void PlaySoundClock() => Mixer.Switch(Mixer.Ambience, true);

    /// <summary>Silences the music and the kitchen, for a screen that opens over a level.</summary>
    public static void StopAllAudio()
    {
        Mixer.Switch(Mixer.Music, false);
        StopSoundClock();
    }

    /// <summary>Lets everything sound again that the player wants to hear.</summary>
    public static void PlayAllAudio()
    {
        Mixer.Switch(Mixer.Music, isEnableMusic);
        Mixer.Switch(Mixer.Sound, isEnableSound);
        PlaySoundClock();
        (AudioManage.instance._sound.Mute, AudioManage.instance.Music.Mute) = (!isEnableSound, !isEnableMusic);
    }

    [OnGameStart]
    private static void ResetSound() => VolumeMap = VolumeMap3 = VolumeUpgrade = 0;
}
