/*
 * Runs the screen of a lost level on top of LevelScreen, with the ways to retry, upgrade or leave.
 * OnWake registers the instance, wires the buttons and adds three listeners; OnDestroy takes the
 * registration and the listeners back. In between the screen may be disabled for a visit to the
 * shop: isShopping is noted in OnDisable and read by ComeBackFromShop, which enables the screen
 * again.
 */
namespace Talmoria;

/// <summary>The way back into a lost level with other boosters.</summary>
public sealed partial class GameLost : LevelScreen
{
    private static Instance<GameLost> instance;

    private bool isShopping;

    /// <summary>The one of this level.</summary>
    public static GameLost? Instance => instance.Value;

    protected override string GuestMood => "sad_idle";

    public override void ShowContent()
    {
        // During a pause nothing happens here, and the audio isn't stopped either.
        if (GameSetting.isPauseGame) return;
        GameSetting.StopAllAudio();
        StopSoundClock.StopSound();
        base.ShowContent();
    }

    public override void OnSettingButtons() => ShowUpgrade(LostLevel.CheckUpgrade());

    public override void ShowInfoHardLevel()
    {
        HardLevelGroup.SetActive(GameSetting.isHardLevel);
        txtRewardHard.Text = $"+{GameSetting.RewardHardLevel}";
        UpdateUIHardLevel(0);
    }

    protected override void OnWake()
    {
        // A screen that is registered already keeps its place; a second one doesn't replace it.
        if (Instance == null) instance.Set(this);
        (btnClose.Click, btnPlay.Click, btnUpgrade.Click) = (Kit.Closing(Leave), LostLevel.Replay, OnInitUpgrade);
        // The listeners last from waking to destruction and not just while the screen is enabled,
        // since ComeBackFromShop has to be heard while it is disabled.
        EventDispatcher.Instance.AddListener(EventName.UpdateBoostGameLost, UpdateUIBoost);
        EventDispatcher.Instance.AddListener(EventName.TriggerUpgrade, SetTrigerUpgrade);
        EventDispatcher.Instance.AddListener(EventName.DestroyPopup, ComeBackFromShop);
    }

    protected override void OnEnable()
    {
        isShopping = false;
        GameSetting.Num_LevelsTmp = GameSetting.Num_Levels;
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        // Read at the moment of hiding, this tells a visit to the shop from any other reason to
        // disappear.
        isShopping = GameSetting.isBuyBosster;
        base.OnDisable();
    }

    protected override void OnDestroy()
    {
        instance.Clear(this);
        EventDispatcher.Instance.RemoveListener(EventName.UpdateBoostGameLost, UpdateUIBoost);
        EventDispatcher.Instance.RemoveListener(EventName.TriggerUpgrade, SetTrigerUpgrade);
        EventDispatcher.Instance.RemoveListener(EventName.DestroyPopup, ComeBackFromShop);
    }

    private void Leave()
    {
        LostLevel.Leave();
        Hide();
    }

    private static void OnInitUpgrade()
    {
        AudioManage.instance.PlayButtonNormalClick();
        UpgradeController.InitFromIconMap = false;
        UIController.Instance?.OnShowUpgrade();
    }

    private void UpdateUIBoost(EventName key, object? data) => ShowBoosters();

    private void SetTrigerUpgrade(EventName key, object? data)
    {
        // Data that isn't a bool leaves the button as it was.
        if (data is bool isOn) btnUpgrade.Enabled = isOn;
    }

    // Nobody is left alone in a lost level when the shop has closed.
    private void ComeBackFromShop(EventName key, object? data)
    {
        // The screen returns only if it was hidden for the shop, the level is still lost and no
        // shop is left open.
        if (!isShopping || !GameSetting.isGameLose || ShopController.Instance != null) return;
        // Both flags are cleared before the screen is enabled, so the next hiding doesn't count as
        // shopping unless isBuyBosster is set again.
        isShopping = GameSetting.isBuyBosster = false;
        GameObject.SetActive(true);
    }

    [Template("UI/Gameplay/GameLose")]
    private static GameObject Build() => Build<GameLost>("GameLose", "Result/Retry", Tone.Blue);
}
