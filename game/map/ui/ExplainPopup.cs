/*
 * Base of popups that show a chain of steps: beat levels, earn something, use it. Build<T> makes
 * the window and fills Use, Hint, the button and the list of steps, all of which must be there
 * before OnEnable lets them pop in. WayOn, which a subclass may override, decides both the
 * button's label and where GoOn leads.
 */
namespace Talmoria;

/// <summary>Explains in three pictures what something is good for.</summary>
public abstract class ExplainPopup : PopupOnMap
{
    /// <summary>
    /// From middle to middle: (i - 1) * 250 puts the pictures at -250, 0 and 250.
    /// </summary>
    private const float StepDistance = 250;

    private readonly List<GameObject> steps = [];
    private Button way = null!;

    /// <summary>Leads to where the thing is used; null while there is nothing to do with it.</summary>
    protected virtual Action? WayOn => null;

    /// <summary>The picture of what it is good for.</summary>
    protected Image Use { get; private set; } = null!;

    /// <summary>The line above the button.</summary>
    protected Label Hint { get; private set; } = null!;

    /// <summary>Closes the popup.</summary>
    public void Hiden() => Hide();

    protected override void OnEnable()
    {
        base.OnEnable();
        way.LabelOf().Bind(WayOn == null ? "OK" : "LetGo");
        for (var i = 0; i < steps.Count; i++)
        {
            // Back to zero on every opening, so that the entrance plays again. Three pictures, the
            // hint and the button start after 0.2, 0.45, 0.7, 0.95 and 1.2 seconds.
            steps[i].LocalScale = Vector2.Zero;
            steps[i].TweenScale(1, 0.3f).Delay(0.2f + i * 0.25f).Ease(Ease.OutBack);
        }
    }

    private static void Sound() => AudioManage.instance.PlayLvClose();

    private void GoOn()
    {
        Sound();
        Hiden();
        // Asked anew at the tap and called only after the popup was told to hide; with null the
        // button just closes.
        WayOn?.Invoke();
    }

    protected static GameObject Build<T>(string name, string earned, string earnedTerm, string used, string usedTerm)
        where T : ExplainPopup, new() => Popup.Window<T>(name, 860, 540, (window, popup) =>
    {
        window.Dimmer.Strength = 0.8f;
        window.Title(earnedTerm, Tone.Blue, 620);
        window.Close(popup.Hiden, Sound);
        (string Picture, string Term)[] steps = [("map/node_won3", "BeatLevels"), (earned, earnedTerm), (used, usedTerm)];
        for (var i = 0; i < steps.Length; i++)
        {
            var step = window.Panel.Area("Step", (i - 1) * StepDistance, 72, 230, 260);
            step.Fill("ui/panel/inner", 0, 35, 190, 180, 0.8f);
            // Overwritten in each round, so Use ends up as the third picture, the one a subclass
            // may change.
            popup.Use = step.Icon(steps[i].Picture, 0, 35, 140, 140);
            step.Term(steps[i].Term, 0, -95, 230, 66, 25);
            // Half a step back lies midway between this picture and the one before it, which the
            // first doesn't have.
            if (i > 0) step.Picture("ui/button/arrow_right", -StepDistance / 2, 35, 50);
            popup.steps.Add(step);
        }
        popup.Hint = window.Panel.Text(Localization.Translate("KeepPlay"), 0, -104, 760, 44, 30);
        popup.steps.Add(popup.Hint.GameObject);
        popup.way = window.Panel.WideButton("OK", 0, -186, 260, click: popup.GoOn);
        popup.steps.Add(popup.way.GameObject);
    });
}
