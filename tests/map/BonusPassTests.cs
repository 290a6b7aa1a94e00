using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Weeks with the bonus pass.</summary>
public sealed class BonusPassTests : PassFixture
{
    // Eight points for each of the first tiers, 24 for each of the last seven.
    [Theory]
    [InlineData(0, 1)]
    [InlineData(7, 1)]
    [InlineData(8, 2)]
    [InlineData(31, 4)]
    [InlineData(279, 21)]
    [InlineData(280, 21)]
    [InlineData(281, 22)]
    public void Points_of_the_bonus_pass_open_its_tiers(int points, int level)
    {
        OpenBonus(points);
        Assert.Equal(level, BonusPassController.Level);
        Assert.Equal(level, Bonus.LevelUnlockBonusPass);
        Assert.True(Game.RunUntil(static () =>
        {
            BonusPassController.instance?.Hide();
            return BonusPassController.instance == null;
        }, 15));
        Assert.False(UIMapHandle.CheckShowBonusPass());
    }

    [Fact]
    public void Premium_of_the_bonus_pass_opens_its_rewards_and_its_last_gift()
    {
        OpenBonus(281);
        Game.Run(12);
        var screen = BonusPassController.instance!;
        var gems = GameConstan.GetGem();
        Press(Row(screen, 0).Buy);
        GameLoop.Find<IAPBonusPass>()!.ClickBuy();
        Game.Run(10);
        Press(Row(screen, 0).Buy);
        Assert.Equal(gems + 10, GameConstan.GetGem());
        Assert.True(Game.RunUntil(static () => BoxReward2020.Instance?.GameObject.Find("Tap") is { } tap && Taps.CanPress(tap), 10));
        Assert.Equal(
            ("ui/chest/silver_closed", "ui/chest/chest_silver"),
            (Row(screen, 0).Buy.Shown.Get<Image>()!.PictureName, BoxReward2020.Instance!.GameObject.Find("Floor/Chest")!.Get<Rig>()!.DataName));
        Taps.Press(BoxReward2020.Instance!.GameObject.Find("Tap")!);
        Game.Run(3);
        Press(screen.GameObject.GetAll<LastGiftBonusPass>().Single().Slot);
        Assert.Equal(gems + 10 + 30, GameConstan.GetGem());
    }

    [Theory]
    [InlineData("")]
    [InlineData("[]")]
    [InlineData("""{"0":{"ID":0}}""")]
    public void A_bonus_pass_that_cant_be_played_doesnt_begin(string tiers)
    {
        ConnectDB.LoadDataGame();
        Begin(tiers);
        Assert.Equal(TimeSpan.Zero, BonusPassController.Left);
    }

    [Fact]
    public void The_bonus_pass_can_be_closed_while_a_new_tier_is_shown()
    {
        OpenBonus(9);
        Taps.Press(PopupHands.CloseOf(BonusPassController.instance!));
        Game.Run(1);
        Assert.Null(BonusPassController.instance);
        UIController.Instance!.InitBonusPass();
        Game.Run(1);
        Assert.NotNull(BonusPassController.instance);
        var reports = ((RecordedAnalytics)Services.Analytics).Events.Where(static report => report.Parameters.Any(static value => $"{value.Value}" == "BONUS_PASS"))
            .Select(static report => report.Name);
        Assert.Equal(["IAP_POPUP_SHOW", "IAP_POPUP_CLOSE", "IAP_POPUP_SHOW"], reports);
    }

    [Fact]
    public void A_tap_beside_everything_hurries_the_way_to_a_new_tier()
    {
        OpenBonus(9);
        Game.Tap(new Vector2(-630, -350));
        Assert.True(Clock.Haste > 1);
        Game.Run(1);
        Assert.Equal(1, Clock.Haste);
        Assert.True(Row(BonusPassController.instance!, 1).Free.GameObject.GetAll<Button>().Last().GameObject.ActiveInHierarchy);
    }

    private void OpenBonus(int points)
    {
        Open(level: 30, gate: 31, change: () =>
        {
            Begin(ConnectDB.LoadFileJson("BonusPass"));
            (Bonus.BONUSPASS_POINT, Bonus.TUTORIAL, Bonus.TUTORIAL_BUY) = (points, "OK", "OK");
        });
        Assert.True(UIMapHandle.CheckShowBonusPass());
        Game.Run(2);
    }
}
