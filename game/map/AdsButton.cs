namespace Talmoria;

/// <summary>A balloon over the map that brings coins or gems for a video.</summary>
public sealed class AdsButton : Component
{
    private const float PopTime = 0.5f;
    private const float Scale = 0.8f;
    private const float HideTime = 0.25f;

    /// <summary>The part of the figure that says that a tap plays something.</summary>
    private const string Sign = "play";

    private Rig rig = null!;

    /// <summary>It brings gems, not coins.</summary>
    public bool typeReward { get; private set; }

    /// <summary>Makes a balloon that drifts around its place.</summary>
    public static GameObject Create(GameObject parent, Vector2 place, bool hasGems)
    {
        var root = parent.Area("Balloon", place.X, place.Y, 90, 160);
        root.Add<AdsButton>(balloon =>
        {
            balloon.typeReward = hasGems;
            balloon.rig = Figure(root, hasGems, Scale);
            balloon.rig.SetPicture(Sign, null);
            root.Add<PressArea>(area => area.Click = balloon.ClickBtnWatch);
        });
        root.Add<AnimFly>().SetPosRanDom(ManageAdsButtonMap.Highest);
        return root;
    }

    /// <summary>A balloon that shows what it brings, coins of the present world or gems, and doesn't ask for a tap.</summary>
    internal static Rig Figure(GameObject parent, bool hasGems, float scale)
    {
        var figure = parent.Figure(hasGems ? "map/balloon_gem" : "map/balloon_coin", "idle", scale);
        figure.SetPicture(Sign, "");
        if (!hasGems) figure.SetPicture("offer", RewardPictures.CoinOf(GameSetting.IDWorldMap));
        return figure;
    }

    // When the map is pulled it makes room for the buttons.
    protected override void OnFrame()
    {
        var way = ManageAdsButtonMap.IsUnderButtons(GameObject.LocalPosition.X) ? -1 : 1;
        GameObject.LocalScale = new Vector2(Math.Clamp(GameObject.LocalScale.X + way * Clock.Delta / HideTime, 0, 1));
    }

    public void ClickBtnWatch()
    {
        if (BoxReward2020.Instance is { HoldsUp: true } || GameSetting.LeftWatchAds == 0) return;
        AudioManage.instance.PlayButtonClick();
        Watch(typeReward, () =>
        {
            if (Alive(this)) Pop();
        });
    }

    /// <summary>Shows a video for coins or gems.</summary>
    internal static void Watch(bool hasGems, Action earned) => VideoOffer.Watch("DefaultRewardedVideo", "Ads_Map", () =>
    {
        BoxReward2020.Present(Give(Draw(hasGems)).Given);
        earned();
    });

    /// <summary>What the next video brings.</summary>
    internal static (REWARD_TYPE Type, int Quantity) Draw(bool hasGems)
    {
        ConnectDB.LoadRewardWatchAdsRate();
        return hasGems ? (REWARD_TYPE.Gems, GameSetting.GemADS) : (REWARD_TYPE.Coins, GameSetting.CoinADS);
    }

    /// <summary>Gives the reward of a video, which is one of today's then.</summary>
    internal static RewardGrant Give((REWARD_TYPE Type, int Quantity) reward)
    {
        VideoOffer.CountForTasks();
        GameSetting.WatchAds++;
        UIMapHandle.Instance?.CheckTimeWatchAds();
        GameSetting.SetLevelStartEndGroup(GameSetting.Num_LevelsTmp);
        MyFirebaseTracking.TrackAdsMap(GameSetting.IDResTracking, GameSetting.LevelStartGroup, GameSetting.LevelEndGroup, GameSetting.isUserTest);
        return new RewardGrant("ADS_BUTTON_MAP", "Reward_Ads_ButtonMap").Give([reward]);
    }

    /// <summary>Bursts, and makes room for another one.</summary>
    internal void Pop()
    {
        Enabled = false;
        rig.SetAnimation("pop", false);
        ManageAdsButtonMap.Instance?.InitAdsButton(GameObject);
        Delay(GameObject.Destroy, PopTime);
    }
}
