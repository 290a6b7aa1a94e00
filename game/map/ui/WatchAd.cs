namespace Talmoria;

/// <summary>Tells how many videos the balloons over the map still bring today, and shows the next one.</summary>
public sealed class WatchAd : PopupOnMap
{
    private const float TokenSize = 50;
    private const float TokenStep = 60;
    private const float UsedAlpha = 0.3f;

    private static Instance<WatchAd> panel;

    private readonly List<Image> tokens = [];
    private GameObject tokenRow = null!;
    private RewardCell reward = null!;
    private Label info = null!;
    private Button btnWatch = null!;

    public static WatchAd? intance => panel.Value;

    private static AdsButton? Balloon => ManageAdsButtonMap.Instance?.First;

    /// <summary>Shows the video of a balloon, which bursts.</summary>
    public void WatchVideo()
    {
        if (BoxReward2020.Instance is { HoldsUp: true } || GameSetting.LeftWatchAds == 0) return;
        AudioManage.instance.PlayButtonClick();
        if (GameConstan.HasInternet()) GameSetting.OnLogEvent("Show Ads Reward Map", "1");
        var balloon = Balloon;
        AdsButton.Watch(balloon is { typeReward: true }, () =>
        {
            if (Alive(balloon)) balloon.Pop();
            if (Alive(this)) ResetWatch();
        });
    }

    /// <summary>Shows what is left of today.</summary>
    public void ResetWatch()
    {
        var left = GameSetting.LeftWatchAds;
        foreach (var (number, token) in tokens.Index()) token.Alpha = number < left ? 1 : UsedAlpha;
        btnWatch.Interactable = left > 0;
        info.Bind(left > 0 ? "WatchAd/Text" : "WatchAd/Tomorrow");
        var (type, quantity) = AdsButton.Draw(Balloon is { typeReward: true });
        reward.Icon.PictureName = RewardPictures.Of((int)type);
        reward.Count.Text = $"{quantity}";
    }

    public void Closed() => Hide();

    protected override void OnWake()
    {
        panel.Set(this);
        for (var i = 0; i < GameSetting.MaxWatchAds; i++) tokens.Add(tokenRow.Picture("map/balloon_top", (i - (GameSetting.MaxWatchAds - 1) / 2f) * TokenStep, 0, TokenSize));
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ResetWatch();
    }

    protected override void OnDestroy() => panel.Clear(this);

    [Template("Prefabs/WatchAd")]
    private static GameObject Build() => Popup.Window<WatchAd>("WatchAd", 640, 472, static (window, popup) =>
    {
        window.Counters(true, true);
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -58);
        foreach (var (side, hasGems) in new[] { (-1, false), (1, true) }) AdsButton.Figure(panel.Area("Balloon", side * 400, 60, 1, 1), hasGems, 0.9f);
        window.Title("WatchAd/Title", Tone.Purple);
        panel.Rays(0, 98, 330);
        popup.reward = panel.BigReward((int)REWARD_TYPE.Coins, "", 0, 98, 126);
        popup.tokenRow = panel.Area("Tokens", 0, -10, 1, 1);
        popup.info = panel.Term("WatchAd/Text", 0, -76, 540, 64, 25);
        popup.btnWatch = panel.IconButton("ui/icon/video", "", 0, -158, 270, click: popup.WatchVideo);
        Countdown.On(
            popup.btnWatch.LabelOf(), static () => GameSetting.TimeToNewWatchAds,
            static left => left > TimeSpan.Zero ? TimeLeft.ShortClock(left) : Localization.Translate("Watch"), popup.ResetWatch);
        window.PopIn(popup.reward.Back, popup.btnWatch);
        window.Close(popup.Closed);
    });
}
