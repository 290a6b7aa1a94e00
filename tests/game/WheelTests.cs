using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class WheelTests : PopupFixture
{
    private const int Segments = 8;

    private static readonly DateTime Morning = new(2030, 5, 6, 9, 0, 0, DateTimeKind.Utc);

    private static SpinWheel Wheel => SpinWheel.Instance!;

    // What stands on the button.
    private static string Price => string.Concat(Wheel.GameObject.GetAll<Button>().Single(static button => button.Name == "wide_green").GameObject.GetAll<Label>().Where(static label => label.GameObject.ActiveInHierarchy).Select(static label => label.Text));

    private static (int Coins, int Gems, int Boosters, TimeSpan Hearts) Owned => (GameConstan.GetCoin(), GameConstan.GetGem(), DataManager.GetInstance().m_DataCurrency.TotalBoost(), ManagerHeart.Instance!.Left);

    [Fact]
    public void What_stands_below_the_pointer_is_what_the_player_gets()
    {
        GameData.OnSetLevelUnlock(1, 30);
        GameConstan.AddGem("", "", "", 5000, false);
        Open();
        var seen = new HashSet<(REWARD_TYPE, int)>();
        for (var spin = 0; seen.Count < Segments && spin < 400; spin++)
        {
            var gems = GameConstan.GetGem();
            var price = Price == $"{Common.SpinWheelGems}" ? Common.SpinWheelGems : 0;
            Turn();
            var (type, quantity) = Wheel.Reward;
            seen.Add((type, quantity));
            var spoke = Wheel.GameObject.Find("wheel")!.Children.MaxBy(static spoke => spoke.GetInChildren<Image>()!.GameObject.Position.Y)!;
            Assert.Equal(RewardPictures.Of((int)type), spoke.GetInChildren<Image>()!.PictureName);
            Assert.Contains(spoke.GetAll<Label>(), label => label.Text.TrimEnd('m') == $"{quantity}");
            Assert.Equal(gems - price + (type == REWARD_TYPE.Gems ? quantity : 0), GameConstan.GetGem());
            Claim();
        }
        Assert.Equal(Segments, seen.Count);
    }

    private void Open()
    {
        Popups.InitPopupSpinWheel();
        Game.Run(1);
    }

    private void Turn()
    {
        Wheel.ClickSpin();
        Assert.True(Game.RunUntil(static () => GameLoop.Find<SpinPrize>() != null, 10));
        Game.Run(1);
    }

    private void Claim()
    {
        GameLoop.Find<SpinPrize>()!.Clam();
        Assert.True(Game.RunUntil(static () => GameLoop.Find<SpinPrize>() == null, 5));
    }
}
