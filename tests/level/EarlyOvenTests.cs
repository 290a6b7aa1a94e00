using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>The ovens, pans and pots of all kitchens remember a tap that comes a moment too early.</summary>
public sealed class EarlyOvenTests
{
    [Theory]
    [InlineData(1, 2)]
    [InlineData(2, 2)]
    [InlineData(3, 2)]
    [InlineData(4, 2, 0)]
    [InlineData(5, 2)]
    [InlineData(6, 2)]
    [InlineData(7, 3)]
    [InlineData(8, 2)]
    public void An_oven_gives_its_food_as_soon_as_it_is_ready(int restaurant, int dish, int? onPlate = null)
    {
        using var kitchen = new AnyKitchen(restaurant);
        kitchen.TapTooEarly(dish, onPlate);
    }

    private sealed class AnyKitchen(int restaurant) : KitchenFixture(restaurant)
    {
        public void TapTooEarly(int dish, int? onPlate)
        {
            Open();
            var pan = Kitchen.LstItemClick.Find(static item => item.TypePos == TypeMovePos.PAN1)!;
            var oven = pan._clock!;
            var guest = Seat(dish);
            foreach (var plate in Kitchen.lstStorage.Where(_ => onPlate != null)) (plate.IDFood, plate.isFull) = (onPlate!.Value, true);
            if (oven is ClockRes8 pizza) pizza.ConfigFood.SetFood(DishNumber.ToPicture(dish));
            oven.GameObject.SetActive(true);
            Assert.True(Game.RunUntil(() => oven.IsAlmostReady, 30));
            Tap(pan.GameObject);
            Assert.True(oven.isNull);
            Game.Run(1.1);
            Assert.False(oven.isNull || GameSetting.isItemRecebin);
            Assert.True(Dishes.Contains(dish) || guest.ProductID.Count == 0);
        }
    }
}
