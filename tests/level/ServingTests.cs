using System.Numerics;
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
        Assert.Equal(Localization.Translate("Gameplay/First_tip"), Bar.Advice.Tip);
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
    public void As_many_ready_drinks_glow_as_are_wanted()
    {
        const int Drink = 1;
        Play(static () => ManageUpgrade.UpgradeRes(Drink, 1));
        var glasses = ManageRestarant.Instance!.ObjClockJuice;
        Assert.True(Game.RunUntil(() => glasses[0].isComplete && glasses[1].isComplete, 10));
        Assert.Equal(0, Glowing());
        Seat(30, Drink, Drink);
        Assert.Equal(2, Glowing());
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

    [Theory]
    [InlineData(1, 1, 0)]
    [InlineData(2, 1, 1)]
    [InlineData(3, 2, 1)]
    [InlineData(4, 2, 1)]
    public void All_orders_glow_for_which_equal_dishes_lie_ready(int dishes, int early, int late)
    {
        Play(static () => GameSetting.TIME_CUS = 60);
        GameSetting.calExtraTime = 10;
        var (first, second) = (Seat(30, 2, 2), Seat(35, 2));
        for (var i = 0; i < dishes; i++) Put(2, i);
        Game.Run(0.3);
        Assert.Equal((early, late), (Glowing(first.StatusObj.GameObject), Glowing(second.StatusObj.GameObject)));
        var plates = Level.lstStorage.Where(static plate => plate.GameObject.ActiveInHierarchy).ToList();
        Assert.Equal(Math.Min(dishes, plates.Count), plates.Take(dishes).Sum(static plate => Glowing(plate.GameObject)));

        static int Glowing(GameObject thing) => LightsBelow(thing).Count(static light => light.Alpha > 0);
    }

    [Fact]
    public void A_tap_serves_the_shortest_bar_and_a_drag_whoever_is_below_the_finger()
    {
        var (hurried, patient) = SeatAtBothEnds();
        var plate = Put(2);
        Taps.Press(plate.GameObject);
        Game.Step(2);
        Assert.Equal((0, 1, false), (hurried.ProductID.Count, patient.ProductID.Count, plate.isFull));

        hurried.ProductID.Add(2);
        Put(2);
        DragTo(patient);
        Assert.Equal((1, 0, false), (hurried.ProductID.Count, patient.ProductID.Count, plate.isFull));

        // Whoever is the only one gets it as soon as it is pressed.
        Put(2);
        Pointer.Press(plate.GameObject.Position);
        Game.Step();
        Assert.Equal((0, false), (hurried.ProductID.Count, plate.isFull));
    }

    [Theory]
    [InlineData("nobody", 0)]
    [InlineData("guest leaves", 0)]
    [InlineData("pause", 1)]
    [InlineData("served meanwhile", 0)]
    public void A_held_dish_is_never_lost(string what, int left)
    {
        var (hurried, patient) = SeatAtBothEnds();
        var plate = Put(2);
        Pointer.Press(plate.GameObject.Position);
        Game.Step();
        Pointer.Move(PlaceOf(patient));
        Game.Step(2);
        Assert.Equal((2, patient), (ManageRestarant.CarriedDish, ManageRestarant.CarriedTo(2)));
        switch (what)
        {
            case "nobody": Pointer.Move(Vector2.Zero); break;
            case "guest leaves": Level.lstBar.First(place => place.ObjCustomerCurrent == patient).ObjCustomerCurrent = null; break;
            case "pause": Bar.PauseGame(); break;
            case "served meanwhile": Level.ServeCustomer(2, plate.GameObject, null, plate, true, true, true, null); break;
        }
        Game.Step(2);
        Pointer.Release(Pointer.Position);
        Game.Step(3);
        Assert.Equal((0, left, left == 1), (ManageRestarant.CarriedDish, hurried.ProductID.Count, plate.isFull));
        Assert.True(plate._parentFood.ActiveSelf);
    }

    private (CustomerObject Hurried, CustomerObject Patient) SeatAtBothEnds()
    {
        Play(static () => GameSetting.TIME_CUS = 60);
        var guests = (Hurried: Seat(30, 2), Patient: Seat(50, 2));
        (guests.Hurried.GameObject.LocalPosition, guests.Patient.GameObject.LocalPosition) = (new Vector2(-530, -130), new Vector2(280, -130));
        Assert.True(Game.RunUntil(static () => Taps.CanPress(Level.lstStorage[0].GameObject), 3));
        return guests;
    }

    private void DragTo(CustomerObject guest)
    {
        var plate = Level.lstStorage[0].GameObject.Position;
        Game.Drag(plate, PlaceOf(guest) - plate);
        Game.Step();
    }

    private static Vector2 PlaceOf(CustomerObject guest) => guest.GameObject.Position + new Vector2(0, 200);

    private static StorageBase Put(int dish, int place = 0)
    {
        var plate = Level.lstStorage[place];
        plate.InitFoodStorage(dish);
        plate.isFull = true;
        return plate;
    }

    private static List<Image> LightsBelow(GameObject thing) => [.. thing.GetAll<Image>().Where(static image => image.PictureName == "ui/level/ready_light")];
}
