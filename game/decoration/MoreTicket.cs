namespace Talmoria;

/// <summary>Tells who lacks cards for a mission how to get them: by levels, or by a video a few times a day.</summary>
public sealed class MoreTicket : PopupBase
{
    private const float FlyTime = 0.5f;
    private const float FlyHeight = 200;

    private static readonly VideoOffer Free = new(8, PlayerPrefKey.ADS_CARD, PlayerPrefKey.TIME_CARD_WATCH_ADS);

    private static Instance<MoreTicket> instance;

    private GameObject card = null!;
    private Button btnPlay = null!;
    private Button btnAds = null!;

    public static MoreTicket? Instance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.MoreTicket;

    public void WatchAds()
    {
        AudioManage.instance.PlayButtonNormalClick();
        btnAds.Interactable = false;
        VideoOffer.Watch("Rw_Ads_Card", "Ads_Card", RewardAds, () =>
        {
            if (Alive(this)) btnAds.Interactable = true;
        });
    }

    /// <summary>Gives the cards of a watched video.</summary>
    public void RewardAds()
    {
        DataManager.GetInstance().m_DataCurrency.TotalCard += Free.Terms.Reward;
        Free.Use();
        GameSetting.AddScoreDailyTask(DailyTaskId.BoostersWon, 1);
        if (!Alive(this) || TopBarMap.Instance is not { } bar) return;
        card.TweenScale(0.4f, FlyTime);
        card.TweenJump(bar.imgCard.GameObject.Position, FlyHeight, FlyTime).OnDone(() =>
        {
            AudioManage.instance.PlayCollectKey();
            bar.UpdateCard();
            Hide();
        });
    }

    /// <summary>Goes back to the map, where levels are played.</summary>
    public void BackMap()
    {
        AudioManage.instance.PlayButtonNormalClick();
        ButtonMap.Instance?.BackMap();
        Hide();
    }

    public void OnClickCloseButton() => Hide();

    protected override void OnWake() => instance.Set(this);

    protected override void OnEnable()
    {
        btnAds.GameObject.SetActive(Free.IsOpen);
        btnAds.LabelOf().Text = $"+{Free.Terms.Reward}";
        btnPlay.GameObject.AnchoredPosition = btnPlay.GameObject.AnchoredPosition with { X = Free.IsOpen ? -125 : 0 };
    }

    protected override void OnDestroy() => instance.Clear(this);

    [Template("Prefabs/MoreTicket")]
    private static GameObject Build() => Popup.Window<MoreTicket>("MoreTicket", 600, 470, static (window, popup) =>
    {
        window.Title("MoreCard0");
        window.Close(popup.OnClickCloseButton);
        var panel = window.Panel;
        panel.Rays(0, 62, 330);
        popup.card = panel.Picture("ui/reward/card", 0, 62, 140).GameObject;
        panel.Term("MoreCard1", 0, -72, 500, 76, 26);
        popup.btnPlay = panel.WideButton("Play", -125, -164, 220, click: popup.BackMap);
        popup.btnAds = panel.IconButton("ui/icon/video", "", 125, -164, 200, Tone.Purple, click: popup.WatchAds);
        window.PopIn(popup.card.Get<Image>()!, popup.btnPlay, popup.btnAds);
    });
}
