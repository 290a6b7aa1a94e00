using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class WheelTests : PopupFixture
{
    private const int Segments = 8;

    private static SpinWheel Wheel => SpinWheel.Instance!;

    /// <summary>What the button says.</summary>
    private static string Price =>
        Wheel.GameObject.GetAll<Button>()
            .Single(static button => button.Name == "wide_green").GameObject.GetAll<Label>()
            .Single(static label => label.GameObject.ActiveInHierarchy).Text;

    private static (int Coins, int Gems, int Boosters) Owned => (GameConstan.GetCoin(), GameConstan.GetGem(), DataManager.GetInstance().m_DataCurrency.TotalBoost());

    [Fact]
    public void What_stands_below_the_pointer_is_what_the_player_gets()
    {
        ConnectDB.LoadInfoBosster();
        GameData.OnSetLevelUnlock(1, 30);
        GameConstan.AddGem("", "", "", 5000, false);
        Open();
        var seen = new HashSet<(REWARD_TYPE, int)>();
        for (var spin = 0; seen.Count < Segments && spin < 400; spin++)
        {
            var (coins, gems, boosters) = Owned;
            gems -= Price == $"{Common.SpinWheelGems}" ? Common.SpinWheelGems : 0;
            Turn();
            var (type, quantity) = Wheel.Reward;
            seen.Add((type, quantity));
            var below = Wheel.GameObject.Find("Main/Stand/wheel")!.Children.MaxBy(static spoke => spoke.GetInChildren<Image>()!.GameObject.Position.Y)!;
            Assert.Equal(RewardPictures.Of((int)type), below.GetInChildren<Image>()!.PictureName);
            Assert.Contains(below.GetAll<Label>(), label => label.Text.TrimEnd('m') == $"{quantity}");
            Assert.Equal(type switch
            {
                REWARD_TYPE.Coins => (coins + quantity, gems, boosters),
                REWARD_TYPE.Gems => (coins, gems + quantity, boosters),
                REWARD_TYPE.HeartIntiny => (coins, gems, boosters),
                _ => (coins, gems, boosters + quantity),
            }, Owned);
            Claim();
        }
        Assert.Equal(Segments, seen.Count);
    }

    [Fact]
    public void Beginners_win_only_what_they_can_use()
    {
        ConnectDB.LoadInfoBosster();
        GameData.OnSetLevelUnlock(1, 5);
        GameConstan.AddGem("", "", "", 5000, false);
        Open();
        for (var spin = 0; spin < 40; spin++)
        {
            Turn();
            Assert.Contains(Wheel.Reward.Type, new[] { REWARD_TYPE.Coins, REWARD_TYPE.Gems });
            Claim();
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_time_of_free_hearts_begins_when_they_are_claimed(bool isLeft)
    {
        GameConstan.AddGem("", "", "", 5000, false);
        GameData.OnSetLevelUnlock(1, 30);
        Open();
        for (var spin = 0; spin < 400; spin++)
        {
            Turn();
            if (Wheel.Reward.Type == REWARD_TYPE.HeartIntiny) break;
            Claim();
        }
        Assert.False(GameSetting.CheckImmortalHeart());
        if (isLeft)
        {
            Game.Restart();
            Open();
        }
        else Claim();
        Assert.InRange(GameSetting.ImmortalTime.TotalMinutes, 14.8, 15);
    }

    [Fact]
    public void A_day_has_its_free_spins_then_videos_with_a_pause_after_each_then_gems()
    {
        Game.Time.UtcNow = new DateTime(2030, 5, 6, 9, 0, 0, DateTimeKind.Utc);
        GameController.Ensure();
        Open();
        var gems = $"{Common.SpinWheelGems}";
        Assert.Equal("Free spin", Price);
        Spin();
        for (var video = 0; video < Common.adsSpin; video++)
        {
            Assert.Equal("Spin", Price);
            Spin();
            Assert.Equal(gems, Price);
            Assert.Equal(video + 1 < Common.adsSpin, Shows("Next video in"));
            Assert.Equal(video + 1 == Common.adsSpin, Shows("Next free spin in"));
            Game.Time.UtcNow += TimeSpan.FromMinutes(Common.SpinWheelTime + 1);
            Game.Run(2);
        }
        Assert.Equal(gems, Price);
        // Without gems nothing turns.
        Wheel.ClickSpin();
        Assert.False(Wheel.Spin);

        // Midnight comes while the wheel is open.
        Game.Time.UtcNow = new DateTime(2030, 5, 7, 0, 0, 1, DateTimeKind.Utc);
        Game.Run(2);
        Assert.Equal("Free spin", Price);
    }

    [Theory]
    [InlineData(2, 1, 1)]
    [InlineData(1, 3, 3)]
    [InlineData(1, 3, 2)]
    public void A_player_who_has_used_more_than_the_new_group_may_pays_gems(int freeSpins, int videos, int videosUsedUp)
    {
        Open();
        Common.maxFreeSpin = Common.adsSpin = 1;
        StoredSettings.SetInt(PlayerPrefKey.FREE_SPIN, freeSpins);
        StoredSettings.SetInt(PlayerPrefKey.ADS_SPIN, videos);
        StoredSettings.SetInt(PlayerPrefKey.FREE_SPIN_ADS, videosUsedUp);
        Game.Run(1.5);
        Assert.Equal($"{Common.SpinWheelGems}", Price);
    }

    [Fact]
    public void Whoever_ends_the_game_while_the_wheel_turns_keeps_the_prize_and_has_used_the_spin()
    {
        Open();
        Wheel.ClickSpin();
        Game.Step();
        var won = Wheel.Reward;
        var (_, gems, boosters) = Owned;
        var coins = DataManager.GetInstance().GetWorldmapCoins(1);
        Game.Restart();
        Assert.Equal((coins, gems, boosters), (DataManager.GetInstance().GetWorldmapCoins(1), Owned.Gems, Owned.Boosters));
        Assert.True(won.Quantity > 0 && StoredSettings.Has(PlayerPrefKey.FREE_SPIN_DAILY));
    }

    [Fact]
    public void Gems_take_the_place_of_coins_that_are_missing_for_a_spin()
    {
        Open();
        GameConstan.AddCoin("", "", "", Common.SpinWheelCoins - 50 - GameConstan.GetCoin(), false);
        GameConstan.AddGem("", "", "", 50, false);
        var gems = GameConstan.GetGem();
        Popups.InitPopupConvertCoinToGem(Common.SpinWheelCoins, 3);
        Game.Run(1);
        var price = ConvertCoinToGem.Instance!.Gem;
        ConvertCoinToGem.Instance.Pay();
        Assert.True(Wheel.Spin && price > 0);
        int Won(REWARD_TYPE type) => Wheel.Reward.Type == type ? Wheel.Reward.Quantity : 0;
        Assert.Equal((Won(REWARD_TYPE.Coins), gems - price + Won(REWARD_TYPE.Gems)), (GameConstan.GetCoin(), GameConstan.GetGem()));
    }

    private static bool Shows(string text) => Wheel.GameObject.GetAll<Label>().Any(label => label.GameObject.ActiveInHierarchy && label.Text == text);

    private void Open()
    {
        Popups.InitPopupSpinWheel();
        Game.Run(1);
    }

    private void Spin()
    {
        Turn();
        Claim();
    }

    // After a video the wheel turns by itself.
    private void Turn()
    {
        Wheel.ClickSpin();
        Game.Step(3);
        Assert.True(Wheel.Spin);
        Assert.True(Game.RunUntil(static () => GameLoop.Find<SpinPrize>() != null, 10));
        Game.Run(1);
    }

    private void Claim()
    {
        GameLoop.Find<SpinPrize>()!.Clam();
        Assert.True(Game.RunUntil(static () => GameLoop.Find<SpinPrize>() == null, 5));
        Game.Step(2);
    }
}
