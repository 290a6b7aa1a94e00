/*
 * Plays kitchens to check that boosters keep to their rules and that appliances react to the
 * player. The booster tests let a level settle with WaitForKitchen and then trigger items directly
 * through Act, with no pointer involved. The machine and pan tests open a House instead, a kitchen
 * of a chosen restaurant, and tap its objects, because there the visible or audible answer to the
 * tap is what counts.
 */
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Boosters and kitchens that keep their promises.</summary>
public sealed class BoosterRuleTests : TopBarFixture
{
    [Fact]
    public void A_restart_ends_fast_cooking()
    {
        Open(15, static () =>
        {
            DataManager.GetInstance().SetTutorial(BaseTutorial.Key, 1);
            (GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.Condition_Level, GameSetting._timeDelayInitCus) = (0, 20, 0, 1000);
            // Fast cooking is on before the level starts, so the restart below has something to
            // end.
            GameSetting.isUsingFaskcook = true;
        });
        WaitForKitchen();
        Act(TypeMovePos.POINT1);
        Game.Run(1.5);
        Tap(Bar.ButtonPause.GameObject);
        Game.Run(0.6);
        // Kept so that the wait below can tell the new level from this one; a check for any level
        // would pass at once, before the restart has happened.
        var old = GameManage.Instance;
        Tap(GameLoop.Find<PauseGameControll>()!.GameObject.GetAll<Button>().First(static button => button.Name == "replay").GameObject);
        Assert.True(Game.RunUntil(() => GameManage.Instance is { } level && level != old, 10));
        WaitForKitchen();
        Assert.False(GameSetting.isUsingFaskcook);
        Act(TypeMovePos.POINT1);
        var began = Clock.Time;
        Assert.True(Game.RunUntil(() => Item(TypeMovePos.PAN1)._clock!.isComplete, 20));
        Assert.InRange(Clock.Time - began, Common.Res2_TimeCookEgg - 0.1, Common.Res2_TimeCookEgg + 0.1);
        // Guards the range check above: with a cook time near 0.1 even instant cooking would pass,
        // while above 2 the margin of 0.1 only lets the normal speed through.
        Assert.True(Common.Res2_TimeCookEgg > 2);
    }

    [Fact]
    public void No_burn_saves_food_that_is_ready_already()
    {
        Play();
        WaitForKitchen();
        Wallet.AddBooster(BOOST_TYPE.BOOST1, 1, "", "");
        Act(TypeMovePos.POINT1);
        var oven = Item(TypeMovePos.PAN1)._clock!;
        // The booster must come after the food is done, as that is the case under test; used
        // earlier, it would only show that cooking food is protected.
        Assert.True(Game.RunUntil(() => oven.isComplete, 20));
        Tap(Bar.ButtonPause.GameObject);
        Game.Run(0.6);
        var pause = GameLoop.Find<PauseGameControll>()!;
        // This only chooses the booster. It is taken from the wallet and switched on when the game
        // continues, hence the count of 0 afterwards.
        pause.OnclickBoost1();
        pause.ContinusGame();
        Assert.Equal((true, 0), (GameSetting.isNofire, Wallet.GetBooster(BOOST_TYPE.BOOST1)));
        Game.Run(30);
        Assert.False(oven.Burn || GameSetting.isItemFire);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_order_counts_once_however_its_dishes_come(bool byHand)
    {
        Play(() =>
        {
            GameSetting.useBoost26 = byHand;
            DataManager.GetInstance().SetTutorial("TUTORIAL_BOOST_4", 1);
        });
        Wallet.AddBooster(BOOST_TYPE.BOOST4, 1, "", "");
        var guest = Seat(30, 2, 3);
        (guest.randomType, guest.MoveTarget) = (2, Target.GOTOBAR);
        // Plate 0 gets dish 2 and plate 1 gets dish 3, which matches the two dishes the guest asks
        // for. With byHand false the loop doesn't run and the booster has to serve them.
        for (var plate = 0; byHand && plate < 2; plate++)
        {
            Level.lstStorage[plate].InitFoodStorage(2 + plate);
            Level.lstStorage[plate].isFull = true;
        }
        if (!byHand) Boosters.UsingBoost4();
        Game.Run(5);
        Assert.Empty(guest.ProductID);
        // Two dishes were handed over but they belong to one order, so the score is 1 and not 2.
        Assert.Equal(1, DataManager.GetInstance().GetDataAchievement().GetScoreAchiment(AchievementId.Orders));
    }

    [Theory]
    [InlineData(1, "machine1", "Song")]
    [InlineData(3, "machine", "lv1-active")]
    public void Machines_move_while_they_work(int restaurant, string name, string animation)
    {
        using var house = new House(restaurant);
        Assert.Equal(animation, house.AnimationAtWork(name, restaurant == 1 ? TypeMovePos.POINT1 : TypeMovePos.POINT7));
    }

    [Fact]
    public void A_tap_on_a_pan_is_heard()
    {
        using var house = new House(7);
        Assert.True(house.Hears(TypeMovePos.PAN1));
    }

    private static ItemClickBase Item(TypeMovePos kind) => Level.LstItemClick.First(item => item.TypePos == kind);

    private static void Act(TypeMovePos kind) => Item(kind).RestaurantAction();

    private void WaitForKitchen()
    {
        GameSetting._timeDelayInitCus = 1000;
        // A pause button that can be pressed is the sign that nothing covers the kitchen any more.
        Assert.True(Game.RunUntil(static () => Taps.CanPress(Bar.ButtonPause.GameObject), 12));
        Game.Run(1.2);
    }

    private sealed class House(int restaurant) : KitchenFixture(restaurant)
    {
        public string AnimationAtWork(string machine, TypeMovePos tapped)
        {
            Open();
            // POINT7 gives nothing to see until its first clock is done and a guest is seated, so
            // both come before the tap.
            if (tapped == TypeMovePos.POINT7)
            {
                WaitFor(Item(tapped).Lstclock[0]);
                Seat(1);
            }
            Tap(Item(tapped).GameObject);
            Game.Run(2.5);
            return Kitchen.GameObject.GetAll<Rig>().First(rig => rig.GameObject.Name == machine).Animation;
        }

        public bool Hears(TypeMovePos tapped)
        {
            Open();
            // Wait for silence first, or a sound left over from the opening would be taken for the
            // answer to the tap.
            Assert.True(Game.RunUntil(static () => !AudioManage.instance._sound.IsPlaying, 10));
            Tap(Item(tapped).GameObject);
            return AudioManage.instance._sound.IsPlaying;
        }

        private ItemClickBase Item(TypeMovePos kind) => Kitchen.LstItemClick.First(item => item.TypePos == kind);
    }
}
