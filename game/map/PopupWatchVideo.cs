/*
 * Draws a reward when the popup is enabled, gives it at once and offers the same again for another
 * video. The reward field holds that one draw for the whole life of the opening, so DoubleReward
 * gives it a second time and doesn't draw anew. OfferDouble switches the second offer, and Close
 * only refreshes the counters and hides the popup.
 */
namespace Talmoria;

/// <summary>Shows what a video on the map has brought, and gives it once more for another video.</summary>
public sealed class PopupWatchVideo : PopupBase
{
    private RewardCell cell = null!;
    private Button btnDoubleReward = null!;
    private Button btnClaim = null!;
    private (REWARD_TYPE Type, int Quantity) reward;

    /// <summary>Whether the video was one for gems.</summary>
    public bool HasGems { get; set; }

    public override NamePopups GetNamePopup() => NamePopups.WatchVideo;

    public void DoubleReward()
    {
        AudioManage.instance.PlayButtonNormalClick();
        // Withdraws the offer before the video starts, so it can't be asked for twice; the second
        // callback brings it back.
        OfferDouble(false);
        VideoOffer.Watch("DefaultRewardedVideo", "Ads_Map", () =>
        {
            // Given outside the check below, so the player gets the reward even when the popup is
            // gone by the time the video ends.
            AdsButton.Give(reward);
            if (Alive(this)) ShowReward(2);
        }, () =>
        {
            if (Alive(this)) OfferDouble(true);
        });
    }

    public void Close()
    {
        AudioManage.instance.PlayButtonNormalClick();
        RewardFlight.RefreshCounters();
        Hide();
    }

    // The reward is the player's before it is shown, so that it can't be lost with the popup.
    protected override void OnEnable()
    {
        // Reads HasGems here, so it must be set before the popup is enabled.
        reward = AdsButton.Draw(HasGems);
        AdsButton.Give(reward);
        OfferDouble(GameSetting.LeftWatchAds > 0);
        ShowReward(1);
    }

    private void OfferDouble(bool isOffered)
    {
        btnDoubleReward.GameObject.SetActive(isOffered);
        // Alone, the claim button stands in the middle; with the offer at -130 it moves to 130.
        btnClaim.GameObject.AnchoredPosition = new Vector2(isOffered ? 130 : 0, -116);
    }

    private void ShowReward(int times)
    {
        AudioManage.instance.PlayCongrat();
        cell.Icon.PictureName = RewardPictures.Of((int)reward.Type);
        // Shows the total, not what was just added: for a reward of 50 the second call shows 100,
        // while each Give added 50.
        cell.Count.Text = $"{times * reward.Quantity}";
        cell.Root.LocalScale = Vector2.Zero;
        cell.Root.TweenScale(1, 0.4f).Ease(Ease.OutBack).RealTime();
    }

    [Template("Prefabs/PopupWatchVideo")]
    private static GameObject Build() => Popup.Window<PopupWatchVideo>("PopupWatchVideo", 560, 380, static (window, popup) =>
    {
        window.Counters(true, true);
        window.Head("feature/title/cinema", 320, 12);
        window.Title("Reward/Title", Tone.Orange);
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -76);
        panel.Rays(0, 44, 360);
        popup.cell = panel.BigReward((int)REWARD_TYPE.Coins, "", 0, 44, 160);
        popup.btnDoubleReward = panel.IconButton("ui/icon/video", "x2", -130, -116, 220, Tone.Orange, 82, popup.DoubleReward);
        popup.btnClaim = panel.WideButton("OK", 0, -116, 220, height: 82, click: popup.Close);
        popup.btnClaim.GameObject.Add<BackButton>();
    });
}
