namespace Talmoria;

/// <summary>The offer of the day: free gifts for videos, and two packs that can be taken once.</summary>
public sealed partial class DailyOfferController : OfferPopup
{
    private const float CardDistance = 352;

    private readonly DailyOfferPackIAP[] offerPackIAP = new DailyOfferPackIAP[Packs];
    private GameObject clock = null!;
    private DailyOfferPackFree offerPackFree = null!;
    private string shownDay = "";

    public static Dictionary<int, DailyOfferItem> dicPack => ConnectDB.Table<Dictionary<int, DailyOfferItem>>("DailyOffer");

    public static Dictionary<int, DailyOfferStage> dicStage => ConnectDB.Table<Dictionary<int, DailyOfferStage>>("DailyOfferStage");

    protected override string Report => $"DAILY_OFFER D{Wallet.stageOffer}";

    protected override void OnEnable()
    {
        base.OnEnable();
        Repeat(ShowDay, 0, 1);
    }

    // A new day may begin while the popup is open.
    private void ShowDay()
    {
        CheckDay();
        if (shownDay == TimeDailyOffer) return;
        shownDay = TimeDailyOffer;
        clock.SetActive(true);
        offerPackFree.Show(FreePack, CountAds);
        for (var i = 0; i < Packs; i++) offerPackIAP[i].Show(dicPack.GetValueOrDefault(Stage.idPack.ElementAtOrDefault(i)) ?? new DailyOfferItem(), BuyPackUpgrade.Contains(i + 1));
    }

    // Given with the end of the video, whatever is open by then.
    private void WatchVideo()
    {
        if (CountAds >= FreePack.Quantity || BoxReward2020.Instance is { HoldsUp: true }) return;
        AudioManage.instance.PlayButtonClick();
        VideoOffer.Watch("Rw_Daily_Offer", "Ads_Daily_Offer", () =>
        {
            BoxReward2020.Present(DrawGifts(), CloseWhenUsedUp);
            if (Alive(this)) offerPackFree.Show(FreePack, CountAds);
        });
    }

    private void Take(int slot, DailyOfferItem pack)
    {
        if (BuyPackUpgrade.Contains(slot)) return;
        OfferKit.Take(new Offer(pack.KeysBuy, $"DAILY_OFFER D{slot}", $"IAP{pack.Name}", RewardList.Of(pack.LstID_Reward, pack.NumID_Reward)) { IsUnique = true }, () => BuyPackUpgrade = [.. BuyPackUpgrade, slot], () =>
        {
            // The celebration may have lasted into the next day, which has a pack of its own.
            if (Alive(this) && BuyPackUpgrade.Contains(slot)) offerPackIAP[slot - 1].Cover();
            CloseWhenUsedUp();
        });
    }

    private void CloseWhenUsedUp()
    {
        if (IsUsedUp) ClosePopup();
    }

    [Template("Prefabs/DailyOffer")]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        return Popup.Window<DailyOfferController>("DailyOffer", 1140, 510, static (window, popup) =>
        {
            window.Counters(true, true, true);
            var panel = window.Panel;
            panel.AnchoredPosition = new Vector2(0, -34);
            window.Title("DailyOffer/Title", Tone.Orange, 620);
            popup.clock = panel.Time(static () => Left, 0, -252, height: 44).GameObject;
            popup.offerPackFree = DailyOfferPackFree.Create(panel, -CardDistance, popup.WatchVideo);
            popup.offerPackIAP[0] = DailyOfferPackIAP.Create(panel, 0, Tone.Pink, "DailyOffer/Pack1", "zone_offer_1", pack => popup.Take(1, pack));
            popup.offerPackIAP[1] = DailyOfferPackIAP.Create(panel, CardDistance, Tone.Gold, "DailyOffer/Pack2", "zone_offer_4", pack => popup.Take(2, pack));
            window.Entrance.OneByOne(0, [popup.offerPackFree, .. popup.offerPackIAP]);
            window.Close(popup.ClosePopup);
        }, "ui/panel/offer_purple");
    }
}
