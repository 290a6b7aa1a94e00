/*
 * Turns a tap in restaurant 6 into its kitchen action, chosen by TypePos in RestaurantAction. Raw
 * bread and eggs go to a pan, a tap on the pan moves them to a plate, and the topping positions
 * change a dish through a ToppingMap. Cakes are served from their plates and ham is taken from the
 * portions of its stand. The last two work on state shared with the clock: isComplete, and for ham
 * also LstCoffee and FriedFood.
 */
namespace Talmoria;

/// <summary>Everything in the bakery that answers a tap.</summary>
public sealed class ItemClickRes6 : ItemClickBase
{
    /// <summary>
    /// Plates share one list: bread starts at 0, eggs at 3 and cakes at 6, so bread and eggs have
    /// room for three plates each before they run into the next group.
    /// </summary>
    public const int FirstCakePlate = 6;
    public const int Cake = 10;

    /// <summary>
    /// Grills start at 8 and egg pans at 11, so there is room for three grills. The first index
    /// goes to TapRaw together with the level of the pans.
    /// </summary>
    private const int FirstBreadGrill = 8;
    private const int FirstEggPan = 11;
    private const int FirstBreadPlate = 0;
    private const int FirstEggPlate = 3;
    private const int Bread = 2;
    private const int Egg = 6;

    private static readonly ToppingMap Cheese = Recipes.Topping(6, 13);
    private static readonly ToppingMap Ham = Recipes.Topping(6, 14);
    private static readonly ToppingMap Olives = Recipes.Topping(6, 10);
    private static readonly ToppingMap Tomatoes = Recipes.Topping(6, 11);
    private static readonly ToppingMap StrawberryCream = Recipes.Topping(6, 16);
    private static readonly ToppingMap Chocolate = Recipes.Topping(6, 17);

    /// <summary>
    /// Only the drink position reports a dish; the others answer 0.
    /// </summary>
    public override int ReadyDish => TypePos == TypeMovePos.POINT7 ? this.ReadyDrink(GameSetting.Res6_JuiceMachine_Up) : 0;

    /// <summary>
    /// A position without a case gets the base action alone.
    /// </summary>
    public override void RestaurantAction()
    {
        base.RestaurantAction();
        switch (TypePos)
        {
            case >= TypeMovePos.PAN1 and <= TypeMovePos.PAN3: this.TapPan(GetBread); break;
            case >= TypeMovePos.PAN4 and <= TypeMovePos.PAN6: this.TapPan(GetEgg); break;
            case TypeMovePos.POINT1: CheckPanBread(); break;
            case TypeMovePos.POINT2: TapVerbs.TapTopping(Cheese); break;
            case TypeMovePos.POINT3 or TypeMovePos.POINT9: TapVerbs.TapMachine(_clock); break;
            case TypeMovePos.POINT4: CheckPanEgg(); break;
            case TypeMovePos.POINT5: TapVerbs.TapTopping(Olives); break;
            case TypeMovePos.POINT6: TapVerbs.TapTopping(Tomatoes); break;
            case TypeMovePos.POINT7: this.ServeDrink(GameSetting.Res6_JuiceMachine_Up); break;
            case TypeMovePos.POINT10: ServeCake(); break;
            case TypeMovePos.POINT11: PutHamOnBread(); break;
            case TypeMovePos.POINT12: AddToCake(StrawberryCream); break;
            case TypeMovePos.POINT13: AddToCake(Chocolate); break;
        }
    }

    private static void CheckPanBread() => TapVerbs.TapRaw(FirstBreadGrill, GameSetting.Res6_BreadPan_Up);

    private static void CheckPanEgg() => TapVerbs.TapRaw(FirstEggPan, GameSetting.Res6_EggPan_Up);

    /// <summary>
    /// The sound comes before the topping is tried, so it does not depend on a cake taking it.
    /// </summary>
    private static void AddToCake(ToppingMap topping)
    {
        AudioManage.instance.PlayGetGlass();
        TapVerbs.AddTopping(topping);
    }

    private void GetBread() => this.MoveToPlate(FirstBreadPlate, GameSetting.Res6_PlateBread_Up, Bread);

    private void GetEgg() => this.MoveToPlate(FirstEggPlate, GameSetting.Res6_PlateEgg_Up, Egg);

    /// <summary>Offers the first cake without anything on it to the guests.</summary>
    private void ServeCake()
    {
        // Looks only at as many cake plates as the oven level gives. A cake with cream or
        // chocolate has number 11 or 12 and is passed over.
        var plate = ManageRestarant.Plates.Skip(FirstCakePlate).Take(GameSetting.Res6_CakeMachine_Up).FirstOrDefault(static plate => plate.IDFood == Cake);
        if (plate == null)
        {
            TapVerbs.WaitFor(_clock!);
            return;
        }
        // Emptying the plate and resetting the clock stand in the callback, so the cake stays on
        // its plate until Serve runs it.
        TapVerbs.Serve(Cake, plate._parentFood, () =>
        {
            plate.ServerDone();
            _clock!.isComplete = false;
            AudioManage.instance.PlayGetDrink();
        });
    }

    /// <summary>Takes the first portion that is cut, if there is a bread for it.</summary>
    private void PutHamOnBread()
    {
        // A 1 marks a portion that is there and a 0 one that is taken. With 0, 1, 1 the slot is 1,
        // and the list ends as 0, 0, 1; without any 1 the slot is -1.
        var slot = _clock!.LstCoffee.IndexOf(1);
        if (slot < 0) TapVerbs.WaitFor(_clock);
        // The slot is tested first so that no bread gets ham that isn't there. TapTopping must
        // succeed before the portion is removed, else the ham stays on the stand.
        if (slot < 0 || !TapVerbs.TapTopping(Ham)) return;
        _clock.LstCoffee[slot] = 0;
        _clock.FriedFood[slot].SetActive(false);
        _clock.isComplete = false;
    }
}
