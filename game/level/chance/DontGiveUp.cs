/*
 * Warns a player who declines a LevelOffer about event points that a loss would cost. Warn stores
 * the offer and the points in static members before it opens a popup, because OnWake fills the
 * popup from them. The player then returns to the offer through KeepPlay or accepts the loss
 * through Hide, which calls the offer's Lose. The generic Build lays out what all warnings share,
 * and a subclass brings its own content through fill and UpdateUI.
 */
namespace Talmoria;

/// <summary>Shows what the player is about to lose in running events, and leads back to the offer that was declined.</summary>
public class DontGiveUp : PopupBase
{
    /// <summary>Stored on the days on which the player was warned: of lost points, and of the food fest.</summary>
    internal const string KnowsPoints = "KnowsLossOfPoints";
    internal const string KnowsFoodFest = "KnowsLossOfFoodFest";

    private const float Apart = 105;

    private static Instance<DontGiveUp> instance;
    private static Instance<LevelOffer> opener;

    public Image? imgTarget;
    public GameObject? objSSP;
    public Label? txtSore;
    public GameObject? objEvent;
    public Label? txtScoreEvent;
    public Button btnContinue = null!;
    public Button btnClose = null!;

    public static DontGiveUp? Instance => instance.Value;

    /// <summary>The pass points at stake.</summary>
    public static int ValueContent { get; private set; }

    public override NamePopups GetNamePopup() => NamePopups.DontGiveUp;

    /// <summary>Warns a player who has declined an offer; false when a loss costs nothing, or nothing that wasn't told today.</summary>
    public static bool Warn(LevelOffer declined)
    {
        // The result tells the offer who ends the level: on false LevelOffer calls Lose itself, on
        // true it leaves that to the popup.
        if (UIController.Instance is not { } popups) return false;
        var (season, bonus) = (LossStakes.SeasonPoints, LossStakes.BonusPoints);
        opener.Set(declined);
        // The two are not added up: 30 bonus and 50 season points show 30. UpdateUI picks the
        // bonus picture under the same condition.
        ValueContent = bonus > 0 ? bonus : season;
        // IsNews comes last in each condition because it also marks the warning as told; asked
        // earlier, it would use the warning up with nothing at stake. When the points are no news,
        // the food fest can still be.
        if ((ValueContent > 0 || LossStakes.TournamentScore > 0) && IsNews(KnowsPoints)) popups.InitDontGiveUp();
        else if (LossStakes.HasFoodFest && IsNews(KnowsFoodFest)) popups.InitDontGiveUpFF();
        else return false;
        return true;
    }

    /// <summary>Shows the offer again.</summary>
    public void KeepPlay()
    {
        AudioManage.instance.PlayButtonClick();
        GameObject.Destroy();
        // Enabling the offer runs its OnEnable, which takes back the decision made by Quit, so its
        // buttons react again.
        opener.Value?.GameObject.SetActive(true);
    }

    /// <summary>The level is lost.</summary>
    public override void Hide()
    {
        GameObject.Destroy();
        opener.Value?.Lose();
    }

    protected override void OnWake()
    {
        if (Instance == null) instance.Set(this);
        UpdateUI();
    }

    protected override void OnDestroy()
    {
        instance.Clear(this);
        ValueContent = 0;
    }

    /// <summary>
    /// Needs the nullable fields that this class's own template sets. DontGiveUpFoodFest leaves
    /// them null and therefore overrides this with an empty body.
    /// </summary>
    protected virtual void UpdateUI()
    {
        var score = LossStakes.TournamentScore;
        objSSP!.SetActive(ValueContent > 0);
        objEvent!.SetActive(score > 0);
        (txtSore!.Text, txtScoreEvent!.Text) = ($"{ValueContent}", $"{score}");
        if (LossStakes.BonusPoints > 0) imgTarget!.PictureName = EventSign.BonusPass.Picture;
        // Two cards stand side by side at -105 and 105; a single one moves to the middle.
        var x = ValueContent > 0 && score > 0 ? Apart : 0;
        (objSSP.AnchoredPosition, objEvent.AnchoredPosition) = (objSSP.AnchoredPosition with { X = -x }, objEvent.AnchoredPosition with { X = x });
    }

    protected static GameObject Build<T>(string name, string text, Action<GameObject, T> fill) where T : DontGiveUp, new() => Popup.Window<T>(name, 560, 390, (window, warning) =>
    {
        window.Title("DontGiveUp/Title", Tone.Blue);
        window.Face("dont_give_up", 360);
        fill(window.Panel, warning);
        window.Panel.Term(text, 0, -42, 490, 72, 26);
        warning.btnContinue = window.Panel.WideButton("DontGiveUp/Keep", 0, -130, 320, height: 82, click: warning.KeepPlay);
        warning.btnClose = window.Close(warning.Hide);
        window.PopIn(warning.btnContinue);
    });

    [Template("Prefabs/DontGiveUp")]
    private static GameObject Build() => Build<DontGiveUp>("DontGiveUp", "DontGiveUp/Points", static (panel, warning) =>
    {
        (warning.objSSP, warning.imgTarget, warning.txtSore) = Stake(panel, EventSign.SeasonPass.Picture);
        (warning.objEvent, _, warning.txtScoreEvent) = Stake(panel, EventSign.Tournament.Picture);
    });

    [OnGameStart]
    private static void Reset() => ValueContent = 0;

    /// <summary>
    /// Asks and marks in one step: the first call for a key gives true, later ones false for as
    /// long as the key is stored.
    /// </summary>
    private static bool IsNews(string key)
    {
        if (StoredSettings.Has(key)) return false;
        StoredSettings.SetInt(key, 1);
        return true;
    }

    private static (GameObject, Image, Label) Stake(GameObject panel, string picture)
    {
        var card = panel.Fill("ui/panel/inner", 0, 54, 190, 104, 0.8f).GameObject;
        return (card, card.Icon(picture, -42, 2, 80, 80), card.Text("", 42, 2, 84, 50, 36, "Pink"));
    }
}
