namespace Talmoria;

/// <summary>Tells in three steps how the piggy bank works.</summary>
public sealed class PiggyContent : PopupOnMap
{
    private static readonly (string Picture, float Width, string Term)[] Steps =
    [
        ("stage/trophy_gold", 124, "PiggyBank/Step1"), ("feature/piggy/piggy_2", 176, "PiggyBank/Step2"), ("feature/piggy/piggy_open", 176, "PiggyBank/Step3"),
    ];

    public override NamePopups GetNamePopup() => NamePopups.PopupTutPiggy;

    /// <summary>Leads back to the piggy bank.</summary>
    public void ClickBtnClose()
    {
        Hide();
        UIController.Instance?.InitPiggyBank();
    }

    [Template("Prefab/PiggyBank/PopupTutPiggy")]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        return Popup.Window<PiggyContent>("PopupTutPiggy", 980, 380, static (window, popup) =>
        {
            window.Counters(false, true);
            var panel = window.Panel;
            panel.AnchoredPosition = new Vector2(0, -20);
            window.Title("PiggyBank/Title", Tone.Pink, 620);
            window.FadeIn([.. Steps.Select((step, i) => Step(panel, step, (i - 1) * 304))]);
            foreach (var x in new[] { -152, 152 }) panel.Picture("kitchen/dial/arrow", x, -8, 58).GameObject.LocalRotation = 90;
            window.Close(popup.ClickBtnClose);
        });
    }

    private static Image Step(GameObject panel, (string Picture, float Width, string Term) step, float x)
    {
        var well = panel.Fill("ui/panel/inner", x, -18, 262, 262);
        well.GameObject.Rays(0, 26, 220);
        well.GameObject.Picture(step.Picture, 0, 28, step.Width);
        well.GameObject.Term(step.Term, 0, -94, 236, 62, 23);
        return well;
    }
}
