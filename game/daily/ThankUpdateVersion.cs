/*
 * Greets the player on the map after an update with the news of the version and a gift. Thank
 * opens the popup when IsDue finds a newer version than the one noted, and OnEnable fills in the
 * text and the gift's cards. The claim button runs onClaim, which notes the version, gives the
 * gift and lets BoxReward2020 present what was given. The static item has to be filled before the
 * popup opens, since Gift is drawn from it.
 */
namespace Talmoria;

/// <summary>Tells what a newer version of the game has brought, and thanks for it with a gift, once for each version.</summary>
public sealed class ThankUpdateVersion : PopupOnMap
{
    /// <summary>
    /// ThanksUpdate writes the same key, so a version thanked for there isn't thanked for again
    /// here. Both must change together.
    /// </summary>
    private const string Thanked = "ThanksVersion";
    private const string News = "What new/Content_";

    private static Instance<ThankUpdateVersion> instance;

    private Label Content = null!;
    private GameObject parentBoost = null!;
    private Button btnClaim = null!;

    public static ThankUpdateVersion? Instance => instance.Value;

    /// <summary>The gift.</summary>
    public static ItemThankUpdate item { get; set; } = null!;

    /// <summary>Whether this version is newer than the one that the player was last thanked for.</summary>
    public static bool IsDue => GameConstan.compareString(StoredSettings.GetText(Thanked, Version), Version);

    [MapPopup(MapMoment.Greeting, 20)]
    private static bool Thank()
    {
        if (!IsDue) return false;
        UIController.Instance?.InitThankUpdateVersion();
        return true;
    }

    /// <summary>
    /// Also the default when nothing is noted yet: IsDue then compares the running version with
    /// itself.
    /// </summary>
    private static string Version => Services.Device.AppVersion;

    /// <summary>
    /// Worked out anew on each read, so the cards in OnEnable and the grant in onClaim each follow
    /// item as it is at that moment. Rewards that aren't usable are left out of both.
    /// </summary>
    private static IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Gift => [.. RewardList.Usable(RewardList.Of(item.LstID_Reward, item.NumID_Reward))];

    // The gift is the player's before it is shown, and the version is noted with it.
    public void onClaim()
    {
        AudioManage.instance.PlayButtonNormalClick();
        StoredSettings.SetText(Thanked, Version);
        PopupExit.Hide(GameObject);
        BoxReward2020.Present(new RewardGrant("UPDATE_VERSION_REWARD", "Reward_Update_Version", "UPDATE_VERSION_REWARD").Give(Gift).Given, DestroyPopup);
    }

    protected override void OnEnable()
    {
        instance.Set(this);
        AudioManage.instance.PlayButtonNormalClick();
        // Version 2.1, for example, looks for "What new/Content_2.1". Without such a term the
        // general text is shown, the one that ThanksUpdate uses too.
        Content.Bind(Localization.HasTerm(News + Version) ? News + Version : News + "Defauft");
        var delay = 0.3f;
        foreach (var reward in parentBoost.Rewards(Gift, 0, 0, 104, 22))
        {
            reward.Root.LocalScale = Vector2.Zero;
            // The delay grows before it is used: the first card starts after 0.38 s, the second
            // after 0.46 s, the third after 0.54 s.
            reward.Root.TweenScale(1, 0.3f).Delay(delay += 0.08f).Ease(Ease.OutBack);
        }
    }

    protected override void OnDisable() => instance.Clear(this);

    [Template("Prefabs/ThankUpdate")]
    private static GameObject Build() => Popup.Window<ThankUpdateVersion>("ThankUpdate", 720, 480, static (window, popup) =>
    {
        window.Counters(true, true, true);
        window.Title("ThankUpdate/Title", Tone.Purple);
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -70);
        Pictures.Load("feature");
        panel.Rays(-200, 66, 330);
        panel.Breathing("feature/news/thanks_update", -200, 66, 250);
        popup.Content = panel.Text("", 126, 72, 350, 200, 26);
        popup.parentBoost = panel.Area("Gift", 0, -94, 640, 110);
        popup.btnClaim = panel.WideButton("Clam", 0, -206, 280, height: 82, click: popup.onClaim);
        popup.btnClaim.GameObject.Add<BackButton>();
        window.PopIn(popup.btnClaim);
    });

    /// <summary>
    /// Until this has run item is null and Gift would fail; afterwards it is an empty holder for
    /// the gift's lists.
    /// </summary>
    [OnGameStart]
    private static void Reset() => item = new ItemThankUpdate();
}
