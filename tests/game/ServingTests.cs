using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Who gets a dish that several guests want.</summary>
public sealed class ServingTests : TopBarFixture
{
    [Theory]
    [InlineData(30, 33, true)]
    [InlineData(33, 30, false)]
    public void The_shortest_bar_gets_it_whatever_else_is_missing(float hungry, float nearlyDone, bool isHungryFirst)
    {
        Play(static () => GameSetting.TIME_CUS = 60);
        var (wantsTwo, wantsOne) = (Seat(hungry, 2, 3), Seat(nearlyDone, 2));
        Game.Step(2);
        Level.ServeCustomer(2, Level.GameObject, null, null, true, true, true, null);
        Assert.Equal((isHungryFirst, !isHungryFirst), (wantsTwo.ProductID.Count == 1, wantsOne.ProductID.Count == 0));
        Game.Run(0.5);
        Assert.Equal(Localization.Translate("Gameplay/First_tip"), Bar.Tip);
    }

    [Fact]
    public void What_lies_ready_glows_in_the_order_to_which_a_tap_brings_it()
    {
        Play(static () => GameSetting.TIME_CUS = 60);
        var (early, late) = (Seat(30, 2, 3), Seat(50, 3, 2));
        var plate = Level.lstStorage[0];
        Assert.Equal((-1, -1), Glowing());
        Put(2);
        Assert.Equal((0, -1), Glowing());
        late.StatusObj.TimeLest.timeTemp = 10;
        Assert.Equal((-1, 1), Glowing());

        // A topping makes it another dish.
        Put(3);
        Assert.Equal((-1, 0), Glowing());
        plate.OnClickServe();
        Assert.Equal([2], late.ProductID);
        Assert.Equal((-1, -1), Glowing());
        Put(3);
        Assert.Equal((1, -1), Glowing());

        void Put(int dish)
        {
            plate.InitFoodStorage(dish);
            plate.isFull = true;
        }

        (int, int) Glowing()
        {
            Game.Run(0.3);
            var places = (PlaceOf(early), PlaceOf(late));
            Assert.Equal(places != (-1, -1), LightsBelow(plate.GameObject) is [{ Alpha: > 0 }]);
            return places;
        }

        static int PlaceOf(CustomerObject guest) => LightsBelow(guest.StatusObj.GameObject).FindIndex(static light => light.Alpha > 0);
    }

    [Fact]
    public void Of_the_ready_drinks_one_glows_while_somebody_wants_it()
    {
        const int Drink = 1;
        Play(static () => ManageUpgrade.UpgradeRes(Drink, 1));
        var glasses = ManageRestarant.Instance!.ObjClockJuice;
        Assert.True(Game.RunUntil(() => glasses[0].isComplete && glasses[1].isComplete, 10));
        Assert.Equal(0, Glowing());
        Seat(30, Drink, Drink);
        Assert.Equal(1, Glowing());
        ServeDrink();
        Assert.Equal(1, Glowing());
        ServeDrink();
        Assert.Equal(0, Glowing());

        static void ServeDrink() => Level.ServeCustomer(Drink, Level.GameObject, null, null, true, true, true, null);

        int Glowing()
        {
            Game.Run(0.3);
            return glasses.Sum(static glass => LightsBelow(glass.GameObject.Parent!).Count(static light => light.Alpha > 0));
        }
    }

    private static List<Image> LightsBelow(GameObject thing) => [.. thing.GetAll<Image>().Where(static image => image.PictureName == "ui/level/ready_light")];
}
