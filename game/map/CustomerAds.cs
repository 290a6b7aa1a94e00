namespace Talmoria;

/// <summary>A customer offers hearts without end for half an hour, for a video.</summary>
public sealed class CustomerAds : PopupOnMap
{
    private const int Minutes = 30;

    private static Instance<CustomerAds> instance;

    private Button ButtonAds = null!;

    public static CustomerAds? Instance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.CustomerAds;

    public override int GetPriority() => 3;

    public void showVideo()
    {
        AudioManage.instance.PlayButtonClick();
        ButtonAds.Interactable = false;
        VideoOffer.Watch("DefaultRewardedVideo", "Ads_Customer", () =>
        {
            VideoOffer.CountForTasks();
            StoredSettings.SetText(PlayerPrefKey.ADS_CUSTOMER, "Ok");
            BoxReward2020.Present(new RewardGrant("ADS_CUSTOMER").Give([(REWARD_TYPE.HeartIntiny, Minutes)]).Given);
            if (Alive(this)) Hide();
        }, () =>
        {
            if (Alive(this)) ButtonAds.Interactable = true;
        });
    }

    protected override void OnEnable() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);

    [Template("Prefabs/CustomerAds")]
    private static GameObject Build() => Popup.Window<CustomerAds>("CustomerAds", 620, 410, static (window, popup) =>
    {
        window.Counters(false, false, true);
        var panel = window.Panel;
        // The window and who stands beside it share the middle of the screen.
        panel.AnchoredPosition = new Vector2(70, -40);
        window.Title("CustomerAds/Title", Tone.Purple);
        var person = panel.Figure(AdsCustomer.Person, "happy", 0.95f).GameObject;
        (person.AnchoredPosition, person.Index) = (new Vector2(-420, -230), 0);
        window.Close(popup.Hide);
        panel.Rays(0, 52, 320);
        var heart = panel.BigReward((int)REWARD_TYPE.HeartIntiny, $"{Minutes}m", 0, 58, 140);
        panel.Term("CustomerAds/Text", 0, -60, 520, 72, 26);
        popup.ButtonAds = panel.IconButton("ui/icon/video", "", 0, -142, 250, click: popup.showVideo);
        popup.ButtonAds.LabelOf().Bind("Watch");
        window.PopIn(heart.Back, popup.ButtonAds);
    });
}
