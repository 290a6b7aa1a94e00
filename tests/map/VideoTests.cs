using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class VideoTests : PopupFixture
{
    private static int Taken => PopupWatchAds.CountWatchAdsReward;

    private static Button Watch => PopupWatchAds.Instance!.GameObject.GetAll<Button>().Single(static button => button.GameObject.GetInChildren<Label>() != null);

    [Fact]
    public void Every_video_takes_a_ticket_at_once_every_fifth_brings_a_rest_and_every_day_new_tickets()
    {
        Game.Time.UtcNow = new DateTime(2026, 12, 30, 9, 0, 0, DateTimeKind.Utc);
        Open();
        var rewards = Json.Read<List<int>>(PopupWatchAds.dicReward[1].LstIDReward, "");
        for (var i = 0; i < 5; i++)
        {
            See();
            Assert.Equal(i + 1, Taken);
            Assert.Equal((REWARD_TYPE)rewards[i], BoxReward2020.Instance!.GameObject.GetAll<ItemRewardIAP2020>().Single().Type);
            Game.Celebrate();
        }
        See();
        Assert.Equal(5, Taken);

        PopupWatchAds.Instance!.Hide();
        Game.Time.UtcNow += TimeSpan.FromMinutes(61);
        Open();
        See();
        Game.Celebrate();
        Assert.Equal(6, Taken);

        for (var day = 0; day < 3; day++)
        {
            PopupWatchAds.Instance!.Hide();
            Game.Time.UtcNow += TimeSpan.FromDays(1);
            Open();
            Assert.Equal(0, Taken);
            See();
            Game.Celebrate();
            Assert.Equal(1, Taken);
        }
        Game.Time.UtcNow += TimeSpan.FromDays(1);
        Game.Run(1.5);
        Assert.Equal(0, Taken);
    }

    [Fact]
    public void A_video_that_is_closed_early_takes_no_ticket()
    {
        Open();
        ((RecordedAds)Services.Ads).IsSeenToTheEnd = false;
        See();
        Game.Run(1);
        Assert.Equal((0, null), (Taken, BoxReward2020.Instance));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void Balloons_over_the_map_bring_as_many_rewards_as_there_are_videos_a_day(int watched)
    {
        ConnectDB.LoadDataGame();
        var save = DataManager.GetInstance().GetDataWorld(1);
        (save.UnlockState, save.KeyUnlock, save.TotalKeys) = (12, 21, 11);
        GameSetting.WatchAds = watched;
        Game.Load("SceneMap1");
        Game.Run(0.5);
        for (var video = watched; video < GameSetting.MaxWatchAds; video++)
        {
            var balloons = GameLoop.All<AdsButton>().ToList();
            Assert.Equal(Math.Min(2, GameSetting.LeftWatchAds), balloons.Count);
            var owned = GameConstan.GetCoin() + GameConstan.GetGem();
            balloons[video % balloons.Count].ClickBtnWatch();
            Game.Step(3);
            Assert.True(GameConstan.GetCoin() + GameConstan.GetGem() > owned);
            Game.Celebrate();
            Game.Run(1);
        }
        Assert.Empty(GameLoop.All<AdsButton>());
    }

    [Fact]
    public void The_reward_of_a_video_can_be_doubled_by_another_one()
    {
        ConnectDB.LoadDataGame();
        var coins = GameConstan.GetCoin();
        var popup = Templates.Create<PopupWatchVideo>(Popups._parent).GameObject;
        popup.SetActive(true);
        var reward = GameConstan.GetCoin() - coins;
        Assert.True(reward > 0);
        Game.Run(1);
        Tap(popup.GetAll<Button>().Single(static button => button.LabelOf().Text == "x2"));
        Game.Step(3);
        Assert.Equal((2 * reward, 2), (GameConstan.GetCoin() - coins, GameSetting.WatchAds));
    }

    private void See()
    {
        Tap(Watch);
        Game.Step(3);
    }

    private void Open()
    {
        Popups.InitRewardAdsMap();
        Game.Run(1.5);
    }
}
