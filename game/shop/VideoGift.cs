namespace Talmoria;

/// <summary>Offers coins or gems for a video.</summary>
public abstract class VideoGift : PopupOnMap
{
    private bool isWatching;

    /// <summary>How much there is and how often.</summary>
    protected abstract VideoOffer Offered { get; }

    protected abstract REWARD_TYPE Reward { get; }

    /// <summary>The names under which reports know the video and the wallet books the gift.</summary>
    protected abstract (string Place, string Location, string Source, string Detail) Names { get; }

    /// <summary>Whether it opens by itself. Then each time counts, also when the player declines.</summary>
    protected virtual bool ComesByItself => false;

    /// <summary>Shows the video. What it brings belongs to the player as soon as it was seen.</summary>
    public void WatchAds()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (isWatching) return;
        isWatching = true;
        VideoOffer.Watch(Names.Place, Names.Location, RewardAds, () => isWatching = false);
    }

    public void OnclickBtnClose()
    {
        Hide();
        GoOn();
    }

    protected override void OnEnable()
    {
        if (ComesByItself) Offered.Use();
    }

    /// <summary>What comes when the player has declined, or has the gift.</summary>
    protected virtual void GoOn() { }

    protected static GameObject Build<T>(string title, string message, string picture, Tone tone)
        where T : VideoGift, new() => Popup.Window<T>(typeof(T).Name, 560, 420, (window, popup) =>
    {
        window.Counters(popup.Reward == REWARD_TYPE.Coins, popup.Reward == REWARD_TYPE.Gems);
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -30);
        panel.Rays(0, 60, 300);
        var gift = panel.Breathing(picture, 0, 62, 170);
        window.Title(title, tone, 470);
        panel.Text(Localization.Translate(message).Replace("{0}", $"{popup.Offered.Terms.Reward}", StringComparison.Ordinal), 0, -70, 460, 66, 25);
        var watch = panel.IconButton("ui/icon/video", $"+{popup.Offered.Terms.Reward}", 0, -152, 230, Tone.Orange, click: popup.WatchAds);
        window.PopIn(gift, watch);
        window.Close(popup.OnclickBtnClose);
    });

    /// <summary>Notes that the gift was given.</summary>
    protected virtual void Report() { }

    private void RewardAds()
    {
        VideoOffer.CountForTasks();
        var grant = new RewardGrant(Names.Source, Names.Detail);
        grant.Give(Reward, Offered.Terms.Reward);
        if (!ComesByItself) Offered.Use();
        StoredSettings.Flush();
        Report();
        BoxReward2020.Present(grant.Given, GoOn);
        Hide();
    }
}
