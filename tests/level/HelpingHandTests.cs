using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class HelpingHandTests
{
    [Theory]
    [InlineData(1, null, 0, 2, 1)]
    [InlineData(2, 13, 0, 2, 1, 10)]
    [InlineData(3, 13, 3, 6, 1, 10)]
    [InlineData(4, 12, 0, 2, 1, 10)]
    [InlineData(5, 6, 0, 2, 1, 10)]
    [InlineData(6, 14, 0, 2, 1, 10)]
    [InlineData(7, 7, 0, 3, 1, 2)]
    [InlineData(8, 5, 3, 18, 1, 22)]
    public void The_hand_serves_what_is_ready_in_every_kitchen(int restaurant, int? machine, int plate, int dish, params int[] portions)
    {
        using var kitchen = new AnyKitchen(restaurant);
        kitchen.ServeByHand(machine, plate, dish, portions);
    }

    [Fact]
    public void The_hand_serves_pizzas_from_the_oven_but_never_raw_ones()
    {
        using var kitchen = new AnyKitchen(8);
        kitchen.ServePizzaByHand();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_hand_leaves_the_player_time_to_finish_a_dish_for_the_less_patient_guest(bool isTopped)
    {
        using var kitchen = new AnyKitchen(3);
        kitchen.FinishForTheLessPatient(isTopped);
    }

    private sealed class AnyKitchen(int restaurant) : KitchenFixture(restaurant)
    {
        private Vector2[] Sizes => [.. Kitchen.LstItemClick.Select(static item => item.GameObject.LocalScale)];

        public void ServeByHand(int? machine, int plate, int dish, int[] portions)
        {
            Open();
            Put(plate, dish);
            if (machine is { } item) Tap(item);
            var guest = Seat([dish, .. portions]);
            Assert.True(HelpUntil(() => guest.ProductID.Count == 0, 20), $"dishes {string.Join(' ', guest.ProductID)} are left");

            // What nobody wants stays where it is, however long the hand is there.
            Put(plate, dish);
            Game.Run(1);
            var sizes = Sizes;
            Assert.False(HelpUntil(() => GameSetting.isItemRecebin || !Sizes.SequenceEqual(sizes), 20));
            Assert.True(Kitchen.lstStorage[plate].isFull);
        }

        public void ServePizzaByHand()
        {
            Open(2);
            foreach (var item in (int[])[6, 7, 8]) Tap(item);
            var (plate, oven) = (Kitchen.lstStorage[0], Station(1));
            var guest = Seat(3);
            Assert.False(HelpUntil(() => guest.ProductID.Count == 0, 5));
            Tap(plate.GameObject);
            Assert.True(HelpUntil(() => guest.ProductID.Count == 0, 20));
            Assert.False(oven.isNull);
        }

        public void FinishForTheLessPatient(bool isTopped)
        {
            const int Lobster = 6;
            const int LobsterWithLemon = 7;
            Open();
            var (arrived, waiting) = (Seat(Lobster), Seat(LobsterWithLemon));
            (arrived.StatusObj.TimeLest.timeTemp, waiting.StatusObj.TimeLest.timeTemp) = (15, 5);
            Put(3, Lobster);
            Assert.False(HelpUntil(() => arrived.ProductID.Count == 0, 1.5));
            if (isTopped) Put(3, LobsterWithLemon);
            Assert.True(HelpUntil(() => (isTopped ? waiting : arrived).ProductID.Count == 0, 2));
            Assert.Single((isTopped ? arrived : waiting).ProductID);
        }

        private void Put(int plate, int dish)
        {
            Kitchen.lstStorage[plate].InitFoodStorage(dish);
            Kitchen.lstStorage[plate].isFull = true;
        }

        // The bar over the kitchen calls the hand in every frame.
        private bool HelpUntil(Func<bool> done, double seconds) => Game.RunUntil(() =>
        {
            EventDispatcher.Instance.Dispatch(EventName.AutoServe, null);
            return done();
        }, seconds);
    }
}
