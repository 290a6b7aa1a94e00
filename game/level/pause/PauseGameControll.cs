namespace Talmoria;

/// <summary>The panel of a level that stands still: sound and music, boosters to add, and the ways on and out.</summary>
public sealed partial class PauseGameControll : Component
{
    public Image imgBG = null!;
    public Image imgSound = null!;
    public Image imgMusic = null!;
    public Label txtLevel = null!;

    /// <summary>The panel opens by itself, since the player was away; that doesn't count towards the ads.</summary>
    public static bool isSleepGame { get; set; }

    public void HidePause() => PopupExit.Hide(GameObject);

    /// <summary>The level goes on, with the boosters that were chosen.</summary>
    public void ContinusGame()
    {
        GameSetting.PlayAllAudio();
        GameSetting.PauseByPlayer(false);
        if (GameSetting.isGameLose) UIGameplayManager.Instance?.onShowGameLose();
        SetDataBoost();
        HidePause();
        ForgetSteps();
    }

    public void SettingSound()
    {
        AudioManage.instance.SettingSound(!AudioManage.isPlaySound);
        AudioManage.instance._sound.Mute = !AudioManage.isPlaySound;
        AudioManage.instance.PlayButtonClick();
        ShowSwitches();
    }

    /// <summary>Only noted here: music plays again when the level goes on.</summary>
    public void SettingMusic()
    {
        AudioManage.instance.PlayButtonClick();
        StoredSettings.SetInt(Mixer.Music, AudioManage.isPlayMusic ? 0 : 1);
        ShowSwitches();
    }

    protected override void OnEnable()
    {
        GameSetting.StopAllAudio();
        AudioManage.instance.StopSound();
        GameSetting.PauseByPlayer(true);
        AudioManage.instance.PlayButtonClick();
        if (UIBoostInfo.userInteractBoostGamepause.Count == 0) UIBoostInfo.userInteractBoostGamepause.Add(nameof(TopBar.PauseGame));
        ResoureMapHandle.ChangeUIHardLevelPopup(imgBG, null, null);
        txtLevel.Text = LostLevel.Title;
        ShowSwitches();
        CheckShowBoost();
        StartRoutine(Recommend());
        if (!isSleepGame) CountForAds();
    }

    protected override void OnDisable()
    {
        CancelAll();
        cloneRecommend?.SetActive(false);
        cloneRecommend = null;
    }

    // The way that led here is over.
    private static void ForgetSteps()
    {
        if (UIBoostInfo.userInteractBoostGamepause is [nameof(TopBar.PauseGame)]) UIBoostInfo.userInteractBoostGamepause.Clear();
    }

    private static void CountForAds()
    {
        GameSetting.CountPause++;
        if (UIGameplayManager.AdsOfPlayer is not { } ads || GameSetting.CountPause < ads.CountPause) return;
        GameSetting.LoadAdsInter(3);
        GameSetting.CountPause = 0;
    }

    private void ShowSwitches()
    {
        imgSound.PictureName = AudioManage.isPlaySound ? "ui/button/sound_on" : "ui/button/sound_off";
        imgMusic.PictureName = AudioManage.isPlayMusic ? "ui/button/music_on" : "ui/button/music_off";
    }

    [OnGameStart]
    private static void Reset() => isSleepGame = false;
}
