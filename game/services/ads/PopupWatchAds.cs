namespace Talmoria;

/// <summary>A row of tickets on the map: each video takes the next one and gives its reward.</summary>
public sealed partial class PopupWatchAds : PopupOnMap
{
    private const string Location = "Ads_Map";
    private const float StripWidth = 1120;
    private const float Step = 200;
    private const float FirstStep = 130;
    private const float ArrivesAfter = 0.25f;
    private const float ArrivesEvery = 0.06f;

    private static Instance<PopupWatchAds> instance;

    private readonly List<ItemAds> lstItemAds = [];
    private ScrollView strip = null!;
    private Label txtGem = null!;
    private Button btnWatchAds = null!;
    private Button btnScroll = null!;

    public static PopupWatchAds? Instance => instance.Value;

    /// <summary>Shows the video for the next ticket.</summary>
    public GameObject WatchButton => btnWatchAds.GameObject;

    private static Vector2 PlaceOfNext => new(FirstStep + CountWatchAdsReward * Step - StripWidth / 2, 0);

    /// <summary>Shows a video for the next ticket.</summary>
    public void WatchAds()
    {
        if (!CanWatch || BoxReward2020.Instance is { HoldsUp: true }) return;
        AudioManage.instance.PlayButtonClick();
        VideoOffer.Watch("Rw_AdsMaps", Location, static () =>
        {
            var reward = TakeStep();
            VideoOffer.CountForTasks();
            BoxReward2020.Present(new RewardGrant("ADS_BUTTON_MAP", "Reward_missionBig", "ADS_BUTTON_MAP").Give([reward]).Given, static () => Instance?.ShowSteps());
            Instance?.Tick();
        });
    }

    /// <summary>Shows how far the player is, and brings the next ticket into view.</summary>
    public void ShowSteps()
    {
        foreach (var step in lstItemAds) step.UIReward(CountWatchAdsReward);
        var gems = Rewards.Select(static (reward, index) => (reward.Quantity, reward.Type, IsTaken: index < CountWatchAdsReward))
            .Where(static step => step.Type == REWARD_TYPE.Gems)
            .ToList();
        txtGem.Text = $"{gems.Where(static step => step.IsTaken).Sum(static step => step.Quantity)}/{gems.Sum(static step => step.Quantity)}";
        strip.GlideTo(PlaceOfNext);
    }

    /// <summary>Shows the last ticket.</summary>
    public void ScrollMax()
    {
        AudioManage.instance.PlayButtonNormalClick();
        strip.GlideTo(strip.Range);
    }

    protected override void OnWake() => instance.Set(this);

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowDay();
        Repeat(Tick, 0, 1);
        MoreTutorialBase.Begin(TypeMoreTutorial.TutorialPopupAds);
    }

    protected override void OnDestroy() => instance.Clear(this);

    // A new day may begin while the popup is open.
    private void ShowDay()
    {
        foreach (var ticket in lstItemAds) ticket.GameObject.Destroy();
        lstItemAds.Clear();
        BeginDay();
        var rewards = Rewards;
        strip.Content.Size = new Vector2(2 * FirstStep + (rewards.Count - 1) * Step, strip.GameObject.Size.Y);
        for (var i = 0; i < rewards.Count; i++)
        {
            var ticket = ItemAds.Create(strip.Content, i + 1, rewards[i], FirstStep + i * Step - strip.Content.Size.X / 2);
            lstItemAds.Add(ticket);
            ticket.GameObject.LocalScale = Vector2.Zero;
            ticket.GameObject.TweenScale(1, 0.3f).Delay(ArrivesAfter + Math.Abs(i - CountWatchAdsReward) * ArrivesEvery).Ease(Ease.OutBack);
        }
        ShowSteps();
        strip.JumpTo(PlaceOfNext);
    }

    private void Tick()
    {
        if (DayLeft <= TimeSpan.Zero) ShowDay();
        btnWatchAds.Interactable = CanWatch;
        btnScroll.GameObject.SetActive(strip.Offset.X < strip.Range.X - Step / 2);
    }

    private static string HoursAndMinutes(TimeSpan left) => $"{left:hh}h{left:mm}m";

    [Template("Prefabs/PopupWatchAds")]
    private static GameObject Build() => Popup.Window<PopupWatchAds>("PopupWatchAds", 1180, 404, static (window, popup) =>
    {
        window.Counters(true, true, true);
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -128);
        window.Title("PopupWatchAds/Title", Tone.Purple, 640);
        window.Head("feature/title/cinema", 344, 12);
        popup.txtGem = panel.Counter("ui/reward/gem", -450, 222, 170, "", height: 44).Text;
        panel.Term("PopupWatchAds/Gems", -450, 262, 230, 32, 21, "Plum");
        panel.Time(static () => DayLeft, 450, 222, 170, 44).Format = HoursAndMinutes;
        panel.Term("PopupWatchAds/NewDay", 450, 262, 230, 32, 21, "Plum");
        popup.strip = panel.Scroll(0, 14, StripWidth, 290, true);
        popup.btnScroll = panel.RoundButton("ui/button/arrow_right", 560, 14, 70, popup.ScrollMax);
        popup.btnWatchAds = panel.IconButton("ui/icon/video", "", 0, -176, 320, Tone.Green, 88, popup.WatchAds);
        Countdown.On(popup.btnWatchAds.LabelOf(), static () => Rest, static left => left > TimeSpan.Zero ? HoursAndMinutes(left) : Localization.Translate("Watch"));
        window.PopIn(popup.btnWatchAds);
        window.Close(popup.Hide);
    });
}
