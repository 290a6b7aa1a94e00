using System.Globalization;

namespace Talmoria;

/// <summary>Tells once that a level that was won can be won again, for its next star, and leads there.</summary>
public sealed class TutorialReplayPopup : PopupBase
{
    private const string Learned = PlayerPrefKey.TUTORIAL_REPLAY;

    /// <summary>Leads to the level that was tapped.</summary>
    public Button btnContinue = null!;

    private Label title = null!;
    private Rig Level = null!;

    /// <summary>The stars of the level, with what the next one asks for and brings.</summary>
    private StarSteps steps = null!;

    public override NamePopups GetNamePopup() => NamePopups.TutorialReplayPopup;

    public override int GetPriority() => 1;

    private void GoOn()
    {
        ManageLevel.Instance?.ReShowLevel(GameSetting.NumLevelClick);
        Hide();
    }

    protected override void OnStart()
    {
        title.Text = string.Format(CultureInfo.InvariantCulture, Localization.Translate("Level1"), GameSetting.NumLevelClick);
        GameSetting.SetTutorial(Learned, 1);
        // Whoever has found the way to a missing key needn't be shown it.
        if (GameSetting.LevelWithoutKey(KeyLock.Level) == GameSetting.NumLevelClick) KeyRack.See();
        Level.SetAnimation("SuperStar", false);
        steps.Show(DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, GameSetting.NumLevelClick));
    }

    [Template("Prefabs/TutorialReplayPopup")]
    private static GameObject Build() => Popup.Window<TutorialReplayPopup>("TutorialReplay", 620, 480, (window, popup) =>
    {
        popup.title = window.Title("");
        window.Close(popup.Hide);
        popup.Level = window.Panel.Area("Level", 0, 98, 1, 1).Add<Rig>(static rig => (rig.DataName, rig.TakesTaps) = ("rigs/superstar", false));
        popup.Level.GameObject.LocalScale = new Vector2(1.1f);
        popup.steps = StarSteps.Create(window.Panel, 0, -24);
        popup.btnContinue = window.Panel.WideButton("Result/Continue", 0, -175, 260, click: popup.GoOn);
        var go = popup.btnContinue.GameObject;
        go.Add<UIBubbleHandle>(static pop => pop.timeTween = 0.3f);
        window.Panel.Term("Tus76", 0, -104, 540, 44, 27).GameObject.Add<TextEffect>(text => text.btnOK = go);
    });
}
