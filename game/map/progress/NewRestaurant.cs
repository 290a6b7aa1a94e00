/*
 * Opens a restaurant in the key lock as soon as OpenWith is called; all that follows is show.
 * Rewards of a box without a mystery gift are granted there too, and the cards only picture what
 * was given. OnEnable starts the entrance and PlayCanon, which reveals the cards one by one. Hide
 * then either sends the cards to their counters or hands over to the mystery gift, depending on
 * HasMystery.
 */
namespace Talmoria;

/// <summary>Opens a restaurant, celebrates it and shows what its opening brings.</summary>
public sealed class NewRestaurant : PopupBase
{
    private const float CloseDelay = 0.8f;
    private const float GrowTime = 0.45f;
    private const float UnrollTime = 0.35f;
    private const float TitleHeight = 256;
    private const float TitleFall = 140;

    private static Instance<NewRestaurant> instance;

    private Image imgBlack = null!;
    private Image imgIconRes = null!;
    private Label txtNameRes = null!;
    private Button btnTaptoContinue = null!;
    private CanvasGroup tapGroup = null!;
    private CanvasGroup BackGround = null!;
    private GameObject title = null!;
    private GameObject ribbon = null!;
    private GameObject sparks = null!;
    private Onlookers guests = null!;
    private RewardCards Clone = null!;
    /// <summary>
    /// Null until OpenWith has run, and afterwards where the restaurant's first level has no box.
    /// </summary>
    private ItemRewardBox? box;
    /// <summary>
    /// The same house on the map, faded out while this window shows it and faded in again by Hide;
    /// null when there is no map or no such sight.
    /// </summary>
    private CanvasGroup? houseOnMap;
    private bool isTaken;

    public static NewRestaurant? Instance => instance.Value;

    /// <summary>The restaurant that opens.</summary>
    public int IDRes { get; private set; }

    public override NamePopups GetNamePopup() => NamePopups.NewRestaurant;

    public override int GetPriority() => 6;

    public void OpenWith(int restaurant)
    {
        IDRes = restaurant;
        var row = ResMap.dicRestaurant[restaurant];
        box = KeyLock.BoxAt(row.LevelStart);
        // Asked before OpenRestaurant changes the lock. Only a restaurant that could still be
        // opened brings rewards or an owed gift.
        var isNew = KeyLock.CanOpen(row);
        KeyLock.OpenRestaurant(row);
        imgIconRes.PictureName = $"map/res{restaurant}";
        houseOnMap = ManageLevel.Instance?.Sights.Find(sight => sight is ResMap house && house.id == restaurant)?.GameObject.GetOrAdd<CanvasGroup>();
        houseOnMap?.TweenAlpha(0, GrowTime);
        txtNameRes.Text = row.Name;
        btnTaptoContinue.GameObject.GetInChildren<Label>()!.Bind(HasMystery ? "TaptoContinue" : "TaptoClaim");
        if (isNew && HasMystery) MysteryGift.IsOwed = true;
        // Without cards to add, the window still celebrates; a mystery gift is left to its own
        // window, which Hide opens.
        if (!isNew || box == null || HasMystery) return;
        // Given at once: whoever ends the game now has the rewards all the same.
        var grant = new RewardGrant("UNLOCK_NEW_REST", "Reward_MisteryGift", "UnlocRes");
        KeyLock.Give(box, grant);
        foreach (var (type, quantity) in grant.Given) Clone.Add(type, quantity);
    }

    /// <summary>Lets the rewards fly to their counters.</summary>
    public override void Hide()
    {
        // A second call would start the flights and the delayed closing again.
        if (isTaken) return;
        isTaken = true;
        AudioManage.instance.GoOnWithMusic();
        btnTaptoContinue.GameObject.SetActive(false);
        houseOnMap?.TweenAlpha(1, CloseDelay);
        // No cards were added in this case, so the window closes at once. HasMystery is true only
        // with a box, which is why box can be read here.
        if (HasMystery)
        {
            GameSetting.idLevelEffectGroup = box!.Level;
            UIController.Instance?.InitMysteryGift();
            base.Hide();
            return;
        }
        imgBlack.TweenAlpha(0, CloseDelay);
        BackGround.TweenAlpha(0, 0.3f);
        foreach (var card in Clone.All)
        {
            // A reward without a counter on screen has nowhere to fly and fades where it is.
            if (RewardFlight.CounterOf(card.Type) is { } target) RewardFlight.Fly(card, target, static () => { });
            else RewardFlight.Fade(card);
        }
        // Once more of the map is seen than of this, taps are for that.
        var taps = GameObject.GetOrAdd<CanvasGroup>();
        // Taps pass through after 0.4 s, while the window itself stays until 0.8 s so that the
        // fades can finish.
        Delay(() => taps.TakesTaps = false, CloseDelay / 2);
        Delay(base.Hide, CloseDelay);
    }

    protected override void OnWake() => instance.Set(this);

    protected override void OnEnable()
    {
        TutorialManage.Instance?.SetBlockInput(false);
        GameSetting.setAlphaBlack(imgBlack.GameObject, 0);
        tapGroup.Alpha = 0;
        // The hint starts to appear after 0.8 s and is fully visible at 1.1 s.
        tapGroup.TweenAlpha(1, 0.3f).Delay(0.8f);
        Arrive();
        StartRoutine(PlayCanon());
    }

    protected override void OnStart() => MyFirebaseTracking.TrackingTimePlay();

    protected override void OnDestroy()
    {
        instance.Clear(this);
        // IDRes is still 0 if OpenWith never ran, so the row is looked up without throwing. With a
        // mystery gift the landing effect is left out.
        if (HasMystery || !ResMap.dicRestaurant.TryGetValue(IDRes, out var row)) return;
        // The second number is the distance from the restaurant's first level to the lock: a lock
        // at 21 and a start at 11 give 10.
        UIMapHandle.Instance?.EffectNewLanding(KeyLock.Level, KeyLock.Level - row.LevelStart);
    }

    private bool HasMystery => box is { GiftBoxx: not 0 };

    // The title falls into place, the house grows, its name unrolls below it, and the first guests cheer.
    private void Arrive()
    {
        // Starts at 396 and drops by 140 to its resting height of 256.
        title.AnchoredPosition = new Vector2(0, TitleHeight + TitleFall);
        title.TweenAnchoredY(TitleHeight, GrowTime).Ease(Ease.OutBounce);
        var house = imgIconRes.GameObject;
        house.LocalScale = Vector2.Zero;
        house.TweenScale(1, GrowTime).Ease(Ease.OutBack);
        ribbon.LocalScale = new Vector2(0, 1);
        // Begins at 0.225 s, halfway through the growth of the house, and ends at 0.575 s.
        ribbon.TweenScaleX(1, UnrollTime).Ease(Ease.OutBack).Delay(GrowTime / 2);
        guests.Come(IDRes, "happy");
    }

    private IEnumerator<Wait> PlayCanon()
    {
        // Confetti waits until the house is fully grown. Cards follow every 0.15 s, so the third
        // one shows at about 0.9 s.
        yield return Wait.Seconds(GrowTime);
        EffectController.ShootConfetti(sparks);
        foreach (var card in Clone.All)
        {
            yield return Wait.Seconds(0.15f);
            RewardCards.Show(card);
        }
    }

    [Template("Prefabs/NewRestaurant")]
    private static GameObject Build()
    {
        var root = new GameObject("NewRestaurant");
        root.Stretch();
        var popup = root.Add<NewRestaurant>();
        popup.imgBlack = root.Backdrop();
        popup.imgBlack.GameObject.Get<CanvasGroup>()!.Alpha = 1;
        popup.BackGround = root.Area("Panel", 0, 0, 900, 640).Add<CanvasGroup>();
        var panel = popup.BackGround.GameObject;
        popup.guests = new Onlookers(panel, -400, 400, -540, 540);
        var rays = panel.Picture("ui/chest/part_rays", 0, 80, 760);
        rays.Alpha = 0.35f;
        rays.GameObject.Add<Turning>();
        popup.title = panel.Term("New Restaurant", 0, TitleHeight, 860, 80, 62, "Gold").GameObject;
        popup.imgIconRes = panel.Icon("", 0, 84, 290, 290);
        popup.ribbon = panel.Fill("ui/panel/ribbon_pink", 0, -68, 540, 86, 1.1f).GameObject;
        popup.txtNameRes = popup.ribbon.Text("", 0, 8, 380, 56, 38, "Pink");
        popup.sparks = root.Area("Sparks", 0, 0, 1, 1);
        // The cards hang on the root and not on the panel, because Hide fades the panel out while
        // they are still flying.
        popup.Clone = new RewardCards(root.Area("Cards", 0, -170, 1, 1), 88);
        popup.btnTaptoContinue = root.TapAnywhere("TaptoClaim", Kit.Closing(popup.Hide), out popup.tapGroup);
        return root;
    }
}
