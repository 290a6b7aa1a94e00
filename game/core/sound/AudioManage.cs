namespace Talmoria;

/// <summary>Plays all music and sounds, and knows whether the player wants to hear them.</summary>
public sealed partial class AudioManage : Component
{
    private const int Combos = 8;

    private static Instance<AudioManage> present;

    private bool checkOpenSound;
    private bool checkOpenMusic;

    /// <summary>The one of this game; it is made when it is first asked for and lives through all scenes.</summary>
    public static AudioManage instance
    {
        get
        {
            if (present.Value is { } known) return known;
            var made = new GameObject("AudioManage");
            present.Set(made.Add<AudioManage>(manager =>
            {
                manager._sound = made.Add<SoundSource>();
                manager.Music = made.Add<SoundSource>(music => music.Group = Mixer.Music);
            }));
            Scenes.Kept.Add(made);
            return present.Value!;
        }
    }

    /// <summary>All sound effects.</summary>
    public SoundSource _sound { get; private set; } = null!;

    /// <summary>The music, one piece at a time.</summary>
    public SoundSource Music { get; private set; } = null!;

    /// <summary>Whether the player wants to hear music, and all other sounds.</summary>
    public static bool isPlayMusic => IsOn(Mixer.Music);

    public static bool isPlaySound => IsOn(Mixer.Sound);

    /// <summary>Applies the stored switches.</summary>
    public void InitSound()
    {
        Mixer.Switch(Mixer.Music, isPlayMusic);
        Mixer.Switch(Mixer.Sound, isPlaySound);
        _sound.Mute = !isPlaySound;
    }

    public void SettingMusic(bool isPlay) => Store(Mixer.Music, isPlay);

    public void SettingSound(bool isPlay) => Store(Mixer.Sound, isPlay);

    /// <summary>Puts a piece of music on; it begins anew even when it is playing already.</summary>
    public void PlayMusic(SoundClip? clip, bool loop, bool play)
    {
        (Music.Clip, Music.Loop, Music.Volume) = (clip, loop, 1);
        if (play) Music.Play();
        else Music.Stop();
    }

    /// <summary>The music of the current world, as loud as its table says; it goes on when it plays already.</summary>
    public void PlayMusicMap()
    {
        var name = $"Music_map_{GameSetting.IDWorldMap}";
        if (!(Music.IsPlaying && Music.Clip?.Name == name) && Sounds.Get(name) is { } clip) PlayMusic(clip, true, true);
        Music.Volume = GameSetting.IDWorldMap == 3 ? GameSetting.VolumeMap3 : GameSetting.VolumeMap;
    }

    /// <summary>Holds the music, and on a map what is heard of its land.</summary>
    public void HoldMusic()
    {
        Music.Pause();
        ObjectMap.Instance?.audioSource.Pause();
    }

    /// <summary>Goes on where <see cref="HoldMusic"/> held.</summary>
    public void GoOnWithMusic()
    {
        Music.Resume();
        ObjectMap.Instance?.audioSource.Resume();
    }

    public void PlayMusicRes1() => PlayMusic(Sounds.Get("Sounds/ZQ_Res1_50Volume"), true, true);

    public void StopSound() => _sound.Stop();

    /// <summary>Lets fireworks sound until they are switched off.</summary>
    public void PlayFireworkSound(bool play)
    {
        _sound.Clip = play ? Sounds.Get("Sounds/FireworksSound") : null;
        _sound.Loop = play;
        if (play) _sound.Play();
        else _sound.Stop();
    }

    public void PlayDrinkBeginSound(SoundClip? clip) => _sound.PlayOneShot(clip);

    public void PlayFryingPanBeginSound(SoundClip? clip) => _sound.PlayOneShot(clip);

    /// <summary>The higher the combo, the higher the sound; counts from 0.</summary>
    public void PlayComboSound(int id)
    {
        if (id is >= 0 and < Combos) Play($"Sounds/AUDIOALTER_Combo{id + 1}");
    }

    protected override void OnWake()
    {
        ForgetOldTables();
        InitSound();
    }

    protected override void OnPause(bool paused)
    {
        if (paused) FallSilent();
        else SoundAgain();
    }

    // Tables that came with an earlier version count no more.
    private static void ForgetOldTables()
    {
        const string LastVersion = "CurrentVersion";
        var version = Services.Device.AppVersion;
        if (StoredSettings.Has(LastVersion) && version.Contains(StoredSettings.GetText(LastVersion), StringComparison.Ordinal)) return;
        StoredSettings.Delete("VersionDB");
        StoredSettings.SetText(LastVersion, version);
    }

    // A switch that was never touched is on.
    private static bool IsOn(string group) => StoredSettings.GetInt(group, 1) == 1;

    private static void Store(string group, bool isPlay)
    {
        StoredSettings.SetInt(group, isPlay ? 1 : 0);
        Mixer.Switch(group, isPlay);
    }

    private void FallSilent()
    {
        checkOpenMusic |= Silence(Mixer.Music);
        checkOpenSound |= Silence(Mixer.Sound);
        if (Clock.Scale == 1 && !GameLoop.WorksUnseen) Clock.Scale = 0;
    }

    // Only what the pause has silenced comes back.
    private void SoundAgain()
    {
        Clock.Scale = 1;
        if (isPlayMusic && checkOpenMusic) Mixer.Switch(Mixer.Music, true);
        if (isPlaySound && checkOpenSound) Mixer.Switch(Mixer.Sound, true);
        checkOpenMusic = checkOpenSound = false;
        PauseLevel();
    }

    // Whoever comes back to a running level finds it standing still.
    private static void PauseLevel()
    {
        if (UIGameplayManager.Instance is not { } level || GameSetting.LevelState != LevelState.Playing || GameSetting.isOnPause || TutorialManage.Instance is { isTutorial: true })
        {
            return;
        }
        PauseGameControll.isSleepGame = true;
        level.onShowGamePause();
    }

    private static bool Silence(string group)
    {
        if (!Mixer.IsOn(group)) return false;
        Mixer.Switch(group, false);
        return true;
    }

    private void Play(string clip) => _sound.PlayOneShot(Sounds.Get(clip));
}
