using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class DataKitchenLevelTests : CustomersFixture
{
    [Fact]
    public void Every_kind_of_food_is_cooked_ordered_and_served_in_a_level()
    {
        NoodleHouse.Add();
        Play(static () =>
        {
            GameSetting.GoTo(3, 9);
            Common.LoadFoodPrice(9);
        });
        var kitchen = Assert.IsType<RestaurantHandle>(ManageRestarant.Instance);
        var tea = kitchen.ObjClockJuice[0];
        Assert.True(Game.RunUntil(() => tea.LstCoffee[0] == 1, 20));
        var noodles = Seat(9, 1, 14);
        var rice = Seat(13, 12);
        foreach (var guest in new[] { noodles, rice }) Assert.All(guest.StatusObj._parentDish.Take(guest.ProductID.Count), AssertDrawn);

        Tap("shrimp pan", "egg pan", "steamer", "noodles", "rice");
        Game.Run(5);
        Tap("wok 1", "pot", "sprouts", "leek", "shrimps", "peas", "eggs");
        Tap("noodle plate 1", "rice plate 1", "tea machine", "dumplings");
        Assert.Empty(noodles.ProductID);
        Assert.Equal([12], rice.ProductID);
        Assert.Equal(4, GameSetting.Current_Dishes);
        // The way back shows what the restaurant cooks, too.
        Assert.NotNull(Templates.Create<LoadingNew>().GameObject.GetInChildren<RandomFoodLoading>()!.icon.Picture);
        Assert.Equal(Common.GetPriceRes(9) + Common.GetPriceRes(1) + Common.GetPriceRes(14) + Common.GetPriceRes(13), GameSetting.Coin_New_DW);
        Game.Run(3);

        void Tap(params string[] things)
        {
            foreach (var thing in things)
            {
                Taps.Press(kitchen.GameObject.GetAll<PressArea>().Single(area => area.GameObject.Name == thing).GameObject);
                Game.Step(2);
            }
        }
    }

    private static void AssertDrawn(GameObject place) => Assert.Contains(place.GetAll<Image>(), static layer => layer.GameObject.ActiveInHierarchy && layer.Picture != null);
}
