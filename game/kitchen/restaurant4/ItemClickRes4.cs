/*
 * Turns taps in the burger corner into kitchen steps, picked by TypePos. A dish is built in order:
 * a bun goes on a free plate, then meat from a grill turns that bun into a dish, then toppings
 * change it further. Drinks and fries are served straight from their stations. Meat that finds no
 * bun stays where it is, and events show or remove a hand that points at the right buns.
 */
namespace Talmoria;

/// <summary>Everything in the burger corner that answers a tap.</summary>
public sealed class ItemClickRes4 : ItemClickBase
{
    /// <summary>
    /// The grill and bun numbers are positions in the kitchen's item list, not dish numbers.
    /// </summary>
    private const int FirstBurgerGrill = 0;
    private const int FirstHotDogGrill = 3;
    private const int BurgerBunItem = 13;
    private const int HotDogBunItem = 14;

    /// <summary>
    /// Plates run the other way round from grills: hot dogs have the plates from 0, burgers those
    /// from 3.
    /// </summary>
    private const int FirstHotDogPlate = 0;
    private const int FirstBurgerPlate = 3;

    /// <summary>
    /// 0 and -1 stand for bare buns on a plate. StorageRes4.InitFoodStorage draws exactly these
    /// values, so both places must change together.
    /// </summary>
    private const int BurgerBun = 0;
    private const int HotDogBun = -1;
    private const int Fries = 10;

    /// <summary>
    /// Maps what lies on the plate to what it becomes: bun 0 turns into dish 2, the plain burger.
    /// Sausage does the same from -1 to 6.
    /// </summary>
    private static readonly ToppingMap Patty = new((BurgerBun, 2));
    private static readonly ToppingMap Lettuce = Recipes.Topping(4, 9);
    private static readonly ToppingMap Tomato = Recipes.Topping(4, 8);
    private static readonly ToppingMap Sausage = new((HotDogBun, 6));
    private static readonly ToppingMap Cucumber = Recipes.Topping(4, 12);
    private static readonly ToppingMap Ketchup = Recipes.Topping(4, 13);

    /// <summary>
    /// Read anew on each use, so a changed upgrade counts from the next tap on.
    /// </summary>
    private static int BurgerPlates => GameSetting.Res4_PlateBurger_Up;

    private static int HotDogPlates => GameSetting.Res4_PlateHotdog_Up;

    /// <summary>
    /// Only the juice and fries positions can report a dish; the others give 0.
    /// </summary>
    public override int ReadyDish => TypePos switch
    {
        TypeMovePos.POINT9 => this.ReadyDrink(GameSetting.Res4_JuiceMachine_Up),
        TypeMovePos.POINT11 => TapVerbs.ReadyPortion(_clock, GameSetting.Res4_PotoFryer_Up, Fries),
        _ => 0,
    };

    public override void RestaurantAction()
    {
        base.RestaurantAction();
        switch (TypePos)
        {
            // Works only while PAN1 to PAN6 are consecutive in the enum: the first three are
            // burger grills, the next three hot dog grills.
            case >= TypeMovePos.PAN1 and <= TypeMovePos.PAN3: this.TapPan(GetBurger); break;
            case >= TypeMovePos.PAN4 and <= TypeMovePos.PAN6: this.TapPan(GetHotDog); break;
            case TypeMovePos.POINT1: CheckPanBurger(); break;
            case TypeMovePos.POINT2: PutBun(BurgerBun, FirstBurgerPlate, BurgerPlates); break;
            case TypeMovePos.POINT3: TapVerbs.TapTopping(Lettuce); break;
            case TypeMovePos.POINT4: TapVerbs.TapTopping(Tomato); break;
            case TypeMovePos.POINT5: CheckPanHotDog(); break;
            case TypeMovePos.POINT6: PutBun(HotDogBun, FirstHotDogPlate, HotDogPlates); break;
            case TypeMovePos.POINT7: TapVerbs.TapTopping(Cucumber); break;
            case TypeMovePos.POINT8: TapVerbs.TapTopping(Ketchup); break;
            case TypeMovePos.POINT9: this.ServeDrink(GameSetting.Res4_JuiceMachine_Up); break;
            case TypeMovePos.POINT10: TapVerbs.TapMachine(_clock); break;
            case TypeMovePos.POINT11: TapVerbs.ServePortion(_clock, GameSetting.Res4_PotoFryer_Up, Fries); break;
        }
    }

    private static void CheckPanBurger() => TapVerbs.TapRaw(FirstBurgerGrill, GameSetting.Res4_BurgerPan_Up);

    private static void CheckPanHotDog() => TapVerbs.TapRaw(FirstHotDogGrill, GameSetting.Res4_HotdogPan_Up);

    private void PutBun(int bun, int firstPlate, int inUse)
    {
        AudioManage.instance.PlayGetPlate();
        // The hand is removed only if the bun really reached a plate; with the plates full just
        // the sound is heard.
        if (this.MoveToPlate(firstPlate, inUse, bun)) EventDispatcher.Instance.Dispatch(EventName.DestroyHandError, 0);
    }

    private void GetBurger() => FillBun(Patty, FirstBurgerPlate, BurgerPlates, BurgerBunItem);

    private void GetHotDog() => FillBun(Sausage, FirstHotDogPlate, HotDogPlates, HotDogBunItem);

    // Meat needs a bun on a plate. Without one it stays on the grill, and a hand points at the buns if there is room for one.
    private void FillBun(ToppingMap meat, int firstPlate, int inUse, int buns)
    {
        if (this.MoveOntoDish(meat, firstPlate, inUse)) return;
        // With two burger plates in use, Skip(3).Take(2) looks at plates 3 and 4. If either is
        // free, the hand points at item 13; if both are full, a bun couldn't be placed, so there
        // is no hint.
        if (ManageRestarant.Plates.Skip(firstPlate).Take(inUse).Any(static plate => !plate.isFull)) EventDispatcher.Instance.Dispatch(EventName.SetHandError, (buns, false, 0));
    }
}
