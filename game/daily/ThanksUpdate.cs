/*
 * Gives gems for an update and then lets the game start. OnEnable works out the amount and writes
 * it on the card, RewardThanks pays it once, and Hide starts the game before the popup closes.
 * RewardNewGame inherits all this and only builds its window under another name, with counters
 * added.
 */
namespace Talmoria;

/// <summary>Thanks for an update before the game starts, with gems for each level that the player has come to.</summary>
public class ThanksUpdate : PopupBase
{
    private static Instance<ThanksUpdate> shown;

    private RewardCell gems = null!;
    private int _gemReward;
    private bool isTaken;

    public static ThanksUpdate? instance => shown.Value;

    public void RewardThanks()
    {
        // OnEnable doesn't reset this, so one popup pays at most once, however often it is tapped.
        if (isTaken) return;
        isTaken = true;
        AudioManage.instance.PlayButtonNormalClick();
        // Noted before the gems are given; ThankUpdateVersion.IsDue reads this key and then stays
        // quiet for this version.
        StoredSettings.SetText("ThanksVersion", Services.Device.AppVersion);
        new RewardGrant("ThankUpdate", "Reward_Thank", "ThankUpdate").Give(REWARD_TYPE.Gems, _gemReward);
        Hide();
    }

    /// <summary>The start of the game, which may have waited for this, goes on.</summary>
    public override void Hide()
    {
        DataController.Instance?.StartGame();
        base.Hide();
    }

    protected override void OnEnable()
    {
        shown.Set(this);
        // At least one gem: level 0 gives 0 whatever the ratio, and is raised to 1. Level 12 with
        // a ratio of 2 would give 24.
        _gemReward = Math.Max(1, GameData.OnGetLevel(0) * GameSetting.ratioGemUpdate);
        gems.Count.Text = $"{_gemReward}";
    }

    protected override void OnDisable() => shown.Clear(this);

    [Template("Prefabs/PopupThanks")]
    private static GameObject Build() => Build<ThanksUpdate>("PopupThanks");

    protected static GameObject Build<T>(string name) where T : ThanksUpdate, new() => Popup.Window<T>(name, 620, 400, static (window, popup) =>
    {
        window.Title("ThankUpdate/Title", Tone.Purple);
        window.Head("feature/news/thanks_update", 230);
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -96);
        panel.Rays(0, 52, 320);
        popup.gems = panel.BigReward((int)REWARD_TYPE.Gems, "", 0, 54, 140);
        panel.Term("What new/Content_Defauft", 0, -64, 530, 72, 25);
        var claim = panel.WideButton("Clam", 0, -150, 260, height: 82, click: popup.RewardThanks);
        claim.GameObject.Add<BackButton>();
        window.PopIn(popup.gems.Back, claim);
    });
}
