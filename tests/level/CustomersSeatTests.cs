using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class CustomersSeatTests : CustomersFixture
{
    [Fact]
    public void Guests_take_the_best_free_place_from_its_side_and_leave_to_that_side()
    {
        Play();
        var guests = new List<CustomerObject>();
        foreach (var (place, x, side) in new[] { (1, -260, -1), (2, 10, 1), (0, -530, -1), (3, 280, 1) })
        {
            var guest = LetIn(2);
            guests.Add(guest);
            Assert.Equal(new Vector2(880 * side, -130), guest.GameObject.LocalPosition);
            Assert.True(Level.lstBar[place].IsLock);
            Assert.True(Game.RunUntil(() => guest.isOrder, 5));
            Assert.Equal(new Vector2(x, -130), guest.GameObject.LocalPosition);
            Assert.Same(guest, Level.lstBar[place].ObjCustomerCurrent);
            Assert.True(guest.StatusPopup.ActiveInHierarchy);
        }
        foreach (var (index, place, end) in new[] { (1, 2, 800), (0, 1, -800) })
        {
            guests[index].ExitTimeLest(true);
            Assert.False(Level.lstBar[place].IsLock);
            Assert.False(guests[index].StatusPopup.ActiveInHierarchy);
            var last = Vector2.Zero;
            Assert.True(Game.RunUntil(() =>
            {
                if (guests[index].isActive) last = guests[index].GameObject.LocalPosition;
                return !guests[index].isActive;
            }, 5));
            Assert.InRange(Vector2.Distance(last, new Vector2(end, -130)), 0, 6);
            Assert.DoesNotContain(guests[index], GameSetting.LstCustomerCreate);
            var next = LetIn(2);
            Assert.True(Game.RunUntil(() => next.isOrder, 5));
            Assert.Same(next, Level.lstBar[place].ObjCustomerCurrent);
        }
    }

    [Theory]
    [InlineData(1, 0, new[] { 200, 201, 202, 203, 204, 205, 206, 178, 150, 122 })]
    [InlineData(1, 3, new[] { 219, 218, 217, 216, 215, 214, 213, 185, 157, 129, 130 })]
    [InlineData(6, 2, new[] { 200, 201, 202, 203, 204, 205, 177, 149, 121, 120, 119, 118 })]
    [InlineData(5, 0, new[] { 200, 201, 202, 203, 204, 176, 148, 120, 121, 122 })]
    public void From_the_street_guests_walk_from_node_to_node_through_the_door(int restaurant, int before, int[] way)
    {
        Play();
        GameSetting._modeMoveCus = ModeMove.MOVE_OUTDOOR;
        GameSetting.GoTo(GameSetting.IDWorldMap, restaurant);
        for (var i = 0; i < before; i++) LetIn(2);
        var guest = LetIn(2);
        var (walked, size) = (new List<int>(), guest.GameObject.LocalScale.X);
        Assert.Equal(0.5f, size);
        Assert.True(Game.RunUntil(() =>
        {
            if (walked.LastOrDefault() != guest.currentPos) walked.Add(guest.currentPos);
            Assert.Equal(guest.isOrder ? "order" : "walk", guest.ObjSkeleton.Animation);
            if (walked.Count == 3) HoldShortly();
            return guest.isOrder;
        }, 6));
        Assert.Equal(way, walked);
        Game.Run(0.1);
        Assert.Equal(1, guest.GameObject.LocalScale.X);
        Assert.Same(guest, Level.lstBar[guest.IndexLine].ObjCustomerCurrent);
        Assert.Equal(-130, guest.GameObject.LocalPosition.Y);
    }

    [Fact]
    public void A_guest_without_an_order_goes_at_once()
    {
        Play();
        var guest = LetIn();
        Assert.True(Game.RunUntil(() => guest.isLeave, 5));
        Assert.False(GameSetting.isHungry);
        Assert.DoesNotContain(Level.lstBar, static place => place.IsLock);
    }

    [Fact]
    public void Whoever_leaves_hungry_looks_angry_to_the_end_and_nobody_steps_into_her_before_she_goes()
    {
        Play();
        var angry = Seat(2);
        angry.StatusObj.TimeLest.timeTemp = 0;
        angry.LeaveHungry();
        var next = LetIn(2);
        next.GameObject.LocalPosition = angry.GameObject.LocalPosition - new Vector2(200, 0);
        Game.Run(0.9);
        Assert.InRange(angry.GameObject.LocalPosition.X - next.GameObject.LocalPosition.X, 150, 200);
        Assert.True(Game.RunUntil(() =>
        {
            if (angry.isActive) Assert.Equal("angry", angry.ObjSkeleton.Animation);
            return !angry.isActive;
        }, 5));
        Assert.True(Game.RunUntil(() => next.isOrder, 2));
    }

    private void HoldShortly()
    {
        GameSetting.OnPauseGame();
        Game.Step(2);
        GameSetting.UnPauseGame();
    }
}
