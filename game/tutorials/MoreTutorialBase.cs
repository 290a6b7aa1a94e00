namespace Talmoria;

/// <summary>Gives the lesson about a single feature.</summary>
public sealed partial class MoreTutorialBase : Component
{
    /// <summary>Set when the longest combo was explained.</summary>
    public const string MaxCombo = "TUTORIAL_MAX_COMBO";

    /// <summary>Begins a lesson.</summary>
    public void InitStep(TypeMoreTutorial type)
    {
        if (type == TypeMoreTutorial.TutorialMaxCombo) TutorialMaxCombo();
    }

    // The effect stands still until the player taps.
    private void TutorialMaxCombo()
    {
        var overlay = TutorialManage.Instance!;
        overlay.isTutorial = true;
        overlay.ShowFocus(TopBar.instance?.posCombo);
        overlay.SetBlockInput(true, () =>
        {
            AudioManage.instance.PlayButtonNormalClick();
            if (Alive(TopBar.instance?.animMaxCombo)) TopBar.instance.animMaxCombo.TimeScale = 1;
            DataManager.GetInstance().SetTutorial(MaxCombo, 1);
            overlay.OnClear();
            overlay.DontMoveCus = false;
            Destroy();
        });
    }
}
