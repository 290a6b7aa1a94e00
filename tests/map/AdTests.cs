using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>When ads are shown, and what those hear who asked for them.</summary>
public sealed class AdTests : PopupFixture
{
    private readonly List<bool> answers = [];

    private static RecordedAds Ads => (RecordedAds)Services.Ads;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_video_that_was_seen_to_its_end_counts_and_its_sound_is_its_own(bool isSeen)
    {
        Mixer.MasterVolume = 0.7f;
        Ads.IsSeenToTheEnd = isSeen;
        Assert.True(Ask());
        Game.Run(1);
        Assert.Equal([isSeen], answers);
        Assert.Equal(0.7f, Mixer.MasterVolume);
        Ads.IsSeenToTheEnd = false;
        Ask();
        Game.Run(1);
        Assert.Equal([isSeen, false], answers);
    }

    [Fact]
    public void A_video_that_comes_late_is_awaited_and_the_last_one_who_asked_gets_it()
    {
        Ads.IsRewardedReady = false;
        AllAdsController.ShowRewardedVideo(static _ => Assert.Fail("an earlier request was answered"), "First", "First");
        Game.Run(1);
        Ask();
        Assert.NotNull(GameSetting.popupLoadAds);
        Ads.IsRewardedReady = true;
        Game.Run(1.2);
        Assert.Equal([true], answers);
        Assert.Null(GameSetting.popupLoadAds);
    }

    [Fact]
    public void When_no_video_comes_the_player_is_told()
    {
        Ads.IsRewardedReady = false;
        Ask();
        Game.Run(4.3);
        Assert.Null(GameLoop.Find<UINoAds>());
        Game.Run(0.4);
        Assert.Equal((0, null, 0), (answers.Count, GameSetting.popupLoadAds, Ads.RewardedShown));
        Tap(GameLoop.Find<UINoAds>()!.GameObject.Find($"Middle/Panel/{Kit.CloseName}")!);
        Game.Run(1);
        Assert.Null(GameLoop.Find<UINoAds>());
    }

    [Fact]
    public void An_open_chest_comes_first()
    {
        BoxReward2020.Present([(REWARD_TYPE.Coins, 5)]);
        var asked = DailyOfferController.TotalCountAds;
        Assert.False(Ask());
        Game.Run(1);
        Assert.Equal((0, asked), (Ads.RewardedShown, DailyOfferController.TotalCountAds));
    }

    [Fact]
    public void Interstitials_are_fetched_again_and_again_until_one_comes()
    {
        var service = new SlowAds();
        Services.Ads = service;
        IronSourceController.Instance!.initSDK();
        Game.Run(120);
        Assert.Equal([0, 1, 4, 9, 19, 34, 54, 84, 114], service.Asked);
    }

    /// <summary>What happened before, after how many seconds it is asked again, and whether an ad is shown.</summary>
    [Theory]
    [InlineData(1, 2, 119, false)]
    [InlineData(1, 2, 120, true)]
    [InlineData(2, 3, 59, false)]
    [InlineData(3, 1, 60, true)]
    [InlineData(3, 3, 299, false)]
    [InlineData(3, 3, 300, true)]
    public void Between_two_ads_there_is_a_pause(int first, int second, int seconds, bool isShown)
    {
        LetAdsCome();
        GameSetting.LoadAdsInter(first);
        Game.Run(1);
        Assert.Equal(1, Ads.InterstitialsShown);
        Game.Time.UtcNow = Game.Time.UtcNow.AddSeconds(seconds - 0.9);
        GameSetting.LoadAdsInter(second);
        Assert.Equal(isShown ? 2 : 1, Ads.InterstitialsShown);
    }

    [Fact]
    public void Ads_between_levels_begin_late_end_some_day_and_can_be_switched_off()
    {
        LetAdsCome(7);
        GameSetting.LoadAdsInter(1);
        Assert.Equal((0, false), (Ads.InterstitialsShown, GameSetting.showNoAds));
        GameData.OnSetLevelUnlock(1, 8);
        for (var i = 0; i < 9; i++)
        {
            GameSetting.LoadAdsInter(1);
            Game.Time.UtcNow = Game.Time.UtcNow.AddHours(1);
        }
        Assert.Equal((6, true), (Ads.InterstitialsShown, GameSetting.showNoAds));
        StoredSettings.SetInt("NumAdsShowInter", 0);
        DataManager.GetInstance().m_DataCurrency.NoAds = "ok";
        GameSetting.LoadAdsInter(1);
        Assert.Equal(6, Ads.InterstitialsShown);
    }

    private static void LetAdsCome(int level = 8)
    {
        Ads.IsInterstitialReady = true;
        ConnectDB.LoadDataGame();
        GameSetting.dicAds = new() { [1] = new ItemAdsInter { ID = 1, LevelUnlock = 8, NumAds = 5, Delayshow = 60, DelayshowWinLose = 120, DelayshowPause = 300 } };
        GameData.OnSetLevelUnlock(1, level);
        GameSetting.GoTo(1);
        GameSetting.Ads_On = 1;
    }

    private bool Ask() => AllAdsController.ShowRewardedVideo(answers.Add, "Place", "Location");

    private sealed class SlowAds : IAds
    {
        public List<int> Asked { get; } = [];

        public bool IsRewardedReady => false;

        public bool IsInterstitialReady => false;

        public void LoadInterstitial(Action<bool> done)
        {
            Asked.Add((int)Math.Round(Clock.RealTime));
            done(false);
        }

        public void ShowRewarded(Action<AdNotice> notice) { }

        public void ShowInterstitial(Action<AdNotice> notice) { }
    }
}
