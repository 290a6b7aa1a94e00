namespace Talmoria;

// How the season pass looks. Lanes and strip reach from edge to edge of any window; what stands between them gets smaller on narrow ones.
public sealed partial class SeasonPassControl
{
    private const float LeftOfStrip = -376;
    private const float StripHeight = 330;
    private const float LaneHeight = 152;
    private const float HeadHeight = 164;
    private const float HeadRight = -364;
    private const float HeadWidth = 276;
    private const float Beyond = 36;
    private const float NarrowWidth = 1200;
    private const float NarrowScale = 0.8f;
    private const float NarrowY = -22;

    private readonly List<GameObject> lanes = [];
    private readonly List<GameObject> heads = [];
    private readonly List<GameObject> arriving = [];
    private GameObject Main = null!;
    private GameObject Cot = null!;
    private GameObject special = null!;
    private Label txtLevelSpcialReward = null!;
    private int specialTier;

    /// <summary>The button that tells how the pass works.</summary>
    public GameObject btnQuestsionB1 { get; private set; } = null!;

    [Template("SeasonPass")]
    private static GameObject Build()
    {
        var root = new GameObject("SeasonPass");
        root.Stretch();
        return root.Add<SeasonPassControl>(pass =>
        {
            var ground = root.Fill(PassArt.Folder + "backdrop", 0, 0, 0, 0);
            ground.GameObject.Stretch(-2);
            ground.TakesTaps = ground.HidesAllBelow = true;
            root.Add<StripTicket>(static ticket => ticket.Coins = ticket.Gems = ticket.Hearts = true);
            pass.Main = root.Area("Main", 0, 0, 1, 1);
            pass.DrawHead();
            pass.DrawTrack();
            pass.DrawPremium();
            pass.AddHints();
            pass.btnQuestsionB1 = root.RoundButton("ui/button/help", 0, 0, 58, pass.Clickbtn1).GameObject;
            pass.btnQuestsionB1.KeepInCorner(104, 42);
            root.CloseButton(0, 0, pass.Hide).GameObject.KeepInCorner(38, 42);
        }).GameObject;
    }

    private void DrawHead()
    {
        arriving.Add(Main.Picture("feature/title/season_pass", -424, 150, 450).GameObject);
        Main.Fill("ui/panel/ribbon_purple", 12, 238, 500, 92, 1.15f).GameObject.Term("SeasonPass/Title", 0, 9, 330, 54, 38, "Purple");
        var room = RoomForSpeech.Create(Main);
        room.Term("SeasonPass/About", 12, 180, 470, 32, 22, "Purple");
        room.Time(static () => Left, 34, 142).Format = TimeLeft.InDays;
        Bar = room.Progress(34, 100, 330);
        var bar = Bar.Bar.GameObject;
        bar.Get<Image>()!.MakeButton(Clickbtn3).PressScale = 1;
        txtLevel = bar.Picture(PassArt.Folder + "tier", -172, 2, 80).GameObject.Text("", 0, 2, 56, 44, 32, "Red");
        FlagX3 = bar.Picture(PassArt.Folder + "times", 198, 6, 66).GameObject;
        FlagX3.Text("x3", 0, 2, 56, 40, 25, "Red");
        var glass = Main.Area("SpecialReward", 440, 176, 214, 240);
        arriving.Add(glass);
        glass.Rays(0, 6, 300);
        glass.Picture(PassArt.Folder + "dome_back", 0, 0, 200);
        special = glass.Area("ParentSpecialReward", 0, -4, 1, 1);
        var front = glass.Picture(PassArt.Folder + "dome_front", 0, 0, 200);
        front.MakeButton(ScrollItemSpecial);
        txtLevelSpcialReward = front.GameObject.Picture("ui/button/round_gold", 78, -66, 70).GameObject.Text("", 0, 2, 56, 40, 29, "Orange");
    }

    private void DrawTrack()
    {
        lanes.Add(Main.Fill(PassArt.Folder + "lane_premium", 0, PassStrip.OfSeason.PremiumY, 1, LaneHeight).GameObject);
        lanes.Add(Main.Fill(PassArt.Folder + "lane_free", 0, PassStrip.OfSeason.FreeY, 1, LaneHeight).GameObject);
        Strip = PassStrip.Create(Main, PassStrip.OfSeason, Screen.NormalWidth, StripHeight);
        Cot = Main.Area("Cot", 0, 0, 1, 1);
        var premium = Head("lane_premium", PassStrip.OfSeason.PremiumY, Clickbtn10);
        premium.Picture(PassArt.Folder + "pu3-ic-dog", -206, 16, 158);
        premium.Term("SeasonPass/Premium", -84, -6, 112, 44, 26, "Gold");
        premiumTick = premium.Picture("ui/check", -78, 38, 52).GameObject;
        var free = Head("lane_free", PassStrip.OfSeason.FreeY, Clickbtn3);
        free.Picture("ui/reward/gift", -200, 6, 120);
        free.Term("Free", -80, 0, 116, 44, 30, "Green");
    }

    // A head hangs at the left edge of the window; what stands on it counts from its right end.
    private GameObject Head(string picture, float y, Action click)
    {
        var head = Cot.Fill(PassArt.Folder + picture, 0, y, 1, HeadHeight);
        head.MakeButton(click).PressScale = 1;
        heads.Add(head.GameObject);
        var place = head.GameObject.Area("Head", 0, 0, 1, 1);
        place.Anchor = new Vector2(1, 0.5f);
        place.AnchoredPosition = Vector2.Zero;
        return place;
    }

    private void DrawPremium()
    {
        var banner = Main.Picture(PassArt.Folder + "premium_banner", 0, -306, 960);
        banner.MakeButton(Clickbtn2);
        imgActive = banner.GameObject;
        imgActive.Picture(PassArt.Folder + "ic-SSP0", -394, 20, 158);
        imgActive.Term("SeasonPass/GetPremium", -162, 14, 316, 44, 34, "Gold", HorizontalAlign.Left);
        imgActive.Term("SeasonPass/MoreRewards", -162, -20, 316, 30, 20, "Purple", HorizontalAlign.Left);
        foreach (var (place, picture) in new[] { "avatar/AvatarPreview5", "ui/reward/gems_3", "ui/chest/gold_closed" }.Index()) imgActive.Icon(picture, 44 + 72 * place, 1, 66, 66);
        imgActive.TakeButton(352, 2, 206, 72, click: Clickbtn2).GameObject.Add<AnimationsMapButon>();
    }

    private void Fit()
    {
        var isNarrow = Screen.Size.X < NarrowWidth;
        var scale = isNarrow ? NarrowScale : 1;
        Main.LocalScale = new Vector2(scale);
        Main.AnchoredPosition = new Vector2(0, isNarrow ? NarrowY : 0);
        var half = Screen.Size.X / 2 / scale + Beyond;
        foreach (var lane in lanes) lane.Size = new Vector2(2 * half, LaneHeight);
        foreach (var head in heads)
        {
            head.Size = new Vector2(half + HeadRight, HeadHeight);
            head.AnchoredPosition = head.AnchoredPosition with { X = (HeadRight - half) / 2 };
            head.Children[0].LocalScale = new Vector2(Math.Min(1, (half - Beyond + HeadRight) / HeadWidth));
        }
        Strip.Span(LeftOfStrip, half - Beyond);
    }

    // The lanes stand already; their heads come from the left, and the rest pops up.
    private void Arrive()
    {
        Tweens.KillAll(Cot);
        Cot.AnchoredPosition = new Vector2(-300, 0);
        Cot.TweenAnchoredPosition(Vector2.Zero, 0.35f).RealTime().Ease(Ease.OutBack);
        foreach (var (place, thing) in arriving.Index())
        {
            Tweens.KillAll(thing);
            thing.LocalScale = Vector2.Zero;
            thing.TweenScale(1, 0.3f).Delay(0.2f + 0.12f * place).RealTime().Ease(Ease.OutBack);
        }
    }

    // When no special reward is ahead, the last gift stands under the glass.
    private void CaculaterItemSpecialReward()
    {
        special.DestroyChildren();
        var next = ConnectDB.SeasonPassData.Values.Where(tier => tier.SpecialReward && tier.ID > Book.Tier).MinBy(static tier => tier.ID);
        specialTier = next?.ID ?? Strip.Rows.Count;
        txtLevelSpcialReward.Text = next == null ? Localization.Translate("Upgrade/Max") : $"{specialTier}";
        if (next == null) special.Picture(PassArt.Folder + "last_gift", 0, 4, 150);
        else if (ConnectDB.Season.RewardsOf(next.ID, true) is [var (type, number)]) special.RewardOf(type, number, 0, 0, 108);
        else special.Icon(SeasonPassItem.ChestOf(next), 0, -4, 120, 120);
    }

    /// <summary>Shows the special reward at its place.</summary>
    public void ScrollItemSpecial()
    {
        AudioManage.instance.PlayButtonNormalClick();
        Strip.ScrollTo(specialTier);
    }
}
