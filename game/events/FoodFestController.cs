/*
 * Draws the popup as a road with three gifts and a truck that stands where the score puts it.
 * Build lets Draw and DrawGift fill the fields that SetUIGift and Arrive rely on. When the popup
 * is enabled, SetUIGift turns the stored score and the claimed marks into pictures, lights and
 * button text, and Arrive animates the entrance. Taps on a gift and the play button both reach
 * CheckReviewOrClaim, which calls SetUIGift again after a claim, since the pictures do not follow
 * the stored values by themselves.
 */
namespace Talmoria;

/// <summary>The food fest: a truck drives from gift to gift with every won level.</summary>
public sealed partial class FoodFestController : PopupOnMap
{
    // Where the way turns: at its beginning and at each gift.
    private static readonly Vector2[] Stops = [new(-217, -121), new(-76, -76), new(51, -121), new(217, -79)];
    /// <summary>
    /// The filled share of the road at each stop, under the same index as Stops. Index 0 is the
    /// start, so gift i lies at i + 1.
    /// </summary>
    private static readonly float[] Fills = [0, 0.325f, 0.615f, 1];
    private static readonly float[] GiftWidths = [92, 98, 118];

    private const string Truck = "feature/fest/truck";
    private const float TruckWidth = 84;
    private const float TruckLift = 20;

    // At a gift it parks beside the sign, where it hides neither.
    private static readonly Vector2 ParkingPlace = new(66, -38);

    private static Instance<FoodFestController> instance;

    private readonly Image[] btnBoxReward = new Image[GiftWidths.Length];
    private readonly GameObject[] lights = new GameObject[GiftWidths.Length];
    private readonly Label[] txtPoint = new Label[GiftWidths.Length];
    private readonly List<GameObject> arriving = [];
    private GameObject panel = null!;
    /// <summary>
    /// Two pictures show the same truck: this one drives along the road, and parked stands beside a
    /// sign. SetUIGift shows one and hides the other.
    /// </summary>
    private GameObject objRect = null!;
    private GameObject parked = null!;
    private Image process = null!;
    private Label txtScore = null!;
    private Localize txtButton = null!;

    public static FoodFestController? Instance => instance.Value;

    /// <summary>The closed box of a gift.</summary>
    public static string PictureOf(int gift) => $"feature/weekly/gift_{gift + 1}";

    /// <summary>Opens a gift that was reached; shows what is in it when it wasn't.</summary>
    public void CheckReviewOrClaim(int idGift)
    {
        AudioManage.instance.PlayButtonNormalClick();
        var gift = btnBoxReward[idGift].GameObject;
        if (IsReady(idGift))
        {
            // This comes before Open, which marks the box as claimed and grants its content at
            // once. While another box is held up the tap is dropped, and the gift stays ready.
            if (BoxReward2020.Instance is { HoldsUp: true }) return;
            BoxReward2020.Present(Open(idGift));
            SetUIGift();
        }
        else if (IsClaimed(idGift))
        {
            UIController.Instance?.InitPopupWarning(3, gift, Localization.Translate("FoodFest/E_claimed"), new Vector2(0, 105), 5);
        }
        else
        {
            ReviewRewardMSB.Instance?.Hide();
            var rewards = ConnectDB.FoodFestData.Gift(idGift).ToArray();
            UIController.Instance?.InitReviewRewardFoodFest(gift.Position, rewards.Length);
            foreach (var (type, count) in rewards) ReviewRewardMSB.Instance?.CreateOneItem(type, count);
            ReviewRewardMSB.Instance?.PointAt(gift);
        }
    }

    /// <summary>Opens the gift that waits, or goes on to the next level.</summary>
    public void ClickPlay()
    {
        // FirstReady gives the lowest box that is reached and unopened. With two waiting, each
        // press opens one, and the popup stays open. CheckReviewOrClaim plays the click sound
        // itself, so the one below is for leaving.
        if (FirstReady is { } gift)
        {
            CheckReviewOrClaim(gift);
            return;
        }
        AudioManage.instance.PlayButtonNormalClick();
        Leave();
        ManageLevel.Instance?.CheckSomeStepOrAutoSelectLevel();
    }

    public void Close() => Hide();

    public override void Hide() => Leave();

    protected override void OnWake() => instance.Set(this);

    protected override void OnEnable()
    {
        base.OnEnable();
        SetUIGift();
        Arrive();
    }

    protected override void OnDestroy() => instance.Clear(this);

    /// <summary>
    /// Calls base.Hide, since the Hide of this class leads back here and would never end.
    /// </summary>
    private void Leave()
    {
        ReviewRewardMSB.Instance?.Hide();
        base.Hide();
    }

    // The foods pop up from left to right, then the gifts.
    private void Arrive()
    {
        panel.LocalScale = new Vector2(0.6f);
        panel.TweenScale(1, 0.3f).RealTime().Ease(Ease.OutBack);
        var delay = 0.2f;
        // The order is that in which Draw added the things: the title picture, then the gifts.
        // They start at 0.2, 0.27, 0.34 and 0.41 seconds.
        foreach (var thing in arriving)
        {
            thing.LocalScale = Vector2.Zero;
            thing.TweenScale(1, 0.25f).Delay(delay).RealTime().Ease(Ease.OutBack);
            delay += 0.07f;
        }
    }

    // Between two stops the truck has driven as much of the way as the wins are worth.
    private void SetUIGift()
    {
        var (score, points) = (ScoreEventFoodFest, ConnectDB.FoodFestData.Points);
        txtScore.Text = $"{score}";
        for (var i = 0; i < points.Length; i++)
        {
            txtPoint[i].Text = $"{points[i]}";
            btnBoxReward[i].PictureName = PictureOf(i) + (IsClaimed(i) ? "_open" : "");
            btnBoxReward[i].GameObject.Get<EffectGift>()!.Enabled = IsReady(i);
            lights[i].SetActive(IsReady(i));
        }
        // The first box that the score has not reached, or -1 when there is none. With points 5,
        // 12 and 20 a score of 8 gives 1, and a score of 12 gives 2, since a box that was just
        // reached counts as passed.
        var next = Array.FindIndex(points, point => score < point);
        var driven = 0f;
        if (next >= 0)
        {
            var from = next == 0 ? 0 : points[next - 1];
            // A score of 8 has done 3 of the 7 wins between 5 and 12, about 0.43. The cast comes
            // before the division, which would give 0 in whole numbers. For a score of 0 or more
            // the divisor is above zero, as points[next] is greater than the score.
            driven = (float)(score - from) / (points[next] - from);
        }
        // Past the last box the last segment is used with driven at 1, so segment + 1 stays inside
        // Stops and Fills. For the score of 8 the fill is 0.325 + 0.29 * 0.43, about 0.45.
        var segment = next < 0 ? points.Length - 1 : next;
        if (next < 0) driven = 1;
        process.FillAmount = Fills[segment] + (Fills[segment + 1] - Fills[segment]) * driven;
        objRect.AnchoredPosition = Vector2.Lerp(Stops[segment], Stops[segment + 1], driven) + new Vector2(0, TruckLift);
        // The truck parks on an exact hit, not in between. A score of 0 is left out, since it
        // would match a box whose points are 0.
        var arrivedAt = score == 0 ? -1 : Array.IndexOf(points, score);
        objRect.SetActive(arrivedAt < 0);
        parked.SetActive(arrivedAt >= 0);
        if (arrivedAt >= 0) parked.AnchoredPosition = Stops[arrivedAt + 1] + ParkingPlace;
        // A waiting gift goes before the next level, in the same order in which ClickPlay decides.
        txtButton.Term = HasGift ? "Clam" : next >= 0 ? "FoodFest/E_btn_Play" : "FoodFest/E_OK";
    }

    [Template("Prefabs/FoodFest")]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        var root = new GameObject("FoodFest");
        root.Stretch();
        return root.Add<FoodFestController>(fest =>
        {
            root.Backdrop().GameObject.Add<Dimmer>();
            root.Add<StripTicket>(ticket => ticket.Coins = ticket.Gems = ticket.Hearts = true);
            var middle = root.Area("Middle", 0, 0, 0, 0);
            middle.Add<NarrowFit>(fit => fit.Width = 960);
            fest.panel = middle.Area("Panel", 0, 0, 884, 504);
            fest.Draw(fest.panel);
        }).GameObject;
    }

    private void Draw(GameObject panel)
    {
        var rays = panel.Picture("ui/panel/light_burst", 0, 120, 1150);
        rays.Alpha = 0.5f;
        rays.GameObject.Add<Turning>();
        panel.Picture("feature/fest/ground", 0, -12, 860).TakesTaps = true;
        arriving.Add(panel.Picture("feature/title/food_fest", 0, 108, 470).GameObject);
        panel.Fill("ui/panel/frame", 0, -12, 884, 504);
        panel.Fill("ui/panel/ribbon_orange", 0, 232, 620, 104, 1.25f).GameObject.Term("FoodFest/Title", 0, 9, 420, 60, 44, "Orange");
        panel.Picture("feature/fest/road", 0, -98.5f);
        process = panel.Picture("feature/fest/road_fill", 0, -98.5f, 434);
        process.Fill = FillKind.Horizontal;
        for (var i = 0; i < GiftWidths.Length; i++) DrawGift(panel, i);
        objRect = panel.Picture(Truck, 0, 0, TruckWidth).GameObject;
        parked = panel.Picture(Truck, 0, 0, TruckWidth).GameObject;
        var wins = panel.Fill("ui/pill", -290, -262, 170, 56).GameObject;
        wins.Picture(EventSign.FoodFest.Picture, -66, 3, 74);
        txtScore = wins.Text("0", 20, 2, 90, 44, 32, "Plum");
        var time = panel.Counter("ui/clock", 290, -262, 170, "", height: 56);
        time.Root.Add<Countdown>(left => (left.Text, left.Left, left.Format) = (time.Text, static () => Left, TimeLeft.InBegunDays));
        panel.Term("FoodFest/Info", 0, -204, 660, 34, 22, "Green");
        var play = panel.WideButton("FoodFest/E_btn_Play", 0, -268, 270, height: 88, click: ClickPlay);
        txtButton = play.LabelOf().GameObject.Get<Localize>()!;
        panel.CloseButton(424, 226, Hide);
    }

    private void DrawGift(GameObject panel, int number)
    {
        var (place, width) = (Stops[number + 1], GiftWidths[number]);
        var light = panel.Picture("ui/panel/light_burst", place.X, place.Y + 62, width * 1.9f);
        light.Alpha = 0.9f;
        light.GameObject.Add<Turning>();
        lights[number] = light.GameObject;
        // A wider gift is set higher: a width of 92 adds 38.64 to the height, one of 118 adds
        // 49.56.
        var stand = panel.Area("Gift", place.X, place.Y + 20 + width * 0.42f, width, width);
        arriving.Add(stand);
        btnBoxReward[number] = stand.Picture(PictureOf(number), 0, 0, width);
        // The handler captures the parameter, so each gift keeps its own number. The loop counter
        // in Draw would have reached 3 by the time of a tap.
        btnBoxReward[number].MakeButton(() => CheckReviewOrClaim(number));
        btnBoxReward[number].GameObject.Add<EffectGift>();
        txtPoint[number] = panel.Picture("feature/fest/sign", place.X + 2, place.Y - 34, 62).GameObject.Text("", 0, 7, 44, 30, 21);
    }
}
