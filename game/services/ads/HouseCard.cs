/*
 * Draws a card over the game for a set time and reports whether it was watched to its end. Show
 * fills in the settings and activates the card, OnWake halts the game loop and picks a dish, and
 * OnFrame adds up real time in age, from which Draw works out the whole picture. Leave ends the
 * card, by time or by the close button, and lifts the halt.
 */
namespace Talmoria;

/// <summary>A dish and a tip, shown where other games advertise. The game stands still for it, and so do tweens and timers: the card counts real time itself.</summary>
public sealed class HouseCard : Component
{
    /// <summary>
    /// A longer frame counts as a third of a second: after a stall of 2 seconds age grows by 0.33,
    /// so time that wasn't drawn hardly counts as watched.
    /// </summary>
    private const float LongestFrame = 1f / 3;
    private const float FadeTime = 0.2f;
    private const float ArriveTime = 0.5f;
    private const float DegreesPerSecond = 10;
    private const int AboveAll = 3000;

    /// <summary>
    /// The first entry matters by its place: OnWake passes true to ChooseNext just when that dish
    /// was picked.
    /// </summary>
    private static readonly (string Picture, string Back)[] Dishes =
    [
        ("dish/donuts", "#FF9CC2"), ("dish/pizza", "#59C7B4"), ("dish/burger", "#FFB84D"), ("dish/sundae", "#8FB8FF"), ("dish/pancakes", "#C79BF2"),
    ];

    private double lastFrame;
    private float age;
    private int shownRest = -1;
    private bool isOver;

    private CanvasGroup group = null!;
    private Image back = null!;
    private Image light = null!;
    private Image dish = null!;
    private GameObject note = null!;
    private Label tip = null!;
    private ProgressBar bar = null!;
    private Label reward = null!;
    private GameObject gift = null!;
    private Button close = null!;

    /// <summary>How long it is shown.</summary>
    public float Length { get; set; } = 5;

    /// <summary>When the player may close it.</summary>
    public float ClosableAfter { get; set; }

    /// <summary>Whether there is a reward for watching to the end.</summary>
    public bool BringsReward { get; set; } = true;

    /// <summary>Told once, when the card goes: whether it was shown to its end.</summary>
    public Action<bool>? Gone { get; set; }

    /// <summary>Shows a card above everything, through changes of the scene.</summary>
    public static void Show(float length, float closableAfter, bool bringsReward, Action<bool> gone)
    {
        var card = Templates.Create<HouseCard>();
        (card.Length, card.ClosableAfter, card.BringsReward, card.Gone) = (length, closableAfter, bringsReward, gone);
        Scenes.Kept.Add(card.GameObject);
        // Comes last, as OnWake reads BringsReward and its first Draw reads Length and
        // ClosableAfter.
        card.GameObject.SetActive(true);
    }

    protected override void OnWake()
    {
        GameLoop.HaltedBy = GameObject;
        lastFrame = Clock.RealTime;
        var (picture, colour) = Dishes[Chance.Range(0, Dishes.Length)];
        (dish.PictureName, back.Color) = (picture, Color.Parse(colour));
        ControlLoading.ChooseNext(picture == Dishes[0].Picture);
        tip.Text = ControlLoading.Text;
        gift.SetActive(BringsReward);
        Draw();
    }

    protected override void OnFrame()
    {
        // The card lives on while it fades out; Draw would set the alpha back to 1 and bring the
        // close button back.
        if (isOver) return;
        var now = Clock.RealTime;
        age += Math.Min((float)(now - lastFrame), LongestFrame);
        lastFrame = now;
        Draw();
        if (age >= Length) Leave(true);
    }

    private void Draw()
    {
        group.Alpha = Math.Min(1, age / FadeTime);
        light.GameObject.LocalRotation = -DegreesPerSecond * age;
        var arrived = Math.Min(1, age / ArriveTime);
        // Grows from 0.6 to 1 in half a second, overshooting a little, while a swing of 1.2
        // percent goes on to the end.
        dish.GameObject.LocalScale = new Vector2((0.6f + 0.4f * Ease.OutBack.At(arrived)) * (1 + 0.012f * MathF.Sin(2 * age)));
        // Waits for the fade, so the note grows between 0.2 and 0.7 seconds.
        note.LocalScale = new Vector2(Ease.OutBack.At(Math.Clamp((age - FadeTime) / ArriveTime, 0, 1)));
        gift.LocalRotation = 7 * MathF.Sin(5 * age);
        // A length of 0 gives a full bar instead of a division by zero.
        bar.Value = Length > 0 ? age / Length : 1;
        // Rounds up: with a length of 5, age 4.2 gives 1 and age 5 gives 0, for which ShowRest
        // writes the ready text.
        ShowRest((int)MathF.Ceiling(Length - age));
        close.GameObject.SetActive(age >= ClosableAfter);
    }

    private void ShowRest(int seconds)
    {
        if (seconds == shownRest || !BringsReward) return;
        shownRest = seconds;
        reward.Text = seconds > 0 ? string.Format(Localization.Translate("HouseCard/Reward"), seconds) : Localization.Translate("HouseCard/Ready");
    }

    private void Leave(bool isSeen)
    {
        if (isOver) return;
        isOver = true;
        // Lifted before Gone is called: HouseAds has no ad ready while the loop is halted, so a
        // callback that asks for the next video would get none.
        GameLoop.HaltedBy = null;
        group.TakesTaps = false;
        close.GameObject.SetActive(false);
        group.TweenAlpha(0, FadeTime).RealTime().OnDone(GameObject.Destroy);
        Gone?.Invoke(isSeen);
    }

    [Template("Prefabs/HouseCard")]
    private static GameObject Build()
    {
        var root = new GameObject("HouseCard");
        root.Stretch(-10);
        root.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("Tutorial", AboveAll));
        var card = root.Add<HouseCard>();
        card.group = root.Add<CanvasGroup>();
        card.back = root.Add<Image>();
        card.light = root.Picture("ui/panel/light_burst", 0, 50, 1900);
        card.light.Alpha = 0.75f;
        card.dish = root.Picture("dish/donuts", 0, 66, 600);
        card.note = root.Area("Note", 0, -236, 0, 0);
        card.note.Fill("ui/panel/letter", 0, 0, 820, 150);
        card.note.Picture("ui/icon/cook", -392, 34, 130).GameObject.LocalRotation = 8;
        card.tip = card.note.Text("", 20, 0, 660, 90, 34);
        (card.bar, _, card.reward) = root.Progress(0, 316, 420);
        card.gift = root.Picture("ui/reward/gift", 222, 322, 70).GameObject;
        // Closing by hand counts as not seen, so HouseAds sends Closed without Rewarded.
        card.close = root.CloseButton(-50, -46, () => card.Leave(false));
        (card.close.GameObject.Anchor, card.close.GameObject.AnchoredPosition) = (Vector2.One, new Vector2(-54, -52));
        return root;
    }
}
