namespace Talmoria;

/// <summary>One closed gift of the mystery gifts.</summary>
public sealed class ItemMysteryGift : Component
{
    private const float ShakeTime = 0.6f;
    private const float FadeTime = 0.2f;

    private static readonly string[] Colors = ["pink", "blue", "green", "purple"];

    private Image box = null!;
    private EffectGift shaking = null!;
    private string openPicture = "";
    private Button btnClaim = null!;
    private Button btnWatch = null!;
    private Localize txtClaim = null!;

    /// <summary>The gift has been opened.</summary>
    public bool Claimed { get; private set; }

    public REWARD_TYPE Type_Reward { get; private set; }

    public int Quantity { get; private set; }

    public ItemRewardIAP2020 ItemReward { get; private set; } = null!;

    private static MysteryGift? Popup => MysteryGift.Instance;

    public static ItemMysteryGift Create(GameObject parent, float x, int number)
    {
        var root = parent.Area("Gift", x, 0, 200, 300);
        return root.Add<ItemMysteryGift>(gift =>
        {
            var picture = "ui/chest/gift_" + Colors[number % Colors.Length];
            gift.openPicture = picture + "_open";
            gift.ItemReward = ItemRewardPopup.Create<ItemRewardIAP2020>(root, 0, 35, 130);
            gift.ItemReward.GameObject.SetActive(false);
            gift.box = root.Icon(picture + "_closed", 0, 35, 180, 180);
            gift.shaking = gift.box.GameObject.Add<EffectGift>();
            gift.btnClaim = root.WideButton("Giftbox_Open", 0, -120, 190, height: 64, click: gift.Claim);
            gift.txtClaim = gift.btnClaim.LabelOf().GameObject.Get<Localize>()!;
            gift.btnWatch = root.IconButton("ui/icon/video", "", 0, -120, 190, height: 64, click: gift.Claim);
            gift.btnWatch.LabelOf().Bind("Giftbox_Open");
            gift.box.MakeButton(gift.Claim);
        });
    }

    public void SetdataReward(REWARD_TYPE type, int value)
    {
        (Type_Reward, Quantity) = (type, value);
        ItemReward.Type = type;
        ItemReward.SetIcon(type, 0);
        ItemReward.SetValueReward(value);
    }

    /// <summary>Opens the gift, for an ad unless it is the free one.</summary>
    public void Claim()
    {
        if (GameSetting.checkClaimMysteryGift || Claimed || Popup is not { } popup) return;
        AudioManage.instance.PlayButtonNormalClick();
        if (popup.FreeClaim)
        {
            popup.FreeClaim = false;
            StepFirstClaim();
        }
        else
        {
            WatchAds();
        }
    }

    /// <summary>Shows whether the gift is open, free, or costs an ad.</summary>
    public void UpdateUI()
    {
        var costsAd = !Claimed && Popup is { FreeClaim: false };
        shaking.Enabled = !Claimed && !costsAd;
        txtClaim.Term = Claimed ? "Giftbox_Received" : "Giftbox_Open";
        btnClaim.Interactable = !Claimed;
        btnClaim.GameObject.SetActive(!costsAd);
        btnWatch.GameObject.SetActive(costsAd && AllAdsController.IsRewardedReady);
    }

    protected override void OnEnable() => UpdateUI();

    private void WatchAds()
    {
        GameSetting.checkClaimMysteryGift = true;
        VideoOffer.Watch("DefaultRewardedVideo", "Ads_Mystery", ClaimForVideo, static () => GameSetting.checkClaimMysteryGift = false);
    }

    private void ClaimForVideo()
    {
        StepFirstClaim();
        GameSetting.SetLevelStartEndGroup(GameSetting.Num_LevelsTmp);
        MyFirebaseTracking.TrackAdsLandMark(GameSetting.IDResTracking, GameSetting.LevelStartGroup);
    }

    // Given at once: whoever ends the game now has the reward all the same.
    private void StepFirstClaim()
    {
        GameSetting.checkClaimMysteryGift = true;
        Claimed = true;
        new RewardGrant("UNLOCK_NEW_REST", "MisteryGift", "UNLOCK_NEW_REST").Give(Type_Reward, Quantity);
        MysteryGift.IsOwed = false;
        if (Popup is { } popup)
        {
            popup.Rewarding = true;
            Hurry.While(popup, () => popup.Rewarding);
            popup.UpdateStatusClaim();
        }
        AudioManage.instance.PlayCollectCream();
        StartRoutine(Open());
    }

    private IEnumerator<Wait> Open()
    {
        box.GameObject.TweenRotation(6, 0.08f).Loops(6, true).OnDone(() => box.GameObject.LocalRotation = 0);
        yield return Wait.Seconds(ShakeTime);
        box.PictureName = openPicture;
        EffectController.OpenChest(box.GameObject.Position, GameObject);
        yield return Wait.Seconds(FadeTime);
        box.TweenAlpha(0, FadeTime).RealTime();
        RewardCards.Show(ItemReward);
        yield return Wait.Seconds(0.6f);
        FlyReward();
    }

    // The reward stays to be seen; a copy of its picture flies to the counter.
    private void FlyReward()
    {
        if (RewardFlight.CounterOf(Type_Reward) is not { } target)
        {
            EndClaim();
            return;
        }
        var copy = ItemRewardPopup.Create<ItemRewardIAP2020>(GameObject, 0, 35, 130);
        copy.Type = Type_Reward;
        copy.SetIcon(Type_Reward, 0);
        RewardFlight.Fly(copy, target, () =>
        {
            copy.GameObject.Destroy();
            EndClaim();
        });
    }

    private void EndClaim()
    {
        if (Popup is { } popup) popup.Rewarding = false;
        GameSetting.checkClaimMysteryGift = false;
    }
}
