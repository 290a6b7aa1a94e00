using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Both passes on the map, by their real buttons.</summary>
public sealed class PassTests : PassFixture
{
    private static DataSeasonPass Season => DataManager.GetInstance().GetCurrentSeasonPass();

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    [Fact]
    public void Rewards_of_a_season_are_taken_once_and_those_of_premium_after_it_was_opened()
    {
        OpenSeason(30);
        var screen = SeasonPassControl.Instance!;
        var coins = GameConstan.GetCoin();
        Press(Row(screen, 0).Free);
        Press(Row(screen, 0).Free);
        Press(Row(screen, 3).Free);
        Taps.Press(Row(screen, 0).Buy.GameObject.GetAll<Button>().Last());
        Game.Run(0.3);
        Assert.Equal(coins + 100, GameConstan.GetCoin());
        var gems = GameConstan.GetGem();
        GameLoop.Find<IAPSeasonPass>()!.ClickbtnBuy();
        Assert.Equal(("OK", "ok", gems + GameSetting.GemsSeasonPass), (Season.SSP_PURCHASE, Wallet.NoAds, GameConstan.GetGem()));
        Assert.True(Game.RunUntil(static () => RewardIAP2020.Instance?.GameObject.Find("Tap") is { } tap && Taps.CanPress(tap), 10));
        Taps.Press(RewardIAP2020.Instance!.GameObject.Find("Tap")!);
        // While its celebration fades the window is still there.
        GameLoop.Find<IAPSeasonPass>()!.ClickbtnBuy();
        Assert.Equal(gems + GameSetting.GemsSeasonPass, GameConstan.GetGem());
        // Whoever doesn't want to see all locks spring open may leave.
        Game.Run(3);
        screen.Hide();
        Game.Run(1);
        Assert.False(screen.GameObject.ActiveInHierarchy);
        UIController.Instance!.InitSSP();
        Game.Run(2);
        coins = GameConstan.GetCoin();
        Press(Row(screen, 0).Buy);
        Press(Row(screen, 0).Buy);
        Assert.Equal(coins + 500, GameConstan.GetCoin());
        Assert.True(Game.RunUntil(static () => RewardPopupSSP.InstanceSSP?.GameObject.Find("Tap") is { } tap && Taps.CanPress(tap), 10));
        Taps.Press(RewardPopupSSP.InstanceSSP!.GameObject.Find("Tap")!);
        Game.Run(3);
        Assert.Null(RewardPopupSSP.InstanceSSP);
        screen.Hide();
        Game.Run(1);
        Assert.True(ButtonMap.Instance!.Showing);
        Assert.True(SeasonPassControl.isShownotice);
    }

    [Theory]
    [InlineData(600 + 59, 0)]
    [InlineData(600 + 60, 100)]
    public void The_last_gift_of_a_season_costs_its_price_twice(int points, int gems)
    {
        OpenSeason(points, true);
        var before = GameConstan.GetGem();
        var gift = SeasonPassControl.Instance!.GameObject.GetAll<LastGiftSSP>().Single();
        Press(gift.Slot);
        Press(gift.Slot);
        Assert.Equal(before + gems, GameConstan.GetGem());
        Assert.Equal(gems > 0, BoxRewardSSP.InstanceSSP != null);
        Assert.Null(BoxReward2020.Instance);
    }

    [Fact]
    public void A_new_tier_is_shown_by_itself_and_the_pass_can_be_left_meanwhile()
    {
        OpenSeason(11);
        SeasonPassControl.Instance!.Hide();
        PointSeasonPass.PlusPoint(2);
        Assert.True(UIMapHandle.CheckShowSSP());
        Game.Run(3);
        SeasonPassControl.Instance!.Hide();
        Game.Run(0.5);
        Assert.False(UIMapHandle.CheckShowSSP());
        UIController.Instance!.InitSSP();
        Game.Run(0.5);
        var coins = GameConstan.GetCoin();
        Press(Row(SeasonPassControl.Instance!, 1).Free);
        Assert.Equal(coins + 60, GameConstan.GetCoin());
    }

    // Three seasons of one player who hasn't come back for months.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_season_is_paid_by_its_own_points_once(bool hasPremium)
    {
        int[] points = [0, 24, 700];
        ConnectDB.LoadDataGame();
        GameSetting.GoTo(1);
        for (var id = 1; id <= points.Length; id++)
        {
            var season = DataManager.GetInstance().GetDataSeasonPass(id);
            (season.SSP_TIME_START, season.SSP_TIME_TO, season.SSP_POINT) = (In(-100 + 10 * id), In(-90 + 10 * id), points[id - 1]);
            season.NoteTaken(0, false);
            if (hasPremium && id == 2) season.SSP_PURCHASE = "OK";
        }
        Wallet.IDSSP = 3;
        var (coins, avatars) = (GameConstan.GetCoin(), Owned());
        ConnectDB.LoadDataGame();
        var free = ConnectDB.SeasonPassRewardData.Where(static tier => tier.Key > 0).Sum(static tier => tier.Value[1].GetValueOrDefault((int)REWARD_TYPE.Coins));
        Assert.Equal(coins + 60 + free + (hasPremium ? 500 + 150 : 0), GameConstan.GetCoin());
        Assert.Equal(avatars, Owned());
        coins = GameConstan.GetCoin();
        ConnectDB.LoadDataGame();
        Assert.Equal(coins, GameConstan.GetCoin());

        static int Owned() => Enumerable.Range(1, 40).Count(static id => Wallet.GetDataAvt(id).Length > 0);
    }

    [Fact]
    public void A_season_that_a_wrong_clock_has_ended_goes_on_and_pays_nothing_twice()
    {
        OpenSeason(30);
        var coins = GameConstan.GetCoin();
        Game.Time.UtcNow += TimeSpan.FromDays(60);
        ConnectDB.LoadDataGame();
        Assert.True(GameConstan.GetCoin() > coins);
        coins = GameConstan.GetCoin();
        Game.Time.UtcNow -= TimeSpan.FromDays(60);
        Begin();
        Season.SSP_POINT = 36;
        Game.Time.UtcNow += TimeSpan.FromDays(60);
        ConnectDB.LoadDataGame();
        Assert.Equal(coins + 80, GameConstan.GetCoin());
    }

    // What the screen before a level promises is what its win brings. The first two losses are those of the season, further ones take points from the bonus pass.
    [Theory]
    [InlineData(0, "", 2, 2)]
    [InlineData(1, "L", 2, 1)]
    [InlineData(3, "", 2, 2)]
    [InlineData(1, "LLL", 1, 0)]
    [InlineData(3, "LLLL", 0, 0)]
    [InlineData(0, "x3", 6, 6)]
    public void A_level_brings_what_it_has_promised(int stars, string before, int bonus, int season)
    {
        Open(level: 30, gate: 31, change: () =>
        {
            DataManager.GetInstance().SetLevelStage(1, 8, stars);
            Begin();
            Begin(ConnectDB.LoadFileJson("BonusPass"));
            (Season.SSP_TUTORIAL, Bonus.TUTORIAL, Bonus.OPENBONUSPASS) = ("OK", "OK", 1);
            if (before != "x3") return;
            (Bonus.LevelUnlockBonusPass, Season.SSP_POINT) = (15, 300);
            GameManage.ResultWinFirst();
        });
        foreach (var _ in before.Where(static play => play == 'L'))
        {
            Play();
            GameManage.Instance!.InitGameLose(1);
            Game.Load("SceneMap1");
            Game.Run(0.5);
        }
        var (bonusBefore, seasonBefore) = (Bonus.BONUSPASS_POINT, Season.SSP_POINT);
        Choose();
        var shown = GameLoop.Find<LevelScreen>()!;
        Assert.Equal((bonus > 0, season > 0), (shown.BNPGroup.ActiveSelf, shown.SSPGroup.ActiveSelf));
        Play();
        GameManage.Instance!.InitGameWin();
        Assert.Equal((bonus, season), (Bonus.BONUSPASS_POINT - bonusBefore, Season.SSP_POINT - seasonBefore));
        if (bonus > 0) Assert.Equal($"+{bonus}", shown.txtBNPoint.Text);
        if (season > 0) Assert.Equal($"+{season}", shown.txtSSpoint.Text);

        void Choose()
        {
            GameSetting.GoTo(1, 1);
            DragSelectLevel.Open(8, Math.Min(3, stars + 1));
            Game.Run(0.5);
        }

        void Play()
        {
            if (!IsLevelScreenOpen) Choose();
            Taps.Press(GameLoop.Find<LevelScreen>()!.btnPlay);
            Assert.True(Game.RunUntil(static () => GameSetting.isStartGame));
        }
    }

    private void OpenSeason(int points, bool hasPremium = false)
    {
        Open(level: 30, gate: 31, change: () =>
        {
            Begin();
            (Season.SSP_POINT, Season.SSP_TUTORIAL, Season.SSP_PURCHASE) = (points, "OK", hasPremium ? "OK" : "");
            ConnectDB.SetLevelSSPFirstPlay();
        });
        UIController.Instance!.InitSSP();
        Game.Run(2);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_sees_a_pass_for_the_first_time_takes_a_reward_with_the_first_tap_and_leaves_with_the_second(bool isSeason)
    {
        OpenMapWithBothPasses();
        var start = Clock.Time;
        Assert.True(isSeason ? UIMapHandle.CheckShowSSP() : UIMapHandle.CheckShowBonusPass());
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { IsSpeaking: true, Pointed: not null }, 2), "the cook lets the player wait");
        Game.Run(0.3);
        var coins = GameConstan.GetCoin();
        LessonPlayer.Tap();
        Game.Run(1);
        Assert.True(GameConstan.GetCoin() > coins, "the tap on the reward doesn't take it");
        PassScreen screen = isSeason ? SeasonPassControl.Instance! : BonusPassController.instance!;
        Taps.Press(PopupHands.CloseOf(screen));
        Game.Run(1);
        Assert.Equal((false, false), (screen.GameObject.ActiveInHierarchy, TutorialManage.Instance!.isTutorial));
        Assert.InRange(Clock.Time - start, 0, 5);
    }

    [Theory]
    [InlineData("Conversation")]
    [InlineData("Conversation/Face")]
    public void A_tap_on_the_cook_or_her_words_does_nothing_behind_her(string part)
    {
        OpenMapWithBothPasses();
        UIController.Instance!.InitBonusPass();
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { IsSpeaking: true }, 2));
        Game.Run(1);
        var open = UIController.Instance._parent.Children.Count(static popup => popup.ActiveSelf);
        var place = TutorialManage.Instance!.GameObject.Find(part)!;
        Game.Tap(place.ToCanvas(place.Rect.Center));
        Game.Run(1);
        Assert.Equal((open, false), (UIController.Instance._parent.Children.Count(static popup => popup.ActiveSelf), TutorialManage.Instance.isTutorial));
    }

    [Theory]
    [InlineData(600, "0/60")]
    [InlineData(630, "30/60")]
    [InlineData(660, "60/60")]
    public void The_way_to_the_last_gift_is_told_whole(int points, string told)
    {
        OpenSeason(points);
        Assert.Contains(SeasonPassControl.Instance!.GameObject.GetAll<Label>(), label => label.Text == told);
    }

    [Theory]
    [InlineData(10, true, "wood", 1)]
    [InlineData(20, false, "silver", 2)]
    [InlineData(30, true, "gold", 3)]
    public void The_chest_of_a_tier_is_the_one_that_opens(int tier, bool isPremium, string chest, int look)
    {
        OpenSeason(points: 600, hasPremium: true);
        var row = Row(SeasonPassControl.Instance!, tier);
        var slot = isPremium ? row.Buy : row.Free;
        Press(slot);
        Assert.Equal(($"ui/chest/{chest}_closed", look), (slot.Shown.Get<Image>()!.PictureName, BoxRewardSSP.InstanceSSP!.idAnim));
    }

    [Fact]
    public void A_season_brings_room_for_more_hearts()
    {
        OpenSeason(points: 72);
        (DataManager.GetInstance().GetCurrentSeasonPass().SSP_PURCHASE, var before) = ("OK", GameConstan.maxHeart);
        Press(Row(SeasonPassControl.Instance!, 6).Buy);
        Assert.Equal((5, 8, 8), (before, GameConstan.maxHeart, GameConstan.GetHeart()));
    }

    private void OpenMapWithBothPasses() => Open(level: 36, gate: 41, change: static () =>
    {
        Begin();
        Begin(ConnectDB.LoadFileJson("BonusPass"));
        Season.SSP_POINT = 2;
        ConnectDB.SetLevelSSPFirstPlay();
        SeasonPassControl.isUnlockNextLevel = true;
    });
}
