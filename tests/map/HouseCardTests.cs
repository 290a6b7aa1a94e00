using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class HouseCardTests : PopupFixture
{
    private readonly List<AdNotice> notices = [];

    public HouseCardTests() => Services.Ads = new HouseAds { HasInterstitials = true };

    [Fact]
    public void The_reward_comes_at_the_end_and_the_game_stands_still_until_then()
    {
        var waited = false;
        Popups.Delay(() => waited = true, 0.5f);
        Services.Ads.ShowRewarded(notices.Add);
        Assert.False(Services.Ads.IsRewardedReady);
        Game.Run(4.8);
        Assert.Equal([AdNotice.Opened, AdNotice.Started], notices);
        Assert.False(waited);
        Game.Run(0.4);
        Assert.Equal([AdNotice.Opened, AdNotice.Started, AdNotice.Ended, AdNotice.Rewarded, AdNotice.Closed], notices);
        Game.Run(0.5);
        Assert.True(waited);
    }

    [Fact]
    public void Who_closes_it_early_gets_nothing()
    {
        Services.Ads.ShowRewarded(notices.Add);
        Game.Run(1);
        Tap(GameLoop.Find<HouseCard>()!.GameObject.Find(Kit.CloseName)!);
        Game.Run(6);
        Assert.Equal([AdNotice.Opened, AdNotice.Started, AdNotice.Closed], notices);
        Assert.True(Services.Ads.IsRewardedReady);
    }

    [Fact]
    public void Between_levels_it_outlives_the_scene_and_can_be_closed_after_a_second()
    {
        Services.Ads.LoadInterstitial(static isLoaded => Assert.True(isLoaded));
        Services.Ads.ShowInterstitial(notices.Add);
        Scenes.Load("SceneMap1");
        Game.Run(0.8);
        var card = GameLoop.Find<HouseCard>()!;
        var close = card.GameObject.Find(Kit.CloseName)!;
        Assert.False(close.ActiveInHierarchy);
        Game.Run(0.4);
        Tap(close);
        Game.Run(0.5);
        Assert.Equal([AdNotice.Opened, AdNotice.Started, AdNotice.Closed], notices);
        Assert.False(Alive(card));
    }
}
