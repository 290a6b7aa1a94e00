using System.Globalization;

namespace Talmoria;

/// <summary>Tells once that a level that was won can be won again, for its next star, and leads there.</summary>
public sealed class TutorialReplayPopup : PopupBase
{
    private const string Learned = PlayerPrefKey.TUTORIAL_REPLAY;
    private const float FirstReward = 1;
    private const float NextReward = 2;

    /// <summary>What the next star of the level brings.</summary>
    private static string[] lstReward
    {
        get
        {
            var (world, level) = (GameSetting.IDWorldMap, GameSetting.NumLevelClick);
            var star = DataManager.GetInstance().GetLevelStage(world, level) + 1;
            (string Picture, bool IsThere)[] rewards =
            [
                ("ui/reward/key", ConnectDB.GetKeyLevel(level, world) == star),
                ("ui/reward/gem", ConnectDB.RoundOf(GameSetting.IDRestaurant, level, star) is { RewardGem: > 0 }),
                ("ui/reward/card", ConnectDB.GetCardLevel(level, world) == star),
            ];
            return [.. rewards.Where(static reward => reward.IsThere).Select(static reward => reward.Picture)];
        }
    }

    /// <summary>Leads to the level that was tapped.</summary>
    public Button btnContinue = null!;

    private Label title = null!;
    private Rig Level = null!;
    private Image BoxReward = null!;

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
        StartRoutine(RunAnimation());
    }

    // The star arrives, then the rewards are shown one after the other.
    private IEnumerator<Wait> RunAnimation()
    {
        Level.SetAnimation("SuperStar", false);
        while (true)
        {
            yield return Wait.Seconds(FirstReward);
            foreach (var reward in lstReward)
            {
                BoxReward.PictureName = reward;
                var box = BoxReward.GameObject;
                box.SetActive(true);
                box.TweenSequence().Then(box.TweenScale(1.1f, 0.2f)).Then(box.TweenScale(0.95f, 0.2f)).Then(box.TweenScale(1.05f, 0.2f)).Then(box.TweenScale(1, 0.2f));
                yield return Wait.Seconds(NextReward);
            }
            BoxReward.GameObject.SetActive(false);
            Level.SetAnimation("SuperStarIDLE", false);
        }
    }

    [Template("Prefabs/TutorialReplayPopup")]
    private static GameObject Build() => Popup.Window<TutorialReplayPopup>("TutorialReplay", 560, 460, (window, popup) =>
    {
        popup.title = window.Title("");
        window.Close(popup.Hide);
        popup.Level = window.Panel.Area("Level", -95, 40, 1, 1).Add<Rig>(static rig => (rig.DataName, rig.TakesTaps) = ("rigs/superstar", false));
        popup.Level.GameObject.LocalScale = new Vector2(1.6f);
        popup.BoxReward = window.Panel.Icon("ui/reward/gem", 130, 56, 110, 110);
        popup.btnContinue = window.Panel.WideButton("Result/Continue", 0, -165, 260, click: popup.GoOn);
        var go = popup.btnContinue.GameObject;
        go.Add<UIBubbleHandle>(static pop => pop.timeTween = 0.3f);
        window.Panel.Term("Tus76", 0, -78, 480, 90, 27).GameObject.Add<TextEffect>(text => text.btnOK = go);
    });
}
