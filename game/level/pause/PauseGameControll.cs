using System.Globalization;

namespace Talmoria;

/// <summary>The panel that is shown while the player has paused a level.</summary>
public sealed partial class PauseGameControll : PopupBase
{
    private Label txtLevel = null!;

    /// <summary>The panel has opened by itself, since the game went to the background.</summary>
    public static bool isSleepGame { get; set; }

    /// <summary>The level goes on.</summary>
    public void ContinusGame()
    {
        UIBoostInfo.userInteractBoostGamepause.Clear();
        GameSetting.isPauseGame = false;
        GameSetting.UnPauseGame();
        GameSetting.PlayAllAudio();
        GameObject.SetActive(false);
    }

    protected override void OnEnable()
    {
        GameSetting.isPauseGame = true;
        GameSetting.OnPauseGame();
        GameSetting.StopAllAudio();
        txtLevel.Text = string.Format(CultureInfo.InvariantCulture, Localization.Translate("Level1"), GameSetting.Num_Levels);
    }

    [OnGameStart]
    private static void Reset() => isSleepGame = false;

    [Template("UI/Gameplay/Pause")]
    private static GameObject Build() => Popup.Window<PauseGameControll>("Pause", 460, 250, static (window, pause) =>
    {
        pause.txtLevel = window.Title("", Tone.Blue);
        window.Close(pause.ContinusGame);
        window.Panel.WideButton("Play", 0, 24, 300, click: pause.ContinusGame);
        window.Panel.RoundButton("ui/button/home", -100, -66, 68, pause.ClickBackMap);
        window.Panel.RoundButton("ui/button/settings", 0, -66, 68, static () => UIController.Instance?.InitSetting());
        window.Panel.RoundButton("ui/button/replay", 100, -66, 68, static () => LevelRoad.Open(GameSetting.Num_Levels));
    });
}
