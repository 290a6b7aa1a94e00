/*
 * Offers the player, once the goal is reached, to end the level or to play on. Build wires the
 * window, OnEnable halts audio and play and writes in the coins, and both ways out run through
 * GoOn, which undoes that halt and hides the window. Finish differs only in what it asks of the
 * level afterwards.
 */
namespace Talmoria;

/// <summary>Offers to close a round that is won already, with all that it has brought.</summary>
public sealed class FinishNow : Component
{
    /// <summary>Marks players who have seen the offer.</summary>
    public const string Known = "TUTORIAL_FINISH_NOW";

    private Image coin = null!;
    private Label earned = null!;

    protected override void OnEnable()
    {
        GameSetting.SetTutorial(Known, 1);
        GameSetting.StopAllAudio();
        GameSetting.PauseByPlayer(true);
        GameSetting.ChangeUICoin(coin);
        earned.Text = $"{GameSetting.Current_Coins}";
    }

    private void Finish()
    {
        AudioManage.instance.PlayButtonClick();
        // Sound and play are resumed and the window is hidden before the level is told to finish,
        // so the ending doesn't begin inside the pause.
        GoOn();
        GameManage.Instance?.FinishNow();
    }

    private void GoOn()
    {
        GameSetting.PlayAllAudio();
        GameSetting.PauseByPlayer(false);
        PopupExit.Hide(GameObject);
    }

    [Template("UI/Gameplay/FinishNow")]
    private static GameObject Build() => Popup.Window<FinishNow>("FinishNow", 560, 330, static (window, offer) =>
    {
        window.Title("Gameplay/Goal_reached");
        window.Close(offer.GoOn);
        var panel = window.Panel;
        panel.Term("Result/AskFinish", 0, 62, 480, 60, 32);
        offer.coin = panel.Icon("ui/level/goal_coins", -52, -6, 62, 62);
        offer.earned = panel.Text("", 40, -4, 120, 54, 42, "Orange");
        window.PopIn(
            panel.WideButton("Result/Stay", -126, -98, 220, Tone.Blue, 76, Kit.Closing(offer.GoOn)),
            panel.WideButton("Result/Finish", 118, -98, 240, height: 82, click: offer.Finish));
    });
}
